/*
 * Draws the footer row of a feed card, chosen by the item's UIType: hash tags for the tag and
 * novice-benefits kinds, or a user's avatar, name and action text for the user-action and
 * recording kinds. Both variants send a report through `reportCard` when they are seen and when
 * they are pressed. A press reports first and then navigates, with the parameters of the item's
 * `utm` string passed along.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import { SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvExploreAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type ExploreCardProps, IExploreUIType } from '../interface';
import { reportCard } from '../utils';
import ExposureView from './ExposureView';

export interface CardCommFooterProps extends ExploreCardProps {
  /**
   * Searched for the item's `fromUserVid`; if that user is not in here, only the action text is
   * shown.
   */
  users: User[];
  /** Id of the album on which the tags are based, for their exposure reports. */
  tagReasonAlbumId?: string;
  /**
   * The same for a track. Both ids go out when a tag is seen, but not when it is pressed.
   */
  tagReasonTrackId?: string;
}

function Tags(props: CardCommFooterProps) {
  const { item, logConfig, tagReasonAlbumId: reasonAlbumId, tagReasonTrackId: reasonTrackId } = props;
  const styles = useEStyleSheetFix(sheet);
  // Tags with an empty or missing name are dropped, as they would show as a lone "#". A list of
  // nothing but such tags therefore counts as empty below.
  const tags = withoutNulls(item.tagList).filter(({ name }) => name);
  if (tags.length === 0) {
    console.log('tagList error', item.itemId);
    return null;
  }
  return (
    <View style={styles.row}>
      {tags.map(({ name: tag, scheme }, index) => (
        <ExposureView
          // biome-ignore lint/suspicious/noArrayIndexKey: the server may repeat a tag.
          key={index}
          style={styles.shrinking}
          logKey={item.itemId}
          logConfig={logConfig}
          onExposure={() =>
            reportCard(props, OvExploreAction.exposure_tag, { tag, reasonAlbumId, reasonTrackId })
          }
        >
          <CustomTouchable
            style={styles.tag}
            hitSlop={10}
            accessibilityRole="button"
            disabled={!scheme}
            onPress={() => {
              // A tag without a scheme is still shown and reported as seen, but its touchable is
              // disabled, so this handler serves tags that lead somewhere.
              reportCard(props, OvExploreAction.click_tag, { tag });
              BridgeManager.navigateToURL(scheme ?? '', parseQueryString(item.utm));
            }}
          >
            <LKText numberOfLines={1} ellipsizeMode="middle" style={styles.label}>
              #{tag}
            </LKText>
          </CustomTouchable>
        </ExposureView>
      ))}
    </View>
  );
}

function UserLine(props: CardCommFooterProps) {
  const { item, users, darkMode, logConfig } = props;
  const styles = useEStyleSheetFix(sheet);
  // The check on `vid` comes first because a user without an id would otherwise match an item
  // without `fromUserVid`: undefined equals undefined.
  const user = users.find(({ vid }) => vid && vid === item.fromUserVid);
  const action = (
    <LKText numberOfLines={1} style={[styles.label, styles.action]}>
      {item.actionName}
    </LKText>
  );
  // Without a user there is nobody to open or to report, so the action text stands alone, with no
  // touchable and no exposure view.
  if (!user) {
    return <View style={styles.row}>{action}</View>;
  }
  const friend = { friendVid: user.vid };
  return (
    <ExposureView
      logKey={item.itemId}
      logConfig={logConfig}
      onExposure={() => reportCard(props, OvExploreAction.exposure_user, friend)}
    >
      <CustomTouchable
        style={styles.row}
        hitSlop={10}
        accessibilityRole="button"
        onPress={() => {
          reportCard(props, OvExploreAction.click_user, friend);
          // The `utm` parameters are spread last, so a `userVid` among them would replace this
          // one.
          BridgeManager.navigateToURL(SchemeAction.userProfile, {
            userVid: user.vid,
            ...parseQueryString(item.utm),
          });
        }}
      >
        <UserAvatar
          style={styles.avatar}
          darkMode={darkMode}
          imageKey={String(user.vid)}
          source={{ uri: user.avatar }}
        />
        <AuthorTitleView
          userVid={user.vid}
          userName={user.name}
          darkMode={darkMode}
          textStyle={styles.label}
          containerStyle={styles.shrinking}
          touchable={false}
          showSupportTag={user.supportAuthor}
          iconSize={12}
        />
        {action}
      </CustomTouchable>
    </ExposureView>
  );
}

/** The last line of a track card or record card: its tags, or a user and what they did. */
export default function CardCommFooter(props: CardCommFooterProps) {
  switch (props.item.UIType) {
    case IExploreUIType.Tag:
    case IExploreUIType.NoviceBenefits:
      return <Tags {...props} />;
    case IExploreUIType.UserAction:
    case IExploreUIType.Recording:
      return <UserLine {...props} />;
    // An item without a UIType also ends here, although ExploreCard gives it a track card.
    default:
      return null;
  }
}

/**
 * React Native views do not shrink by default. `shrinking` and `action` allow it, so that a long
 * tag, name or action text is cut with an ellipsis instead of running past the row.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  shrinking: { flexShrink: 1 },
  tag: { height: 30, justifyContent: 'center', marginRight: 8 },
  label: { fontSize: 12, color: BaseColorsFunc(Colour.subtitle) },
  avatar: { width: 20, height: 20, marginRight: 6 },
  action: { flexGrow: 1, flexShrink: 1, marginLeft: 3 },
});
