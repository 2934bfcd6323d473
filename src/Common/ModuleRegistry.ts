interface Registration {
  bundleName: string;
  version: string;
}

/** The bundle and the version of each registered screen, by the screen's name. */
export const registry: Record<string, Registration | undefined> = {};

export function registerModule(moduleName?: string, bundleName = '', version = ''): void {
  registry[moduleName || 'unknown'] = { bundleName, version };
}

/** The bundle and the version of a screen. Both are empty if it is not registered. */
export function registrationOf(moduleName: string): Registration {
  return registry[moduleName] ?? { bundleName: '', version: '' };
}
