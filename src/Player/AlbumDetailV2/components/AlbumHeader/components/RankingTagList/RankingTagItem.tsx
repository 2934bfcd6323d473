import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { GetTagListHeightWithStyle, TagListStyle } from 'src/Core/Components/RankingTag/RankingTagItem';
import type { RankingTag } from 'src/Core/Components/RankingTag/tagColours';
import { FontWeightBold } from 'src/Core/Constant';
import { OvPlayerAction } from 'src/Core/protos/reports';
import useAlbumDetailOssLog from '../../../../loggers/useAlbumDetailOssLog';

export {
  GetTagListHeightWithStyle,
  TagHeightDefault,
  TagHeightSmall,
  TagListStyle,
} from 'src/Core/Components/RankingTag/RankingTagItem';

interface RankingTagItemProps {
  tag: RankingTag;
  /** Has no effect: the chip looks the same in both themes, because it is on the blurred cover. */
  darkMode?: boolean;
  clickable?: boolean;
  style?: StyleProp<ViewStyle>;
  tagStyle?: TagListStyle;
  customTitleColor?: string;
}

/** Tag in the album's header. Unlike in the store, all tags have the same colours. */
export default function RankingTagItem({
  tag,
  clickable,
  style,
  tagStyle,
  customTitleColor,
}: RankingTagItemProps) {
  const { scheme } = tag;
  const name = tag.name ?? '';
  const rank = tag.rank ?? 0;
  const report = useAlbumDetailOssLog();
  const height = GetTagListHeightWithStyle(tagStyle);
  const color = customTitleColor ?? 'rgba(255, 255, 255, 0.6)';

  const open = () => {
    if (scheme) {
      console.log('handleClickTag scheme', scheme);
      report(OvPlayerAction.player_action_click_album_tag, { tag: name });
      BridgeManager.navigateToURL(scheme, { initialIndex: rank });
    }
  };

  const chip = {
    style: [styles.chip, { height, borderRadius: height }, style],
    accessibilityLabel: `标签：${name}`,
    testID: 'ViewID_TagItem',
  };
  const text = (
    <LKText
      numberOfLines={1}
      style={[styles.text, { color, fontSize: tagStyle === TagListStyle.Small ? 10 : 11 }]}
    >
      {rank > 0 ? `${name}  No.${rank}` : name}
    </LKText>
  );
  return clickable ? (
    <CustomTouchable {...chip} accessibilityRole="button" onPress={open}>
      {text}
      <LKImage
        imageKey="tagArrow"
        source={require('assets/icon_tag_arrow.png')}
        style={[styles.arrow, { tintColor: color }]}
      />
    </CustomTouchable>
  ) : (
    <View {...chip} accessible accessibilityRole="text">
      {text}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.08)',
  },
  text: { fontFamily: 'DIN-Medium', fontWeight: FontWeightBold },
  arrow: { width: 6, height: 10, marginLeft: 3 },
});
