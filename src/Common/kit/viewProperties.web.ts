// In a browser, the UI kit in `phone/kit` already passes these props on.
export {};
