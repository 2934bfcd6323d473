import { useEffect, useState } from 'react';

// Cache of picture addresses, so that rows show their cover at once when they scroll back into view.
const addresses = new Map<string, string>();
const MAX_ADDRESSES = 600;

async function loadAddress(url: string): Promise<string> {
  const address = (await globalThis.orviaHost?.picture?.(url)) ?? url;
  if (addresses.size >= MAX_ADDRESSES) {
    addresses.delete(addresses.keys().next().value ?? '');
  }
  addresses.set(url, address);
  return address;
}

/** Returns the address at which the page can draw a server's picture. Undefined until it has loaded. */
export function usePicture(url: string | undefined): string | undefined {
  const known = url ? addresses.get(url) : undefined;
  const [answer, setAnswer] = useState<{ url: string; address: string }>();
  useEffect(() => {
    if (!url || known) {
      return;
    }
    let wanted = true;
    loadAddress(url).then(
      (address) => wanted && setAnswer({ url, address }),
      (error) => console.info('[phone] no picture for', url, error),
    );
    return () => {
      wanted = false;
    };
  }, [url, known]);
  return known ?? (answer?.url === url ? answer?.address : undefined);
}
