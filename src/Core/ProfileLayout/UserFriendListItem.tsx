/*
 * Renders one user as a list row with avatar, name, up to two recommendation lines and a follow
 * button. The row keeps no follow state: the button's look and the direction of a tap both come
 * from the user's record, so they change when the parent passes a new one. The request itself goes
 * through useFollowUser, while taps on the rest of the row open the profile. Showing a user and
 * tapping the row or the button are reported if the caller supplies log data.
 */
import { memo, useEffect } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useContainerWidth } from 'src/Core/hooks/useContainerWidth';
import { type CommonRecommendFields, OvCommRecommendOssLog } from 'src/Core/OssLog/OvCommRecommendOssLog';
import { CommAction } from 'src/Core/protos/reports';
import { toText } from 'src/Core/utils/toText';
import { useFollowUser } from './hooks/useFollowUser';

/**
 * Serves both as the values for callers and as the source of the type below.
 */
export const UserFriendListAvatarType = { small: 'small', default: 'default' } as const;
type UserFriendListAvatar = (typeof UserFriendListAvatarType)[keyof typeof UserFriendListAvatarType];

export interface UserFriendListItemProps {
  user: User;
  darkMode?: boolean;
  /** The viewer, who cannot follow themselves. */
  selfVid?: Id;
  avatarType?: UserFriendListAvatar;
  itemHeight?: number;
  /** This text is highlighted in the name. */
  searchKeyword?: string;
  /** Fields of the rows' telemetry reports. Without `logData` nothing is reported. */
  logInfo?: { baseInfo?: { vid?: Id; appVersion?: string }; logData?: CommonRecommendFields };
  /** Whether the profile opens as a modal page. */
  isPs?: boolean;
  /** Shows the row's index, for developers. */
  rnDebug?: boolean | number;
  itemIndex?: number;
}

/**
 * The three relations that the button can show, seen from the viewer's side.
 */
const relations = {
  none: { text: '关 注', icon: require('assets/icon_follow_add_small.png') },
  following: { text: '已关注', icon: require('assets/icon_follow_already_small.png') },
  mutual: { text: '互相关注', icon: require('assets/icon_follow_mutual_small.png') },
};

function FollowButton({ user, darkMode, onPress }: { user: User; darkMode?: boolean; onPress: () => void }) {
  // A user who follows the viewer without being followed back still counts as 'none': isFollow 0
  // with isFollowBy 1 offers to follow, and only both together give 'mutual'.
  const { text, icon } = relations[user.isFollow ? (user.isFollowBy ? 'mutual' : 'following') : 'none'];
  return (
    <CustomTouchable style={styles.follow} hitSlop={8} onPress={onPress}>
      <LKImage source={icon} imageKey={`followIcon_${text}`} darkMode={darkMode} style={styles.followIcon} />
      <LKText style={styles.followText}>{text}</LKText>
    </CustomTouchable>
  );
}

/**
 * Takes the whole user record as props and shows the lines that have text. The height of the row
 * depends on the same two texts, so a further line here needs a change there too.
 */
function Recommendation({ recommendText, recommendSubText, recommendSubScheme }: User) {
  // Built once, because it appears either inside a touchable or on its own.
  const subText = (
    <LKText numberOfLines={1} style={styles.subText}>
      {recommendSubText}
    </LKText>
  );
  // The second line gets its own touchable only if it has a link. It then takes the tap itself,
  // otherwise the tap goes to the row and opens the profile.
  return (
    <>
      {recommendText ? (
        // The character 《 is blank in its left half. The negative margin aligns its visible half with the
        // name.
        <LKText
          numberOfLines={1}
          style={[styles.text, toText(recommendText).startsWith('《') && { marginLeft: -5 }]}
        >
          {recommendText}
        </LKText>
      ) : null}
      {recommendSubText && recommendSubScheme ? (
        <CustomTouchable onPress={() => BridgeManager.navigateToURL(recommendSubScheme)}>
          {subText}
        </CustomTouchable>
      ) : (
        recommendSubText && subText
      )}
    </>
  );
}

/**
 * A user in a list, with a follow button. A tap opens the profile. The button always shows the relation in
 * the user's record.
 */
