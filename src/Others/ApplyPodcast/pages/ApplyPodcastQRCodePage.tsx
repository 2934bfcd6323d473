/*
 * Draws a card with a QR code and, below it, a band with the account id that copies the id when
 * tapped. Both the code and the id come from `settings.officialAccount`, so the page loads nothing
 * and keeps no state. A tap writes to the clipboard and then shows a tip through the bridge.
 */
import { Clipboard, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import settings from 'src/settings';
import ApplyPodcastHeader from '../components/ApplyPodcastHeader';
import PageScrollView from '../components/PageScrollView';
import type { PageProps } from '../interface';

/** Side of the white square in points. */
const PICTURE = 220;
/** White margin around the QR code in points, which scanners need. */
const QUIET_ZONE = 12;

/**
 * Reads the id from the settings itself, so it needs nothing from the component. `setString`
 * returns nothing to wait for, so the tip follows at once.
 */
function copyAccountId(): void {
  Clipboard.setString(settings.officialAccount.id);
  BridgeManager.showTips({ type: 'success', message: '已复制到剪贴板' });
}

/** For viewers who cannot apply in the app: shows the account of the staff who handle applications. */
export default function ApplyPodcastQRCodePage(props: PageProps) {
  const styles = useEStyleSheetFix(sheet);
  // The code is drawn 220 - 2 * 12 = 196 points wide, and the padding of 12 on each side brings
  // the white square back to 220. Both use `QUIET_ZONE`, so a different margin leaves the square's
  // size unchanged.
  const { id, qrCodeText } = settings.officialAccount;
  return (
    <PageScrollView page={props} spaceAbove={10}>
      <ApplyPodcastHeader />
      <View style={styles.card}>
        <View style={styles.picture} testID="ViewID_QRCode">
          <QRCode value={qrCodeText} size={PICTURE - 2 * QUIET_ZONE} />
        </View>
        <CustomTouchable accessibilityRole="button" style={styles.band} onPress={copyAccountId}>
          <LKText numberOfLines={1} style={styles.id}>
            {id}
          </LKText>
          <LKText numberOfLines={1} style={styles.copy}>
            复制
          </LKText>
        </CustomTouchable>
      </View>
    </PageScrollView>
  );
}

/**
 * The square behind the code is white in every theme, because the dark modules need that contrast.
 * Hiding the overflow clips the full-width band to the card's rounded corners.
 */
const sheet = EStyleSheet.create({
  card: {
    alignItems: 'center',
    paddingTop: 52,
    overflow: 'hidden',
    borderRadius: 16,
    borderWidth: hairline,
    borderColor: BaseColorsFunc(Colour.text, 0.08),
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  picture: { padding: QUIET_ZONE, borderRadius: 8, backgroundColor: '#FFFFFF' },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    justifyContent: 'center',
    height: 64,
    marginTop: 52,
    // A function, so that the theme is read when the style is evaluated and not once when the
    // module loads.
    backgroundColor: () =>
      EStyleSheet.value('$theme') === 'dark' ? 'rgba(255, 255, 255, 0.02)' : 'rgba(0, 0, 0, 0.02)',
  },
  id: {
    flexShrink: 1,
    padding: 4,
    fontSize: 14,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.formTitle),
  },
  copy: { marginLeft: 4, fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
