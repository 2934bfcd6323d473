import type { ThemeEventProps } from 'src/Common/components/ThemeEventWrapper';
import type { HostProps } from 'src/Common/hostProps';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';

/** The props of a list that is either a screen of its own or a page of the message centre. */
export interface MessagePageProps extends HostProps {
  /** The list is a page of the centre, below the centre's own bar. */
  isInWrapper?: boolean;
  /** The list's tab is the one shown. It may arrive from a link as a text. */
  isVisible?: boolean | number | string;
  onScroll?: (event: ScrollEvent) => void;
}

/** The same props below the theme wrapper. */
export type ThemedPageProps = Omit<MessagePageProps, keyof ThemeEventProps> & ThemeEventProps;

/** The space above the first row: a list that is opened alone scrolls beneath the host's bar. */
export function listInsetTop(props: ThemedPageProps): number {
  return props.isInWrapper ? 0 : props.insetTop || props.statusBarHeight + props.navigationBarHeight;
}

/** How many screen heights of rows stay mounted around the visible ones. */
export const WINDOW_SIZE = 4;
