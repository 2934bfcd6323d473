/*
 * Draws a bar over the top of a screen: an effect background, and a row with the title, back
 * button and side items. Props decide the content, while the background's visibility is driven
 * through the handle in `cRef`, so a scroll handler can change it without rendering the bar again.
 * The handle only forwards its calls to the background's own handle. Without a `backButtonAction`,
 * a press on the back button goes to the host through `NativeBridge`.
 */
import { memo, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Image, Platform, StyleSheet, TouchableOpacity, View } from 'react-native';
import NativeBridge from 'src/Common/NativeBridge';
import { Colour, themeColors } from '../../utils/ThemeManager';
import LKText from '../BaseUIKit/LKText';
import EffectBackgroundView, { type EffectBackgroundHandle } from '../EffectBackgroundView';

/**
 * Calls do nothing while the background is not mounted.
 */
export interface NavigationBarHandle {
  updateEffectVisibleWithOffset: (offset: number) => void;
  updateVisible: (visible: boolean) => void;
  updateForce: (force: boolean) => void;
}

export interface NavigationBarProps {
  /** Height of the whole bar in points, status bar included. */
  height: number;
  /**
   * Height of the row with title and buttons. An iOS page sheet ignores it and derives the row
   * from `height`.
   */
  navigationBarHeight: number;
  darkMode?: boolean;
  /** The screen is shown modally: the button has a dismiss icon instead of a back icon. */
  presentMode?: boolean;
  /** The screen is shown as an iOS page sheet. */
  presentStyle?: boolean;
  title?: string;
  /**
   * Replaces `title` unless it is null or undefined.
   */
  titleNode?: ReactNode;
  showBackButton?: boolean;
  backButtonAction?: () => void;
  leftItemsNode?: ReactNode;
  rightItemsNode?: ReactNode;
  /**
   * Background colour of the bar itself, transparent by default.
   */
  color?: string;
  defaultVisible?: boolean;
  reachOffset?: number;
  cRef?: Ref<NavigationBarHandle>;
}

/**
 * Points of the bar's height that the row leaves free in an iOS page sheet.
 */
const SHEET_STRIP = 16;
const BACK_AREA = { left: 10, right: 10, top: 2, bottom: 2 };

function BackButton({ darkMode, presentMode, backButtonAction }: NavigationBarProps) {
  // The bundler resolves `require` only with literal paths, so each icon needs its own call.
  const back = darkMode ? require('assets/icon_nav_back_darkmode.png') : require('assets/icon_nav_back.png');
  const dismiss = darkMode
    ? require('assets/icon_nav_dismiss_darkmode.png')
    : require('assets/icon_nav_dismiss.png');
  return (
    <TouchableOpacity
      activeOpacity={0.5}
      hitSlop={BACK_AREA}
      style={{ marginLeft: presentMode ? 4 : -4 }}
      accessibilityRole="button"
      accessibilityLabel={presentMode ? '关闭' : '返回'}
      onPress={() => (backButtonAction ? backButtonAction() : NativeBridge.navigateBack())}
    >
      <Image
        source={presentMode ? dismiss : back}
        style={presentMode ? styles.dismissIcon : styles.backIcon}
      />
    </TouchableOpacity>
  );
}

/** A navigation bar that a screen renders above its own content, instead of the host's bar. */
function NavigationBar(props: NavigationBarProps) {
  const { height, darkMode, presentStyle, title, titleNode, color, cRef } = props;
  const background = useRef<EffectBackgroundHandle>(null);
  // The empty dependency list is enough because the functions read `background.current` when they
  // are called, not when they are created.
  useImperativeHandle(
    cRef,
    () => ({
      updateEffectVisibleWithOffset: (offset) => background.current?.updateVisibleWithOffset(offset),
      updateVisible: (visible) => background.current?.updateVisible(visible),
      updateForce: (force) => background.current?.updateForce(force),
    }),
    [],
  );

  const asSheet = Platform.OS === 'ios' && presentStyle;
  // In a sheet with a height of 60 the row gets 60 - 16 = 44 points.
  const rowHeight = asSheet ? height - SHEET_STRIP : props.navigationBarHeight;
  const titleColour = themeColors(darkMode ? 'dark' : 'white', Colour.text);
  return (
    <View style={[styles.bar, { height, backgroundColor: color ?? 'transparent' }]}>
      <EffectBackgroundView
        cRef={background}
        darkMode={darkMode}
        defaultVisible={props.defaultVisible}
        reachOffset={props.reachOffset}
        style={{ height, zIndex: -1 }}
      />
      <View style={styles.spacer} />
      <View style={[styles.row, { height: rowHeight }]}>
        <View style={styles.titleLayer}>
          {titleNode ?? (
            <LKText
              numberOfLines={1}
              style={[
                styles.title,
                { color: titleColour, fontWeight: Platform.OS === 'ios' ? '500' : 'bold' },
              ]}
            >
              {title || ' '}
            </LKText>
          )}
        </View>
        {props.showBackButton && <BackButton {...props} />}
        {props.leftItemsNode}
        <View style={styles.spacer} />
        {props.rightItemsNode}
      </View>
    </View>
  );
}

/**
 * Props are compared shallowly, so a `titleNode` or items node created inline renders the bar
 * again each time.
 */
export default memo(NavigationBar);

/**
 * The title layer is laid over the whole row, which centres the title whatever the width of the
 * buttons. With `box-none` the layer itself takes no touches, but a `titleNode` inside it still
 * can. The spacer in the row pushes the right items to the far edge.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 100, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center' },
  titleLayer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  title: { fontSize: 17, textAlign: 'center', paddingHorizontal: 36 },
  backIcon: { width: 12, height: 20, marginRight: 12 },
  dismissIcon: { width: 20, height: 12, marginRight: 12 },
  spacer: { flex: 1 },
});
