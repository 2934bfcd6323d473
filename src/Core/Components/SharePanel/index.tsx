/*
 * Opens a bottom sheet of share targets when an event names this screen, and passes the chosen
 * target on to `share`. The event's payload is compared with the `rnAppId` from the context, so
 * panels of several screens can listen to the same event. Whether the sheet is open is not state
 * here: `BottomModal` is told to show or hide through a ref. A tap hides the sheet, then informs
 * the caller, then shares.
 */
import { Fragment, useRef } from 'react';
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { useEmitterEvent } from 'src/Core/hooks/useAppEvent';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import BottomModal, { type BottomModalHandle } from '../BottomModal';
import { type ShareData, share, VisibleItemType } from './share';

export { type ShareData, ShareOtherType, VisibleItemType } from './share';

/**
 * `DeviceEventEmitter` event that opens the share panel of a screen. Its payload is the screen's `rnAppId`.
 */
export const RNShowSharePanel = 'RNShowSharePanel';

export interface SharePanelProps {
  shareData: ShareData;
  darkMode?: boolean;
  /** Default: all targets. */
  itemsVisible?: readonly VisibleItemType[];
  /**
   * Runs before the host gets the data. Its return value is ignored, so it cannot be used to
   * decline the share.
   */
  didClickedShare?: (target: VisibleItemType) => void;
}

/**
 * This order is the order on the screen; `itemsVisible` only filters it. A new target needs an
 * entry here and a case in `share`, whose `switch` has no default.
 */
const targets = [
  { type: VisibleItemType.Mivo, label: '分享给朋友', icon: require('assets/icon_share_mivo.png') },
  { type: VisibleItemType.Vimmel, label: '分享到Vimmel', icon: require('assets/icon_share_vimmel.png') },
  { type: VisibleItemType.WeiBo, label: '分享到微博', icon: require('assets/icon_share_weibo.png') },
  { type: VisibleItemType.MoreOthers, label: '分享到其他', icon: require('assets/icon_share_more.png') },
];

/**
 * A bottom sheet with targets for sharing the content of a screen. Render one in the screen, and open it from
 * anywhere with `DeviceEventEmitter.emit(RNShowSharePanel, rnAppId)`.
 */
export default function SharePanel(props: SharePanelProps) {
  const { shareData, darkMode, itemsVisible, didClickedShare } = props;
  const styles = useEStyleSheetFix(sheet);
  const { modalInsetBottom } = useDimensionInfo();
  const rnAppId = useRNAppId();
  const panel = useRef<BottomModalHandle>(null);

  // The types must match as well: for the id 12, a payload of '12' opens nothing.
  useEmitterEvent(RNShowSharePanel, (wanted: unknown) => {
    if (wanted === rnAppId) {
      panel.current?.show();
    }
  });

  // Hiding comes first because `share` starts the wait for the system sheet at once, and the panel
  // has to close within that time. If `didClickedShare` throws, the panel is hidden but nothing is
  // shared.
  const choose = (target: VisibleItemType) => {
    panel.current?.hide();
    didClickedShare?.(target);
    share(target, shareData);
  };

  // Leaving out `itemsVisible` shows all targets, but an empty array shows none. A space precedes
  // each target and one more follows the last, so the outer gaps equal the inner ones. The image
  // key uses the reverse lookup of a numeric enum, for example `share_Mivo`, so renaming a member
  // changes the key.
  return (
    <BottomModal ref={panel}>
      <View style={[styles.row, { paddingBottom: modalInsetBottom + 16 }]}>
        {targets
          .filter(({ type }) => !itemsVisible || itemsVisible.includes(type))
          .map(({ type, label, icon }) => (
            <Fragment key={type}>
              <View style={styles.space} />
              <CustomTouchable style={styles.target} accessibilityRole="button" onPress={() => choose(type)}>
                <View style={styles.plate}>
                  <LKImage
                    source={icon}
                    imageKey={`share_${VisibleItemType[type]}`}
                    darkMode={darkMode}
                    style={[styles.icon, type === VisibleItemType.MoreOthers && styles.more]}
                  />
                </View>
                <LKText style={styles.label}>{label}</LKText>
              </CustomTouchable>
            </Fragment>
          ))}
        <View style={styles.space} />
      </View>
    </BottomModal>
  );
}

/**
 * Four plates of 56, five spaces of 24 and the row's padding of 16 need 360 points. Below that
 * width the spaces give way.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingTop: 20, paddingHorizontal: 8 },
  // Shrinks on very narrow phones, where four targets would not fit.
  space: { width: 24, flexShrink: 1 },
  target: { alignItems: 'center' },
  plate: {
    width: 56,
    height: 56,
    borderRadius: 56,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  icon: { width: 32, height: 32 },
  more: { tintColor: BaseColorsFunc(Colour.figure) },
  label: {
    marginTop: 7,
    // Long names extend into the space beside them, so that the icons stay evenly spaced.
    marginHorizontal: -10,
    fontSize: 10,
    lineHeight: 14,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.label),
  },
});
