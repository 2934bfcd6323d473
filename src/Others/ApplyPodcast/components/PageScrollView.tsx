/*
 * Gives a page its background, its paddings and its link to the host's top bar. The scroll view
 * reaches behind the bars, and the top padding moves the content below them. Each scroll offset is
 * reported to the top bar hook, and the `externalData` from that hook goes back into the scroll
 * view. The title and the bar belong to the host and outlive the page, which is why they are
 * handled in effects.
 */
import { type ReactNode, type Ref, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal, kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import KeyboardAwareScrollView, {
  type KeyboardAwareHandle,
} from 'src/Core/Components/KeyboardAwareScrollView';
import { ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import type { PageProps } from '../interface';

interface Props {
  page: PageProps;
  /** Title of the host's bar. Without it, the title does not change. */
  title?: string;
  /** Space between the bars and the content, in points. */
  spaceAbove?: number;
  enableOnAndroid?: boolean;
  /**
   * Applied last, so it can replace the paddings that are calculated here.
   */
  contentStyle?: StyleProp<ViewStyle>;
  cRef?: Ref<KeyboardAwareHandle>;
  children: ReactNode;
}

/** The scroll view of each page of the application. */
export default function PageScrollView({ page, title, spaceAbove = 20, contentStyle, ...rest }: Props) {
  // The insets enter the content padding. With an `insetTop` of 88 and the default `spaceAbove`,
  // the content starts at 88 + 20 = 108 points.
  const { rnAppId, insetTop, insetBottom } = page;
  const styles = useEStyleSheetFix(sheet);
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, ModuleName.applyPodcast, 0);

  // Has no cleanup, so a title stays in the bar after the page is gone, until another page sets
  // its own.
  useEffect(() => {
    if (title) {
      BridgeManager.setNavigationProps({ rnAppId, title: { text: title } });
    }
  }, [rnAppId, title]);

  // The next page starts at scroll offset 0, where the bar has no background.
  useEffect(() => () => onScrollOffset(0), [onScrollOffset]);

  // `rest` carries the children, the ref and `enableOnAndroid`. It is spread first, so a page
  // can't override the settings below it.
  return (
    <KeyboardAwareScrollView
      {...rest}
      extraHeight={36}
      style={styles.page}
      contentContainerStyle={[
        styles.content,
        { paddingTop: insetTop + spaceAbove, paddingBottom: insetBottom + kListPaddingBottom },
        contentStyle,
      ]}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      externalData={externalData}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScrollOffset(nativeEvent.contentOffset.y)}
    />
  );
}

/**
 * The horizontal padding is a function because it depends on the container width, which is not a
 * constant.
 */
const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  content: { paddingHorizontal: () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth')) },
});
