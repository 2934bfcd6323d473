/*
 * Shows a centred line of text with an arrow, and a tap on it leads back to the form. It does so
 * by setting the status to `FillUpProfile`, from which the screen chooses the page; no data is
 * sent or cleared.
 */
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { IApplyPodcastStatus, type PageProps } from '../interface';

export default function BackToFormLink({ page, children }: { page: PageProps; children: string }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable
      accessibilityRole="button"
      style={styles.link}
      onPress={() => page.onChangeStatus(IApplyPodcastStatus.FillUpProfile)}
    >
      <LKText style={styles.text}>{children}</LKText>
      <LKImage source={require('assets/icon_arrow.png')} imageKey="arrow" style={styles.arrow} />
    </CustomTouchable>
  );
}

/**
 * The padding belongs to the touchable, so it enlarges the area that reacts to a tap by 12 points
 * on each side. The arrow is tinted with the colour of the text.
 */
const sheet = EStyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', marginTop: 12, padding: 12 },
  text: { fontSize: 13, lineHeight: 18, color: BaseColorsFunc(Colour.author) },
  arrow: { width: 8, height: 13, marginLeft: 2, tintColor: BaseColorsFunc(Colour.author) },
});
