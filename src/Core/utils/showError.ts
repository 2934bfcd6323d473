/*
 * Shows a message through the host as an error tip.
 */
import BridgeManager from 'src/Common/BridgeManager';

export const showError = (message: string) => BridgeManager.showTips({ type: 'error', message });
