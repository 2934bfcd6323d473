import { Image } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useFollowUser } from 'src/Core/ProfileLayout/hooks/useFollowUser';

export function SearchEntry({ onPress }: { onPress: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable
      style={[styles.pill, styles.search]}
      hitSlop={10}
      accessibilityRole="button"
      onPress={onPress}
    >
      <Image source={require('assets/icon_search_magnifier.png')} style={[styles.icon, styles.searchIcon]} />
      <LKText style={styles.text}>搜 索</LKText>
    </CustomTouchable>
  );
}

export function FollowButton({ userVid, isFollow }: { userVid: string; isFollow: boolean }) {
  const styles = useEStyleSheetFix(sheet);
  const followUser = useFollowUser();
  const onRed = themeColors('dark', Colour.text);
  return (
    <CustomTouchable
      style={[styles.pill, styles.follow, !isFollow && styles.red]}
      hitSlop={10}
      accessibilityRole="button"
      testID="ViewID_FollowerList_Follow"
      onPress={() => followUser(Number.parseInt(userVid, 10), !isFollow)}
    >
      <Image
        source={
          isFollow
            ? require('assets/icon_follow_already_small.png')
            : require('assets/icon_follow_add_small.png')
        }
        style={[styles.icon, !isFollow && { tintColor: onRed }]}
      />
      <LKText style={[styles.text, !isFollow && { color: onRed }]}>{isFollow ? '已关注' : '关 注'}</LKText>
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 24,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  search: { width: 64 },
  follow: { paddingVertical: 3, paddingHorizontal: 10 },
  red: { backgroundColor: BaseColorsFunc(Colour.accent) },
  icon: { width: 12, height: 12, marginRight: 4, tintColor: BaseColorsFunc(Colour.author) },
  searchIcon: { marginRight: 5 },
  text: { fontSize: 12, lineHeight: 18, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.author) },
});
