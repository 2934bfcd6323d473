/*
 * Shows a user as a search row that opens the profile and logs the click. The counts and the
 * description are optional and drop out when they have nothing to show. Being seen is not logged
 * here; SearchResultRow wraps this row for that.
 */
import { Platform, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { writeItemAtPosition } from 'src/Core/OssLog/listReports';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { openProfile } from 'src/Core/utils/openProfile';
import { CoverBorderRadius, CoverMarginRight, CoverSize } from '../constants';
import type { RowProps } from '../domain/rowContext';
import { highlight, Separator, sideOf } from './rowParts';

export default function SearchResultUserItem({ item, list }: RowProps) {
  const styles = useEStyleSheetFix(sheet);
  const { userInfo, desc, albumCount, totalListeningCount } = item;
  // Zero is treated like a missing count. These must be real booleans, because a bare 0 before &&
  // would itself be rendered. With 3 albums and no listens the line reads 3张专辑, without the dot;
  // with neither, the whole line is left out.
  const hasAlbums = (albumCount ?? 0) > 0;
  const hasListens = (totalListeningCount ?? 0) > 0;
  // The log wants a string id, so vid is converted, and a missing one becomes an empty string
  // instead of the text 'undefined'.
  const open = () => {
    openProfile(userInfo?.vid);
    writeItemAtPosition(
      list.identity,
      CommAction.comm_action_click,
      String(userInfo?.vid ?? ''),
      ItemType.user,
      'SearchResultItem',
      list.keyword,
      item.searchIdx ?? 0,
      item.hints,
      item.utm,
    );
  };
  // activeBackgroundColor takes a colour and not a style, so the value is read out of
  // styles.pressed. This way it still comes from the themed sheet.
  return (
    <CustomTouchable
      style={[styles.row, { paddingHorizontal: sideOf(list) }]}
      activeBackgroundColor={styles.pressed.backgroundColor}
      accessibilityRole="button"
      onPress={open}
    >
      <UserAvatar
        style={styles.avatar}
        imageKey={`avatar_${userInfo?.vid}`}
        source={{ uri: userInfo?.avatar }}
        darkMode={list.darkMode}
      />
      <View style={styles.texts}>
        <LKText numberOfLines={1} style={styles.name}>
          {highlight(userInfo?.name, list)}
        </LKText>
        {(hasAlbums || hasListens) && (
          <LKText numberOfLines={1} style={styles.counts}>
            {hasAlbums && BusinessUtils.formatTextWithNumber(`${albumCount}张专辑`, styles.digits)}
            {hasAlbums && hasListens && ' · '}
            {hasListens && <>{BusinessUtils.formatCountNumber(totalListeningCount)}次收听</>}
          </LKText>
        )}
        {desc ? (
          <LKText numberOfLines={1} style={[styles.desc, { marginTop: Platform.OS === 'ios' ? 6 : 7 }]}>
            {desc}
          </LKText>
        ) : null}
      </View>
      <Separator list={list} />
    </CustomTouchable>
  );
}

/**
 * The row height is fixed, so the texts must fit into 92. With all three lines they need 22 + 20 +
 * 20 = 62 on iOS and 63 elsewhere, where the description's margin is 7 instead of 6. The digits
 * font is passed only for the album count.
 */
const sheet = EStyleSheet.create({
  row: { height: 92, flexDirection: 'row', alignItems: 'center' },
  pressed: { backgroundColor: BaseColorsFunc(Colour.pressedRow) },
  avatar: {
    width: CoverSize,
    height: CoverSize,
    marginRight: CoverMarginRight,
    borderRadius: CoverBorderRadius,
  },
  texts: { flex: 1 },
  name: { fontSize: 15, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  counts: { marginTop: 4, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.author) },
  digits: { fontFamily: 'DIN-Regular' },
  desc: { fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.subtitle) },
});
