import { crashReporter } from './crashReporter';
import NativeBridge from './NativeBridge';

/** Adds the host's information about the app and the viewer to the crash reports. */
export class ContextInjection {
  static instance: ContextInjection | undefined;

  vid: number | null = null;

  /** Each call requests the app info from the host, until the viewer's id is known. */
  static getInstance(): ContextInjection {
    ContextInjection.instance ??= new ContextInjection();
    ContextInjection.instance.setUserContext();
    return ContextInjection.instance;
  }

  async setUserContext(): Promise<void> {
    if (this.vid) {
      return;
    }
    try {
      const appInfo = await NativeBridge.getAppInfo();
      const fields = Object.entries(appInfo ?? {});
      if (fields.length === 0) {
        return;
      }
      for (const [name, value] of fields) {
        crashReporter.setExtra(name, value);
      }
      crashReporter.setExtra('RN Environment', 'production');
      this.vid = appInfo.vid ?? null;
    } catch (error) {
      console.error('[ContextInjection] no app information', error);
    }
  }

  setEnv(env: string): void {
    crashReporter.setTag('environment', env);
  }
}
