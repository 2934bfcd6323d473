/*
 * Shows the chosen pictures as small tiles with a delete button each, followed by an add tile
 * while the list is shorter than the limit. The list belongs to the parent: adding and deleting
 * both build a new array and pass it to `onSelectionChange`. Adding is asynchronous, because the
 * host's picker has to return a path first, so it works on the latest list and not on the one that
 * was shown when the picker opened. The promise of each choice goes to `onPick`, so that the
 * parent can wait for it.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface Props {
  /** Local paths or URLs. */
  selectedImages: string[];
  /** The default is 9. */
  maxLength?: number;
  /** Label width of the field above. The pictures are aligned with the text of that field. */
  labelWidth?: number;
  /**
   * Comes last in the style list, so it can also replace the left margin that is derived from
   * `labelWidth`.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Receives the complete new list, not the single change. The old array is never modified.
   */
  onSelectionChange(images: string[]): void;
  /** Receives a promise for each choice. It resolves after `onSelectionChange`, or when nothing has been chosen. */
  onPick(pick: Promise<unknown>): void;
}

export default function MultiImageSelector({
  selectedImages,
  maxLength,
  labelWidth = 0,
  style,
  onSelectionChange,
  onPick,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  // Another picture may be added or deleted before the host returns this one.
  const latest = useLatestRef(selectedImages);

  // Reads the list when the path arrives. If `a` is shown, the picker opens, `a` is deleted and
  // then `b` arrives, the result is `[b]` and not `[a, b]`. A path that is already in the list is
  // ignored. A failing picker is logged and does not reject the promise.
  const selectImage = () =>
    onPick(
      BridgeManager.pickImages().then(
        (path) => path && !latest.current.includes(path) && onSelectionChange([...latest.current, path]),
        (error) => console.log('[ApplyPodcast] error selectImage: ', error),
      ),
    );

  return (
    <View style={[styles.area, { marginLeft: labelWidth + 1 }, style]}>
      {selectedImages.map((image, index) => {
        // The index keeps the keys distinct if a path occurs twice. It also means that a deletion
        // renames the later tiles: after `a` is removed from `a`, `b`, the key `1b` becomes `0b`
        // and that tile is mounted anew.
        const key = `${index}${image}`;
        return (
          <View key={key} style={styles.cell}>
            <LKImage
              source={{ uri: BusinessUtils.fixLocalImageUrl(image) }}
              imageKey={key}
              style={styles.thumbnail}
            />
            <CustomTouchable
              accessibilityRole="button"
              accessibilityLabel="删除图片"
              style={styles.delete}
              activeOpacity={1}
              onPress={() => onSelectionChange(selectedImages.filter((_, at) => at !== index))}
            >
              <LKImage
                source={require('assets/icon_apply_delete.png')}
                imageKey="delete"
                style={styles.deleteIcon}
              />
            </CustomTouchable>
          </View>
        );
      })}
      {selectedImages.length < (maxLength || 9) && (
        <CustomTouchable
          accessibilityRole="button"
          accessibilityLabel="添加图片"
          style={styles.cell}
          onPress={selectImage}
        >
          <View style={styles.add}>
            <LKImage source={require('assets/icon_follow_add.png')} imageKey="add" style={styles.plus} />
          </View>
        </CustomTouchable>
      )}
    </View>
  );
}

/**
 * Common to thumbnails and the add tile, so that they line up in the wrapped rows.
 */
const tile = { width: 40, height: 40, borderRadius: 3 };

/**
 * A cell has a padding of 8, so the corner of its thumbnail lies 8 points inside. The delete icon
 * is 28 points wide and starts at -6, which puts its centre at -6 + 14 = 8. Change the padding,
 * the offset and the icon size together.
 */
const sheet = EStyleSheet.create({
  area: { flexDirection: 'row', flexWrap: 'wrap', padding: 8 },
  cell: { padding: 8 },
  thumbnail: { ...tile, backgroundColor: BaseColorsFunc(Colour.imagePlaceholder) },
  // Its centre is on the corner of the thumbnail.
  delete: { position: 'absolute', top: -6, right: -6 },
  deleteIcon: { width: 28, height: 28 },
  add: {
    ...tile,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: hairline,
    borderColor: BaseColorsFunc(Colour.hint),
  },
  plus: { width: 16, height: 16, tintColor: BaseColorsFunc(Colour.hint) },
});
