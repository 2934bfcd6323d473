import BridgeManager from 'src/Common/BridgeManager';
import settings from 'src/settings';

/** The host leads to the app's store page when it is not installed. `action` names the tap in the log. */
export function openInReadingApp(scheme: string, action: string): void {
  BridgeManager.launch3rdApplication({ scheme, ...settings.readingApp }).then(
    (answer) => console.log(`${action} res`, answer),
    (error) => console.log(`${action} err`, error),
  );
}
