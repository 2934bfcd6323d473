/*
 * Draws one tappable row with a picture, a label and an arrow. It knows nothing about invitations
 * itself: the header that renders it passes onPress and decides what is sent to the host.
 */
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { pickerRow } from 'src/Core/UserPicker/rows';

/**
 * The keys serve three purposes: they form the type of the app prop, identify the picture and
 * appear in the label. Renaming one changes the visible text. Each require has a literal path
 * because the bundler resolves it at build time.
 */
const pictures = {
  Mivo: require('assets/icon_invite_mivo.png'),
  Vimmel: require('assets/icon_invite_vimmel.png'),
};

/** A row above the list that invites people through another app. */
export default function InviteElsewhereRow({
  app,
  onPress,
}: {
  app: keyof typeof pictures;
  onPress(): void;
}) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable accessibilityRole="button" style={styles.row} activeOpacity={0.5} onPress={onPress}>
      <LKImage source={pictures[app]} imageKey={app} style={styles.picture} />
      <LKText style={styles.text}>{`去${app}邀请`}</LKText>
      <LKImage source={require('assets/icon_tag_arrow.png')} imageKey="arrow" style={styles.arrow} />
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  row: pickerRow,
  picture: { width: 36, height: 36 },
  text: { flex: 1, marginHorizontal: 12, fontSize: 16, color: BaseColorsFunc(Colour.text) },
  arrow: { width: 6, height: 10, tintColor: BaseColorsFunc(Colour.arrow) },
});
