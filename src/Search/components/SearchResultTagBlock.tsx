/*
 * Stacks a record's attached albums above its related tags. Both parts get the same row props, so
 * they share one record and one list context. Each tag reports its own exposure and click, and a
 * tap follows the tag's scheme.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { writeItemAtPosition } from 'src/Core/OssLog/listReports';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { TagInfo } from '../domain/records';
import type { RowProps } from '../domain/rowContext';
import { Exposure, highlight, sideOf } from './rowParts';
import SearchResultAttachAlbums from './SearchResultAttachAlbums';

/** Related tags, shown as pills below a tag's albums. */
export function SearchResultAttachTags({ item, list }: RowProps) {
  const styles = useEStyleSheetFix(sheet);
  const renderTag = ({ tagId, tagName, scheme }: TagInfo, index: number) => {
    // The id and name become part of the logged row name: id 12 with name abc gives
    // AttachTags_12_abc. A missing part is left empty, so the underscores stay.
    const row = `AttachTags_${tagId ?? ''}_${tagName ?? ''}`;
    const report = (action: CommAction) =>
      writeItemAtPosition(
        list.identity,
        action,
        tagId ?? '',
        ItemType.tag,
        row,
        list.keyword,
        item.searchIdx ?? 0,
        item.hints,
      );
    // A tag without a scheme opens nothing, but its click is still logged.
    const open = () => {
      if (scheme) {
        BridgeManager.navigateToURL(scheme);
      }
      report(CommAction.comm_action_click);
    };
    // Keyed by position, so tags with equal or missing ids do not clash.
    return (
      <Exposure
        key={index}
        style={styles.tag}
        list={list}
        logKey={tagId}
        onSeen={() => report(CommAction.comm_action_exposure)}
      >
        <CustomTouchable style={styles.pill} accessibilityRole="button" onPress={open}>
          <LKText numberOfLines={1} style={styles.name}>
            {highlight(tagName, list)}
          </LKText>
          <LKImage source={require('assets/icon_tag_arrow.png')} imageKey="arrow" style={styles.arrow} />
        </CustomTouchable>
      </Exposure>
    );
  };
  // Null entries go first, then entries whose tagInfo is missing. renderTag destructures its
  // argument and would throw on either.
  const tags = withoutNulls(item.attachTagInfo)
    .map(({ tagInfo }) => tagInfo)
    .filter((tag) => tag != null);
  return <View style={[styles.tags, { marginHorizontal: sideOf(list) }]}>{tags.map(renderTag)}</View>;
}

/**
 * Reads sheet directly, without the hook, since block holds only a margin and no theme colour.
 */
export default function SearchResultTagBlock(row: RowProps) {
  return (
    <View style={sheet.block}>
      <SearchResultAttachAlbums {...row} />
      <SearchResultAttachTags {...row} />
    </View>
  );
}

/**
 * The first line of pills starts 4 below the albums' own margin (-6 + 10), and wrapped lines are
 * 10 apart. A long name is cut short, because a tag is at most as wide as the row and only its
 * name shrinks.
 */
const sheet = EStyleSheet.create({
  block: { marginBottom: 10 },
  // Compensates the card's bottom margin, because each tag has a margin above it.
  tags: { marginTop: -6, flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  tag: { maxWidth: '100%', marginTop: 10 },
  pill: {
    height: 28,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 14,
    backgroundColor: BaseColorsFunc(Colour.chip),
  },
  name: { flexShrink: 1, fontSize: 12, color: BaseColorsFunc(Colour.label) },
  arrow: { width: 6, height: 10, marginLeft: 4, tintColor: BaseColorsFunc(Colour.arrow) },
});
