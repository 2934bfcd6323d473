import { Children, type ComponentProps } from 'react';
import OriginalScrollView from 'react-native-web/dist/exports/ScrollView/index.js';
import View from '../View';

type Props = ComponentProps<typeof OriginalScrollView> & {
  sideways?: boolean | null;
  snapToInterval?: number;
};

/** On a phone, a list ends with its content. A browser would also scroll to what overflows it. */
const endsAtContent = { contain: 'layout' };

const sticky = { position: 'sticky', top: 0, zIndex: 10 } as const;
/** Marks the wrapper of a sticky child: `useElementLayout` reports the wrapper's position as the child's. */
const stickyMark = { stickyWrapper: '' };

/**
 * Reports every frame by default. The original component does not pass `horizontal` on to its scrolling
 * element, which needs it. Its sticky children also all report y = 0, so a list could neither scroll to them
 * nor know that they are visible.
 */
export default function ScrollView({ stickyHeaderIndices, ...props }: Props) {
  const own: Props = { scrollEventThrottle: 16, ...props, sideways: props.horizontal };
  if (!props.horizontal) {
    own.contentContainerStyle = [endsAtContent, props.contentContainerStyle] as never;
  }
  if (props.horizontal && props.snapToInterval) {
    // As on a phone, `snapToInterval` replaces `pagingEnabled`.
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
