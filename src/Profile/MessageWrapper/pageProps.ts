import type { ThemeEventProps } from 'src/Common/components/ThemeEventWrapper';
import type { HostProps } from 'src/Common/hostProps';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';

/** Props of a list that is either a screen of its own or a page of the message centre. */
export interface MessagePageProps extends HostProps {
  /** The list is a page of the message centre, below the centre's navigation bar. */
  isInWrapper?: boolean;
  /** Whether the list's tab is the current one. A value from a link is a string. */
  isVisible?: boolean | number | string;
  onScroll?: (event: ScrollEvent) => void;
}

/** The same props inside the theme wrapper. */
export type ThemedPageProps = Omit<MessagePageProps, keyof ThemeEventProps> & ThemeEventProps;

/** Space in points above the first row. As a screen of its own, the list scrolls below the host's bar. */
export function listInsetTop(props: ThemedPageProps): number {
  return props.isInWrapper ? 0 : props.insetTop || props.statusBarHeight + props.navigationBarHeight;
}

/** Number of screen heights of rows that stay mounted. */
export const WINDOW_SIZE = 4;
