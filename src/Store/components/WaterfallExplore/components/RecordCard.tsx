/*
 * Draws a card for a live room: the album's name, up to three avatars of invited users and a
 * footer, on a fixed gradient. The room gives only user ids, and the avatars come from the feed's
 * users list. If the item has a link, a tap reports the click, tells the feed and then navigates;
 * without one it does nothing.
 */
import { StyleSheet, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import BusinessUtils from 'src/Core/BusinessUtils';
import { OvExploreAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ExploreCardProps } from '../interface';
import CardFrame, { openWithUtm, useCardReport } from './CardFrame';
import { FooterStrip, promotionStyles } from './promotion';

const BACKGROUND = ['#795675', '#463150'];

/** A room in which an album is being recorded live. */
export default function RecordCard(card: ExploreCardProps) {
  const { item, users } = card;
  const darkMode = useTheme() === 'dark';
  const report = useCardReport(card);
  // The cut to three comes before the lookup, so a user missing from the list leaves a gap that no
  // later one fills: ids 1, 2, 3, 4 with 2 unknown give the avatars of 1 and 3. The empty array
  // makes flatMap drop the unknown id, and a missing users list gives no avatars.
  const invited = withoutNulls(item.roomInfo?.inviteVids)
    .slice(0, 3)
    .flatMap((vid) => users?.find((user) => user.vid === vid) ?? []);

  const open = () => {
    if (item.itemScheme) {
      console.log('handleClickRecordCard', item.itemScheme);
      report(OvExploreAction.click);
      card.onClickCard?.(item.itemId);
      // Unlike the other cards that use openWithUtm, this one passes a third argument with an
      // extra parameter.
      openWithUtm(item.itemScheme, item, { ps: 1 });
    }
  };

  return (
    <CardFrame card={card} logKey={item.itemId} onExposure={() => report(OvExploreAction.exposure)}>
      <CustomTouchable accessibilityRole="button" onPress={open}>
        <LinearGradient colors={BACKGROUND} style={promotionStyles.content}>
          <LKImage imageKey="iconRecord" source={require('assets/icon_record.png')} style={styles.icon} />
          <LKText style={promotionStyles.title}>正在开麦</LKText>
          <LKText numberOfLines={2} style={promotionStyles.subtitle}>
            {item.albumInfo?.name}
          </LKText>
          <View style={styles.people}>
            {invited.map(({ vid, avatar }, index) => (
              <UserAvatar
                key={vid}
                style={[styles.avatar, index > 0 && styles.overlapping]}
                source={{ uri: avatar }}
                imageKey={vid ?? ''}
                darkMode={darkMode}
              />
            ))}
          </View>
          <FooterStrip text={BusinessUtils.formatTextWithNumber('10人围观 · 去听听')} />
        </LinearGradient>
      </CustomTouchable>
    </CardFrame>
  );
}

/**
 * The fixed height of the people row keeps the card equally high when no avatar is found. Each
 * avatar after the first is drawn 8 points over the one before it, so three take 44 + 36 + 36 =
 * 116 points.
 */
const styles = StyleSheet.create({
  icon: { width: 20, height: 20, marginBottom: 8, tintColor: 'white' },
  people: { height: 44, marginVertical: 22, flexDirection: 'row' },
  avatar: { width: 44, height: 44, borderRadius: 22, borderWidth: 2, borderColor: 'white' },
  overlapping: { marginLeft: -8 },
});
