// Header card of a user. It gets everything from its props and needs no provider. The default props are those
// of the follow card.

import { memo } from 'react';
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { sameId } from 'src/Core/utils/ids';
import { openProfile } from 'src/Core/utils/openProfile';
import { toText } from 'src/Core/utils/toText';
import DebugLabel from '../../components/DebugLabel';
import RetryLine from '../../components/RetryLine';
import HeaderButtons from './HeaderButtons';
import HeaderStatistics from './HeaderStatistics';
import type { HeaderProps, HeaderVariant } from './headerProps';
import { sexAndRegion } from './headerTexts';
import HeaderStyle from './styles/HeaderStyle';

/**
 * Used when the caller passes no variant. An unknown count can't be tapped here, and the
 * certification mark stays hidden whatever the user's isV is.
 */
const followCard: HeaderVariant = {
  nameFont: { fontFamily: 'SourceHanSerifCN-Bold' },
  timeUnits: ['时', '分'],
  showsLikes: true,
  showsCertification: false,
  opensAbsentCount: false,
  paddingBottom: 16,
};

/**
 * Draws the row of small labels under the name: podcaster, friend, sex with region, and the edit
 * button.
 */
function Tags({ vid, userInfo, userInfoExtra, onEdit }: HeaderProps) {
  const styles = useEStyleSheetFix(HeaderStyle);
  // Empty strings are removed, so a missing sex and region leave no empty tag. The text also
  // serves as the key, so the entries must differ from each other.
  const texts = [userInfoExtra?.isMvFriend ? 'Mivo朋友' : '', sexAndRegion(userInfoExtra)].filter(Boolean);
  // Needs both the handler and the viewer's own header. Another user's header has no edit button
  // even if onEdit is set.
  const canEdit = onEdit && sameId(userInfo?.vid, vid);
  // Without this, a user with no tags would still get the row's top margin of 12 points.
  if (!userInfo?.supportAuthor && texts.length === 0 && !canEdit) {
    return null;
  }
  return (
    <View style={styles.tags}>
      {userInfo?.supportAuthor ? (
        <View style={[styles.tag, styles.podcasterTag]}>
          <LKImage
            imageKey="iconPodcaster"
            source={require('assets/icon_avatar_voice_male.png')}
            style={styles.tagIcon}
          />
          <LKText style={styles.tagText}>音频号主播</LKText>
        </View>
      ) : null}
      {texts.map((text) => (
        <View key={text} style={styles.tag}>
          <LKText numberOfLines={1} style={styles.tagText}>
            {text}
          </LKText>
        </View>
      ))}
      {canEdit && (
        <CustomTouchable style={styles.tag} hitSlop={8} accessibilityRole="button" onPress={() => onEdit()}>
          <LKText style={styles.tagText}>编辑</LKText>
        </CustomTouchable>
      )}
    </View>
  );
}

function ProfileListHeader(props: HeaderProps) {
  // The defaults exist only in these variables, not in props. That is why variant and asPanel are
  // passed again after the spread to HeaderStatistics and HeaderButtons, which would otherwise get
  // undefined.
  const { userInfo, userStatus, darkMode, variant = followCard, asPanel = true, clickAvatar } = props;
  const styles = useEStyleSheetFix(HeaderStyle);
  // An introduction made only of spaces becomes empty after trim, and neither the text nor its
  // margin is drawn.
  const intro = toText(userInfo?.intro).trim();
  // The space keeps the line at its height of 30 points while there is no name, so the card
  // doesn't jump when the name arrives. The retry line has the same line height for the same
  // place.
  const name = (
    <LKText numberOfLines={1} style={[styles.name, variant.nameFont]}>
      {userInfo?.name || ' '}
    </LKText>
  );
  // The ring comes after the card so that it is drawn over the card's upper edge. In a panel the
  // name is a link, but only once userInfo has the vid to open. The retry line needs a missing
  // user, a status and a handler; if one of these isn't there, the name line is drawn. Without
  // clickAvatar the avatar gets no onPress at all, instead of one that does nothing.
  return (
    <View style={styles.header}>
      <View style={[styles.card, { paddingBottom: variant.paddingBottom }, asPanel && styles.panel]}>
        {asPanel && userInfo ? (
          <CustomTouchable
            style={styles.nameLine}
            hitSlop={6}
            accessibilityRole="link"
            onPress={() => openProfile(userInfo.vid)}
          >
            {name}
            <LKImage
              imageKey="iconArrowLarge"
              source={require('assets/icon_arrow_large.png')}
              style={styles.nameArrow}
            />
          </CustomTouchable>
        ) : (
          <View style={styles.nameLine}>
            {!userInfo && userStatus && props.onRetryUser ? (
              <RetryLine status={userStatus} style={styles.retry} onRetry={props.onRetryUser} />
            ) : (
              name
            )}
          </View>
        )}
        <Tags {...props} />
        {intro ? (
          <LKText numberOfLines={2} style={styles.intro}>
            {intro}
          </LKText>
        ) : null}
        <HeaderStatistics {...props} variant={variant} />
        <HeaderButtons {...props} asPanel={asPanel} />
      </View>
      <View style={styles.ring} testID="ViewID_ProfileAvatar">
        <UserAvatar
          style={styles.avatar}
          source={
            userInfo?.avatar ? { uri: userInfo.avatar } : require('assets/icon_profile_user_avatar.png')
          }
          imageKey={userInfo?.avatar || 'defaultAvatar'}
          hideBorder
          isV={variant.showsCertification && Number(userInfo?.isV) === 1}
          darkMode={darkMode}
          name={userInfo?.name}
          onPress={clickAvatar && (() => clickAvatar())}
        />
      </View>
      {props.rnDebug && <DebugLabel text={`VID: ${userInfo?.vid ?? ''}`} place={{ top: -26 }} />}
    </View>
  );
}

/**
 * memo compares each prop by identity. A caller that builds new handlers or a new actions array on
 * every render makes the header render again each time.
 */
export default memo(ProfileListHeader);
