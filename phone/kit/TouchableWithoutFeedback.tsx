import { Children, type ComponentProps, cloneElement, type ReactElement, type ReactNode } from 'react';
import OriginalTouchable from 'react-native-web/dist/exports/TouchableWithoutFeedback/index.js';
import type { ViewProps } from './View';

type Props = ComponentProps<typeof OriginalTouchable> & Pick<ViewProps, 'hitSlop'>;

/** The component renders no view of its own, so its `hitSlop` is passed to its child. */
export default function TouchableWithoutFeedback({ children, hitSlop, ...rest }: Props): ReactNode {
  const child = Children.only(children) as ReactElement<ViewProps>;
  return (
    <OriginalTouchable {...rest}>{hitSlop ? cloneElement(child, { hitSlop }) : child}</OriginalTouchable>
  );
}
TouchableWithoutFeedback.displayName = 'TouchableWithoutFeedback';
