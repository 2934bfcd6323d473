// One row per view that the host draws: the name it is registered under and how it looks in a browser.
export {};
