import { Platform } from 'react-native';
import BrowserWebBridge from 'src/Common/BrowserWebBridge';
import NativeBridge from 'src/Common/NativeBridge';

/** The bridge for the current platform. */
const BridgeManager = Platform.OS === 'web' ? BrowserWebBridge : NativeBridge;

export default BridgeManager;
