export interface Registration {
  bundleName: string;
  version: string;
}

/** Which bundle a registered screen came in, and its version. */
export const registry: Record<string, Registration | undefined> = {};

export function registerModule(moduleName?: string, bundleName = '', version = ''): void {
  registry[moduleName || 'unknown'] = { bundleName, version };
}

/** The bundle and version of a module, empty texts when it has no record. */
export function registrationOf(moduleName: string): Registration {
  return registry[moduleName] ?? { bundleName: '', version: '' };
}
