import NativeBridge from './NativeBridge';

/** The browser's stand-in host has the same native modules as a phone, so `NativeBridge` works there too. */
const BrowserWebBridge = NativeBridge;

export default BrowserWebBridge;
