import { useEffect, useState } from 'react';

// Rows that come back into a list show their cover at once.
const found = new Map<string, string>();
const MOST = 600;

async function ask(url: string): Promise<string> {
  const address = (await globalThis.orviaHost?.picture?.(url)) ?? url;
  if (found.size >= MOST) {
    found.delete(found.keys().next().value ?? '');
  }
  found.set(url, address);
  return address;
}

/** The address under which the page can draw a picture of the server's, once the host has it. */
export function usePicture(url: string | undefined): string | undefined {
  const known = url ? found.get(url) : undefined;
  const [answer, setAnswer] = useState<{ url: string; address: string }>();
  useEffect(() => {
    if (!url || known) {
      return;
    }
    let wanted = true;
    ask(url).then(
      (address) => wanted && setAnswer({ url, address }),
      (error) => console.info('[phone] no picture for', url, error),
    );
    return () => {
      wanted = false;
    };
  }, [url, known]);
  return known ?? (answer?.url === url ? answer?.address : undefined);
}
