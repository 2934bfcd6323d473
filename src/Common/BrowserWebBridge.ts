import NativeBridge from './NativeBridge';

/** In a browser the stand-in host offers the same modules as a phone, so the same operations serve. */
const BrowserWebBridge = NativeBridge;

export default BrowserWebBridge;
