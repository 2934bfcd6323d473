/*
 * Draws the navigation bar of a conversation, with the title, a button to the other user's profile
 * and a button for further actions. The bar keeps no state of its own here: `defaultVisible` sets
 * how it starts, and the parent changes it later through `cRef`. Sessions listed in `SERVICE_VIDS`
 * do not get the button for further actions, so their sheet cannot be opened from here.
 */
import type { Ref } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import NavigationBar, { type NavigationBarHandle } from 'src/Common/components/NavigationBar/NavigationBar';
import type { ThemeEventProps } from 'src/Common/components/ThemeEventWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { openProfile } from 'src/Core/utils/openProfile';
import { SERVICE_VIDS } from '../constants';

interface Props {
  /**
   * Passed straight on to NavigationBar, which fills it with the handle that the parent calls.
   */
  cRef: Ref<NavigationBarHandle>;
  sizes: ThemeEventProps;
  title: string;
  sessionVid: number;
  defaultVisible: boolean;
  onPressMore: () => void;
}

/**
 * Button that shows only an icon, so `label` is what a screen reader announces. The 24-point icon
 * with a `hitSlop` of 8 on each side gives a touch area of 40 by 40 points. The left margin of 16
 * leaves just enough room for the areas of two neighbouring buttons to meet without overlapping.
 */
function BarButton(props: { label: string; icon: ImageSourcePropType; onPress: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable
      style={styles.button}
      hitSlop={8}
      accessibilityRole="button"
      accessibilityLabel={props.label}
      onPress={props.onPress}
    >
      <Image source={props.icon} style={styles.icon} />
    </CustomTouchable>
  );
}

export default function ChatSessionBar({
  cRef,
  sizes,
  title,
  sessionVid,
  defaultVisible,
  onPressMore,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { darkMode, statusBarHeight, navigationBarHeight, presentMode, presentStyle } = sizes;
  // `height` covers the status bar too: with 47 and 44 points it is 91, while
  // `navigationBarHeight` stays 44. An empty title is replaced by a space, so the title node
  // always has some text.
  return (
    <NavigationBar
      cRef={cRef}
      height={statusBarHeight + navigationBarHeight}
      navigationBarHeight={navigationBarHeight}
      darkMode={darkMode}
      presentMode={presentMode}
      presentStyle={presentStyle}
      defaultVisible={defaultVisible}
      showBackButton
      titleNode={
        <LKText numberOfLines={1} style={styles.title}>
          {title || ' '}
        </LKText>
      }
      rightItemsNode={
        <>
          <BarButton
            label="个人主页"
            icon={
              darkMode
                ? require('assets/icon_chat_profile_dark.png')
                : require('assets/icon_chat_profile.png')
            }
            onPress={() => openProfile(sessionVid)}
          />
          {!SERVICE_VIDS.includes(sessionVid) && (
            <BarButton label="更多" icon={require('assets/icon_nav_more.png')} onPress={onPressMore} />
          )}
        </>
      }
    />
  );
}

/**
 * `tintColor` repaints the icons' opaque pixels in the theme's title colour.
 */
const sheet = EStyleSheet.create({
  // The padding keeps long names from covering the two buttons.
  title: {
    paddingHorizontal: 72,
    fontSize: 17,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  button: { marginLeft: 16 },
  icon: { width: 24, height: 24, tintColor: BaseColorsFunc(Colour.title) },
});
