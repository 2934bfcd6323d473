// The browser's kit knows the properties that are for the host.
export {};
