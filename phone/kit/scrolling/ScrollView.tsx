import { Children, type ComponentProps } from 'react';
import OriginalScrollView from 'react-native-web/dist/exports/ScrollView/index.js';
import View from '../View';

type Props = ComponentProps<typeof OriginalScrollView> & {
  sideways?: boolean | null;
  snapToInterval?: number;
};

/** A phone's list ends where its content does; a browser's would scroll as far as anything reaches out of it. */
const endsAtContent = { contain: 'layout' };

const sticky = { position: 'sticky', top: 0, zIndex: 10 } as const;
/** Tells `useElementLayout` to report the wrapper's place as its child's. */
const stickyMark = { stickyWrapper: '' };

/**
 * Reports every frame unless told otherwise. The original keeps `horizontal` from its scrolling element, which needs
 * it, and its sticky children all report y = 0, so a list could neither scroll to them nor tell that they are seen.
 */
export default function ScrollView({ stickyHeaderIndices, ...props }: Props) {
  const own: Props = { scrollEventThrottle: 16, ...props, sideways: props.horizontal };
  if (!props.horizontal) {
    own.contentContainerStyle = [endsAtContent, props.contentContainerStyle] as never;
  }
  if (props.horizontal && props.snapToInterval) {
    // As on a phone, the interval takes the place of whole pages.
    own.pagingEnabled = false;
  }
  if (stickyHeaderIndices && !props.horizontal) {
    own.children = Children.map(props.children, (child, index) =>
      child != null && stickyHeaderIndices.includes(index) ? (
        <View dataSet={stickyMark} style={sticky}>
          {child}
        </View>
      ) : (
        child
      ),
    );
  }
  return OriginalScrollView(own);
}
ScrollView.displayName = 'ScrollView';
