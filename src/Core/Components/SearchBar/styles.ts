/*
 * Holds the styles of the whole bar, with its buttons and both types of field. The spacer takes
 * the free height and so pushes the row down, while the background fills the bar behind its
 * content.
 */
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import {
  SearchBarMagnifierBC,
  SearchBarTextBC,
  SearchBarTextFieldBackgroundColorDark,
  SearchBarTextFieldBackgroundColorWhite,
  SearchBarTextInputBC,
} from './constants';

/** Height of the field in points. */
export const SearchBarContentHeight = 40;

/**
 * Width and height in points. The negative margin of 17 centres the button on the 50% line, and
 * the padding of 10 leaves 14 for the icon. Typed text stays clear of it: the input's right
 * padding of 30 and the field's 4 add up to 34.
 */
const CLEAR_BUTTON = 34;

const styles = EStyleSheet.create({
  floating: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 100 },
  spacer: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  back: { marginRight: 14 },
  backIcon: { width: 12, height: 24 },
  field: { flex: 1, height: SearchBarContentHeight },
  fieldBackground: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: SearchBarContentHeight,
    paddingLeft: 15,
    paddingRight: 4,
    borderRadius: 40,
    // A function, because the theme is read when the style is worked out, not when this object is
    // written.
    backgroundColor: () =>
      EStyleSheet.value('$theme') === 'white'
        ? SearchBarTextFieldBackgroundColorWhite
        : SearchBarTextFieldBackgroundColorDark,
  },
  magnifier: { width: 14, height: 14, marginRight: 9, tintColor: BaseColorsFunc(SearchBarMagnifierBC) },
  input: {
    flex: 1,
    height: SearchBarContentHeight,
    // Removes the default padding of Android.
    paddingVertical: 0,
    paddingLeft: 0,
    paddingRight: 30,
    fontSize: 14,
    color: BaseColorsFunc(Colour.text),
  },
  placeholder: { color: BaseColorsFunc(SearchBarTextInputBC) },
  clear: {
    position: 'absolute',
    right: 0,
    top: '50%',
    marginTop: -CLEAR_BUTTON / 2,
    width: CLEAR_BUTTON,
    height: CLEAR_BUTTON,
    padding: 10,
  },
  clearIcon: { width: '100%', height: '100%' },
  tips: { flex: 1 },
  tip: {
    flexShrink: 1,
    marginTop: () => 1 + hairline(),
    fontSize: 14,
    color: BaseColorsFunc(SearchBarTextBC),
  },
  background: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    zIndex: -1,
    // The line belongs to the background layer, so it appears and disappears with that layer's
    // opacity.
    borderBottomWidth: () => hairline(),
    borderBottomColor: BaseColorsFunc(Colour.barLine),
  },
  rightButton: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginLeft: 16 },
  rightButtonText: { fontSize: 15, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.label) },
});

export default styles;
