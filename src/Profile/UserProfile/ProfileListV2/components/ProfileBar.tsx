// The views over the profile's list that change while it scrolls. Their state is here, so that scrolling does
// not render the list.

import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useNavigationBarControl } from 'src/Core/NavigationBarControl/useNavigationBarControl';
import { HeaderCoverSize } from './ProfileListHeader';

export interface ProfileBarHandle {
  follow(offset: number): void;
}

interface Props {
  name: string;
  /** Distance in points from the top of the list to the avatar. */
  topPadding: number;
  onPressBackground: () => void;
  ref: Ref<ProfileBarHandle>;
}

/** Distance in points from the top of the avatar to the bottom of the name. */
const NAME_BOTTOM = 120;
const BACK_BUTTON_WIDTH = 22;
const backArea = { left: 10, right: 10, top: 2, bottom: 2 };

export default function ProfileBar({ name, topPadding, onPressBackground, ref }: Props) {
  const { rnAppId, darkMode, width, statusBarHeight, navigationBarHeight } = useNativeProps();
  const [isScrolled, setIsScrolled] = useState(false);
  const tintColor = isScrolled && !darkMode ? 'rgb(0, 0, 0)' : 'rgb(255, 255, 255)';
  const { renderNavigationBarControl, updateNavigationBarScrollOffset } = useNavigationBarControl({
    title: name,
    subTitle: '个人主页',
    showTitleOffset: topPadding - (statusBarHeight + navigationBarHeight) + NAME_BOTTOM,
    navigationBarProps: {
      leftItemsNode: (
        <CustomTouchable
          activeOpacity={0.75}
          hitSlop={backArea}
          accessibilityRole="button"
          accessibilityLabel="返回"
          onPress={() => BridgeManager.navigateBack()}
        >
          <LKImage
            imageKey="icon_nav_back"
            source={require('assets/icon_back.png')}
            style={[styles.back, { tintColor }]}
          />
        </CustomTouchable>
      ),
    },
  });

  useImperativeHandle(ref, () => ({
    follow(offset) {
      updateNavigationBarScrollOffset(offset);
      setIsScrolled(offset > 0);
    },
  }));

  useEffect(() => {
    BridgeManager.setNavigationProps({
      rnAppId,
      moduleName: ModuleName.profileList,
      statusBarLightStyle: !isScrolled,
    });
  }, [rnAppId, isScrolled]);

  // The areas in which a tap opens the background picture: everything above the header card, except the back
  // button and the avatar.
  const left = calcPaddingHorizontal(width) + BACK_BUTTON_WIDTH;
  const avatarLeft = (width - HeaderCoverSize) / 2;
  const cardTop = topPadding + HeaderCoverSize / 2;
  const areas = [
    { left, width: avatarLeft - left, height: cardTop },
    { left: avatarLeft, width: HeaderCoverSize, height: topPadding },
    { left: avatarLeft + HeaderCoverSize, width: avatarLeft, height: cardTop },
  ];

  return (
    <>
      {renderNavigationBarControl}
      {!isScrolled &&
        areas.map((area) => (
          <Pressable
            key={area.left}
            style={[styles.area, area]}
            accessible={false}
            focusable={false}
            testID="ViewID_ProfileBackground"
            onPress={onPressBackground}
          />
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  back: { width: 12, height: 24 },
  area: { position: 'absolute', top: 0, zIndex: 100 },
});
