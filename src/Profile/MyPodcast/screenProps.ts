import type { ThemeEventProps } from 'src/Common/components/ThemeEventWrapper';
import type { Id } from 'src/Common/hostRecords';

/** Props of the creator screens, from the theme wrapper and the host. Values from a link are strings. */
export interface CreatorScreenProps extends ThemeEventProps {
  rnAppId?: Id;
  vid?: Id;
  albumId?: string;
}
