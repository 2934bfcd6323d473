import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import OriginalImage from 'react-native-web/dist/exports/Image/index.js';

type Props = ComponentProps<typeof OriginalImage>;

/** Loads a picture through the host, so that it depends on the phone's simulated network. */
function RemoteImage({ address, ...props }: Props & { address: string }): ReactNode {
  const [fetched, setFetched] = useState<string>();
  useEffect(() => {
    (globalThis.orviaHost?.picture?.(address) ?? Promise.resolve(address)).then(setFetched, (error) =>
      console.info('[phone] no picture for', address, error),
    );
  }, [address]);
  return <OriginalImage {...props} source={fetched ? { uri: fetched } : undefined} />;
}

function Image(props: Props): ReactNode {
  const address = (props.source as { uri?: string } | null | undefined)?.uri;
  return address && /^https?:/i.test(address) ? (
    <RemoteImage key={address} address={address} {...props} />
  ) : (
    <OriginalImage {...props} />
  );
}

// Keeps the static functions of the original component.
export default Object.assign(Image, OriginalImage);
