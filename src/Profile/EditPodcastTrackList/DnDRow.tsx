/*
 * Frames whatever content it gets with a drag handle and a hairline at the bottom, and attaches
 * the touch handlers to the handle alone, so a press elsewhere on the row cannot start a drag. The
 * list uses it both for its ordinary rows and for the copy that floats under the finger, which
 * keeps the two looking alike.
 */
import type { ReactNode } from 'react';
import { type GestureResponderHandlers, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface Props {
  /** Touch handlers of the drag handle. The floating row has none. */
  handlers?: GestureResponderHandlers;
  children: ReactNode;
}

/** Row of the reorderable list: its content, the drag handle and a separator. */
export default function DnDRow({ handlers, children }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  // Without handlers the handle gets no test ID either, so a lookup of the drag handles skips the
  // floating row.
  return (
    <CustomTouchable
      accessible={false}
      style={styles.row}
      activeBackgroundColor={themeColors(theme, Colour.pressedRow)}
    >
      {children}
      <View {...handlers} style={styles.handle} testID={handlers && 'ViewID_DragHandle'}>
        <LKImage
          source={require('assets/icon_list_reposition.png')}
          imageKey="reposition"
          style={styles.icon}
        />
      </View>
      <View style={styles.line} />
    </CustomTouchable>
  );
}

const ICON = 20;
/**
 * A function, so `$containerWidth` is read when a style needs it and not while this module loads.
 */
const padding = () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth'));

/**
 * The handle stretches over the row's full height and has padding on both sides, which makes its
 * touch area larger than the icon. The line is positioned absolutely and takes no space from the
 * content.
 */
const sheet = EStyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: padding,
    backgroundColor: BaseColorsFunc(Colour.bar),
  },
  handle: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: padding },
  icon: { width: ICON, height: ICON },
  line: {
    position: 'absolute',
    left: padding,
    right: padding,
    bottom: 0,
    borderBottomWidth: hairline,
    borderBottomColor: BaseColorsFunc(Colour.separator),
  },
});
