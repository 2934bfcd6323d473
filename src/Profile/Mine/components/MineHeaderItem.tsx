/*
 * Shows the viewer's picture and name at the top of the me tab, or an offer to log in. The guest
 * flag decides both what is drawn and what a tap does, so a user record that is present for a
 * guest is ignored.
 */
import { memo } from 'react';
import { Image, Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useUserVid } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

function MineHeaderItem({ isGuest, userInfo }: { isGuest: boolean; userInfo?: User | null }) {
  const styles = useEStyleSheetFix(sheet);
  // The vid comes from the context and not from the record, so the profile can be opened even when
  // userInfo is missing.
  const userVid = useUserVid();
  // Without a picture address the default picture is not passed either; it only stands in while a
  // real one loads.
  const avatar = (!isGuest && userInfo?.avatar) || '';

  // A guest's login depends on the platform: an alert on iOS, the login itself on Android. On
  // other platforms a guest's tap does nothing.
  const open = () => {
    if (!isGuest) {
      BridgeManager.navigateToURL(SchemeAction.userProfile, { userVid });
    } else if (Platform.OS === 'ios') {
      BridgeManager.showGuestLoginAlert();
    } else if (Platform.OS === 'android') {
      BridgeManager.startLogin({});
    }
  };

  return (
    <CustomTouchable
      style={styles.row}
      accessible
      accessibilityRole="button"
      testID="ViewID_MineHeader_Profile"
      onPress={open}
    >
      <UserAvatar
        style={styles.avatar}
        hideBorder
        source={{ uri: avatar }}
        imageKey={avatar}
        defaultSource={avatar ? require('assets/icon_default_avatar.png') : undefined}
      />
      <LKText numberOfLines={1} style={styles.name}>
        {isGuest ? '立即登录' : userInfo?.name}
      </LKText>
      <Image source={require('assets/icon_arrow.png')} style={styles.arrow} />
    </CustomTouchable>
  );
}

/**
 * MineList also renders for changes that do not concern the header. The props are compared by
 * reference, so a new userInfo object does render it again.
 */
export default memo(MineHeaderItem);

const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 56, marginVertical: 16 },
  avatar: { width: 60, height: 60 },
  name: {
    flex: 1,
    marginHorizontal: 12,
    fontSize: 20,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  arrow: { width: 5, height: 9, tintColor: BaseColorsFunc(Colour.author) },
});
