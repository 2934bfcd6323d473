/*
 * Renders the card that tells viewers how much free listening time they have today. The two texts
 * are worked out by `freeTimeLines` from the app info and the wallet, and the card adds a member
 * badge or the native time circle beside them. It keeps no state, so what it shows changes with
 * its props and the theme styles.
 */
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import OVFreeTimeCircleView from 'src/Common/components/NativeView/OVFreeTimeCircleView';
import type { AppInfo } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { freeTimeLines } from './freeTimeLines';
import type { TimeWalletInfo } from './records';

interface Props {
  appInfo: AppInfo;
  timeWalletData: TimeWalletInfo;
}

const digits = { fontFamily: 'DIN-Regular' };

/** Card with today's free listening time. Its height is 88 points, including the space below. */
function FreeTimeCard({ appInfo, timeWalletData }: Props): ReactNode {
  const styles = useEStyleSheetFix(sheet);
  // `freeTimeLines` tests the same `isMember` as the picture below, so both must change together
  // or the text and the badge could disagree.
  const [title, detail] = freeTimeLines(appInfo, timeWalletData);
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <LKText numberOfLines={1} style={styles.title}>
          {title}
        </LKText>
        <LKText numberOfLines={1} style={styles.detail}>
          {BusinessUtils.formatTextWithNumber(detail, digits)}
        </LKText>
      </View>
      {appInfo.memberInfo?.isMember ? (
        <LKImage
          imageKey="iconMember"
          source={require('assets/icon_mylistening_member.png')}
          style={styles.badge}
        />
      ) : (
        <OVFreeTimeCircleView style={styles.circle} />
      )}
    </View>
  );
}

/**
 * `memo` compares the props by identity, so a wallet changed in place would not be drawn again.
 * Pass a new object instead.
 */
export default memo(FreeTimeCard);

/**
 * The text column takes the width that the badge or circle leaves, and its lines need 22 + 6 + 16
 * = 44 of the 76 points.
 */
const sheet = EStyleSheet.create({
  card: {
    height: 76,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  texts: { flex: 1, marginRight: 10 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  detail: { marginTop: 6, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.hint) },
  badge: { width: 36, height: 36 },
  circle: { width: 48, height: 48 },
});
