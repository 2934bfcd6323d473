import type { TextStyle } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import type { ProfilePanelAction, UserInfoExtra } from '../../api/records';

/** What differs between the header of the profile page and that of the follow card. */
export interface HeaderVariant {
  nameFont: TextStyle;
  timeUnits: [hours: string, minutes: string];
  showsLikes: boolean;
  showsCertification: boolean;
  /** Whether a count that the server has not given can be tapped. A count of 0 never can. */
  opensAbsentCount: boolean;
  paddingBottom: number;
}

export interface HeaderProps {
  /** The viewer. */
  vid: Id;
  userInfo?: User;
  /** How the load of the user stands, and another try at it. They show only while there is no `userInfo`. */
  userStatus?: LoadingStatus;
  onRetryUser?: () => void;
  /** Without it a dash stands for each number. */
  userInfoExtra?: UserInfoExtra;
  darkMode?: boolean;
  rnDebug?: boolean;
  variant?: HeaderVariant;
  /** The top of a panel: larger buttons, square lower corners, and a name that opens the profile. True by default. */
  asPanel?: boolean;
  /** The follow button's label while the viewer does not follow the user. */
  attentionButtonText: string;
  actions?: readonly ProfilePanelAction[];
  onClickAction?: (action: ProfilePanelAction) => void;
  clickAttentionButton?: () => void;
  clickAvatar?: () => void;
  customHandleOpenFollowerList?: () => void;
  customHandleOpenFollowingList?: () => void;
  /** Adds the edit tag to the viewer's own header. */
  onEdit?: () => void;
  /** Adds the message button to somebody else's header. */
  onMessage?: () => void;
}
