import type { TextStyle } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import type { ProfilePanelAction, UserInfoExtra } from '../../api/records';

/** Differences between the header on the profile page and the one on the follow card. */
export interface HeaderVariant {
  nameFont: TextStyle;
  timeUnits: [hours: string, minutes: string];
  showsLikes: boolean;
  showsCertification: boolean;
  /** Whether an unknown count can be tapped. A count of 0 never can. */
  opensAbsentCount: boolean;
  paddingBottom: number;
}

export interface HeaderProps {
  /** The viewer. */
  vid: Id;
  userInfo?: User;
  /** Load status of the user, and a function to load again. Only used while there is no `userInfo`. */
  userStatus?: LoadingStatus;
  onRetryUser?: () => void;
  /** Without it, all numbers are dashes. */
  userInfoExtra?: UserInfoExtra;
  darkMode?: boolean;
  rnDebug?: boolean;
  variant?: HeaderVariant;
  /**
   * Design for the top of a panel: larger buttons, square lower corners, and a name that opens the profile.
   * Defaults to true.
   */
  asPanel?: boolean;
  /** Label of the follow button while the viewer does not follow the user. */
  attentionButtonText: string;
  actions?: readonly ProfilePanelAction[];
  onClickAction?: (action: ProfilePanelAction) => void;
  clickAttentionButton?: () => void;
  clickAvatar?: () => void;
  customHandleOpenFollowerList?: () => void;
  customHandleOpenFollowingList?: () => void;
  /** If set, the viewer's own header has an edit button. */
  onEdit?: () => void;
  /** If set, other users' headers have a message button. */
  onMessage?: () => void;
}
