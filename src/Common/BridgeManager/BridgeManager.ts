import { Platform } from 'react-native';
import BrowserWebBridge from 'src/Common/BrowserWebBridge';
import NativeBridge from 'src/Common/NativeBridge';

/** The bridge that serves this platform. */
const BridgeManager = Platform.OS === 'web' ? BrowserWebBridge : NativeBridge;

export default BridgeManager;
