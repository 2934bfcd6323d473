import type { ThemeEventProps } from 'src/Common/components/ThemeEventWrapper';
import type { Id } from 'src/Common/hostRecords';

/** What the screens of the creator tools get from the theme wrapper and the host. Values from a link are texts. */
export interface CreatorScreenProps extends ThemeEventProps {
  rnAppId?: Id;
  vid?: Id;
  albumId?: string;
}
