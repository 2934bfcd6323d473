// Finds the bundle of a screen, and loads bundles into the page.

import rows from '../../bundles.json';

interface Row {
  name: string;
  screens?: string[];
  tests?: boolean;
}

const bundles: Row[] = rows;
const loaded = new Map<string, Promise<void>>();
let loading = 0;

export const isLoading = () => loading > 0;

/** Screens that are offered to the user. Those of the tests can only be opened by name. */
export const offeredScreens = bundles.filter(({ tests }) => !tests).flatMap(({ screens }) => screens ?? []);

const bundleOf = (moduleName: string) => bundles.find(({ screens }) => screens?.includes(moduleName));
const addressOf = ({ name }: Row) => `../bundles/${name}.bundle.js`;

export const hasScreen = (moduleName: string) => bundleOf(moduleName) !== undefined;

/** Starts to download a bundle before it can run. */
export function fetchBundleOf(moduleName: string): void {
  const bundle = bundleOf(moduleName);
  if (!bundle || loaded.has(bundle.name)) {
    return;
  }
  const link = document.createElement('link');
  link.rel = 'preload';
  link.as = 'script';
  link.href = addressOf(bundle);
  document.head.append(link);
}

function runScript(address: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = address;
    script.onload = () => resolve();
    script.onerror = () => reject(new Error(`There is no bundle at ${script.src}.`));
    document.head.append(script);
  });
}

export async function loadBundleOf(moduleName: string): Promise<void> {
  const bundle = bundleOf(moduleName);
  if (!bundle) {
    throw new Error(`No bundle brings a screen "${moduleName}".`);
  }
  loading++;
  try {
    const script = loaded.get(bundle.name) ?? runScript(addressOf(bundle));
    loaded.set(bundle.name, script);
    await script;
  } catch (error) {
    loaded.delete(bundle.name);
    throw error;
  } finally {
    loading--;
  }
  // A native host would notice a wrong name only after a crash: "重试" then asks it for that bundle.
  const kit = globalThis.orviaKit;
  if (
    !kit?.registered().includes(moduleName) ||
    (!bundle.tests && kit.bundleOf(moduleName) !== bundle.name)
  ) {
    loaded.delete(bundle.name);
    throw new Error(`The bundle "${bundle.name}" does not register "${moduleName}" under its name.`);
  }
}
