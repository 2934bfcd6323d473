import type { ComponentProps } from 'react';
import OriginalScrollView from 'react-native-web/dist/exports/ScrollView/index.js';

type Props = ComponentProps<typeof OriginalScrollView> & { sideways?: boolean | null };

/** Reports every frame unless told otherwise. The original keeps `horizontal` from its scrolling element, which needs it. */
export default function ScrollView(props: Props) {
  const own: Props = { scrollEventThrottle: 16, ...props, sideways: props.horizontal };
  return OriginalScrollView(own);
}
ScrollView.displayName = 'ScrollView';
