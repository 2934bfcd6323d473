import BridgeManager from 'src/Common/BridgeManager';
import settings from 'src/settings';

/** Opens the link in the reading app, or the app store if it is not installed. `action` is only logged. */
export function openInReadingApp(scheme: string, action: string): void {
  BridgeManager.launch3rdApplication({ scheme, ...settings.readingApp }).then(
    (answer) => console.log(`${action} res`, answer),
    (error) => console.log(`${action} err`, error),
  );
}