function UserFriendListItem({
  user,
  darkMode,
  selfVid,
  avatarType,
  itemHeight,
  searchKeyword,
  logInfo,
  isPs = true,
  rnDebug,
  itemIndex,
}: UserFriendListItemProps) {
  const { vid, name } = user;
  const width = useContainerWidth();
  // Any type other than small, including none, gives the 48 wide avatar.
  const avatarSize = avatarType === UserFriendListAvatarType.small ? 36 : 48;
  // Two lines need 80 instead of 72, unless the caller sets the height.
  const hasBothTexts = Boolean(user.recommendText && user.recommendSubText);

  // Sends one report, or nothing without `logData`. The given fields come last and so override
  // fields of the same name in `logData`. The effect below depends on the vid alone, so a row that
  // is reused for another user reports again, while a changed record or new log data does not.
  const report = (fields: CommonRecommendFields) => {
    if (logInfo?.logData) {
      OvCommRecommendOssLog(logInfo.baseInfo ?? {}, { ...logInfo.logData, ...fields });
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: one report for each user
  useEffect(() => report({ action: CommAction.comm_action_exposure }), [vid]);

  // Reports before it navigates. The profile opens as a modal page unless the caller passes `isPs`
  // as false.
  const open = () => {
    report({ action: CommAction.comm_action_rowclick });
    BridgeManager.navigateToURL(SchemeAction.userProfile, { userVid: vid, ps: isPs ? 1 : 0 });
  };
  // The callback receives the direction of the tap, which is reported as 1 for following and 2 for
  // unfollowing. The report is sent from here and not from the button's onPress, so that a tap
  // which useFollowUser ignores, such as the second of a double tap, is not counted.
  const followUser = useFollowUser((isFollow) =>
    report({ action: CommAction.comm_action_click, value: isFollow ? 1 : 2 }),
  );

  // An `itemHeight` of 0 falls back to the computed height. The name is not touchable, so a tap on
  // it reaches the row. The button passes the opposite of the record's isFollow, which means that
  // the direction is right only as long as the parent keeps the record up to date. It is left out
  // in the viewer's own row.
  return (
    <CustomTouchable
      style={[
        styles.row,
        { height: itemHeight || (hasBothTexts ? 80 : 72), paddingHorizontal: calcPaddingHorizontal(width) },
      ]}
      activeBackgroundColor={themeColors(darkMode ? 'dark' : 'white', Colour.text, 0.04)}
      accessible
      accessibilityLabel={name}
      accessibilityRole="button"
      testID="ViewID_FollowUserListItem"
      onPress={open}
    >
      {rnDebug && itemIndex !== undefined ? <LKText style={styles.number}>{itemIndex + 1}</LKText> : null}
      <UserAvatar
        style={{ width: avatarSize, height: avatarSize }}
        source={{ uri: user.avatar }}
        imageKey={vid ?? ''}
        darkMode={darkMode}
      />
      <View style={styles.texts}>
        <AuthorTitleView
          userVid={vid}
          userName={name}
          darkMode={darkMode}
          textStyle={styles.name}
          iconSize={14}
          iconStyle={styles.badge}
          showSupportTag={user.supportAuthor}
          isDiehardFans={user.isDiehardFans}
          highlightKeywords={searchKeyword ? [searchKeyword] : undefined}
          touchable={false}
        />
        <Recommendation {...user} />
      </View>
      {selfVid !== vid && (
        <FollowButton user={user} darkMode={darkMode} onPress={() => followUser(vid ?? 0, !user.isFollow)} />
      )}
    </CustomTouchable>
  );
}

/**
 * The row renders again only if a prop has changed by identity. A new relation must therefore
 * arrive in a new user object, since a change inside the old one would go unnoticed.
 */
export default memo(UserFriendListItem);

/**
 * The text column takes up the free width, which pushes the button to the right edge and makes
 * long texts end before it. The button's radius is half its height, for round ends.
 */
const styles = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  number: { marginRight: 10, fontSize: 11, color: BaseColorsFunc(Colour.subtitle) },
  texts: { flex: 1, marginLeft: 12, marginRight: 12 },
  name: { fontSize: 15, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  badge: { tintColor: BaseColorsFunc(Colour.subtitle) },
  text: { marginTop: 2, fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.description) },
  subText: { marginTop: 4, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.subtitle) },
  follow: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  followIcon: { width: 12, height: 12, tintColor: BaseColorsFunc(Colour.author) },
  followText: {
    marginLeft: 4,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.author),
  },
});
