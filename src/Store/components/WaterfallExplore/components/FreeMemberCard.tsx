/*
 * Shows a membership offer as a dark panel with two pictures and a button label. The offer's type
 * selects the title picture, and its type and source go into the reports and the exposure key. An
 * item without a known offer keeps the panel but loses its content and its tap.
 */
import { StyleSheet } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { OvExploreAction } from 'src/Core/protos/reports';
import { hasKnownOffer } from '../feedData';
import type { ExploreCardProps } from '../interface';
import CardFrame, { openWithUtm, useCardReport } from './CardFrame';
import { Pill } from './promotion';

const BACKGROUND = ['#463D33', '#241F1A'];

/**
 * The two titles have different image keys as well as different files.
 */
const firstTitle = { imageKey: 'title1', source: require('assets/icon_freemember_s1.png') };
const secondTitle = { imageKey: 'title2', source: require('assets/icon_freemember_s2.png') };

/** An offer of free membership. */
export default function FreeMemberCard(card: ExploreCardProps) {
  const { item, forceOssLogReportCount, exposed } = card;
  // The empty object lets the card render without an offer; both values are then undefined.
  const { freeMemberType, sourceType } = item.freeMember ?? {};
  const { width, rnAppId } = useNativeProps();
  // These fields are spread after the common ones, so `isRelated` is sent as false whatever the
  // item says. A missing type or source becomes an empty text, while 0 stays "0".
  const report = useCardReport(card, {
    isRelated: false,
    commFieldOne: String(freeMemberType ?? ''),
    commFieldTwo: String(sourceType ?? ''),
  });

  // The label is no button of its own; a tap on any part of the content ends here.
  const open = () => {
    console.log('handleClickCard freeMemberCard', item.itemScheme, item.freeMember);
    if (item.itemScheme) {
      report(OvExploreAction.click);
      card.onClickCard?.(item.itemId);
      openWithUtm(item.itemScheme, item);
    }
  };

  // Decided once for both the log and the content, so an empty panel comes with an error in the
  // console.
  const hasOffer = hasKnownOffer(item);
  if (!hasOffer) {
    console.error('FreeMemberCard no freeMember', item, rnAppId);
  }
  // The height keeps the picture's ratio of 145 to 69: a width of 145 gives 69, and 120 gives
  // about 57.
  const titleWidth = width >= 375 ? 145 : 120;
  // The key includes the offer's source and type, so a changed offer is reported again even if the
  // item id stays the same.
  return (
    <CardFrame
      card={card}
      logKey={`${item.itemId}_${forceOssLogReportCount}_${sourceType}_${freeMemberType}_${exposed}`}
      accessible
      accessibilityRole="button"
      accessibilityLabel="免费会员，立即领取"
      onExposure={() => report(OvExploreAction.exposure)}
    >
      <LinearGradient colors={BACKGROUND} style={styles.panel}>
        {hasOffer && (
          <CustomTouchable style={styles.content} onPress={open}>
            <LKImage
              {...(freeMemberType === 5 ? firstTitle : secondTitle)}
              style={{ width: titleWidth, height: (titleWidth * 69) / 145 }}
            />
            <LKImage
              imageKey="iconNumber"
              source={require('assets/icon_freemember_number.png')}
              style={styles.number}
            />
            <Pill label="立即领取" color="#2A2520" backgroundColor="#E9C790" style={styles.button} />
          </CustomTouchable>
        )}
      </LinearGradient>
    </CardFrame>
  );
}

/**
 * The panel's height is fixed, and the content fills it. The automatic top margin pushes the
 * button to the bottom, whichever title size is used.
 */
const styles = StyleSheet.create({
  panel: { height: 262 },
  content: { flex: 1, alignItems: 'center', paddingTop: 12, paddingBottom: 20 },
  number: { width: 90, height: 110 },
  button: { marginTop: 'auto' },
});
