/*
 * Shows delete and pin, or delete and unpin, in a dark bubble that slides and stretches in from
 * the right. `isTopping` selects the second action and the distance of the slide. A press only
 * reports its `ManageType` through `onManage`; the panel neither changes the comment nor hides
 * itself, so the parent has to do both.
 */
import { useEffect, useState } from 'react';
import { Animated, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { nativeDriver } from 'src/Common/kit/device';

/** Actions of the album's author on a comment, with the server's numbers. */
export enum ManageType {
  Pin = 1,
  Delete = 2,
  Unpin = 3,
}

/**
 * Being a `Record` over the enum, this fails to compile if a new action has no label and icon.
 */
const actions: Record<ManageType, { text: string; imageKey: string; icon: ImageSourcePropType }> = {
  [ManageType.Pin]: { text: '置顶', imageKey: 'reviewPlaceTop', icon: require('assets/icon_topping_3x.png') },
  [ManageType.Delete]: { text: '删除', imageKey: 'reviewDelete', icon: require('assets/icon_delete_3x.png') },
  [ManageType.Unpin]: {
    text: '取消置顶',
    imageKey: 'reviewCancelPlaceTop',
    icon: require('assets/icon_notopping_3x.png'),
  },
};

/**
 * The separator and its margins put 16 + 1 + 16 = 33 points between the actions. Extending each by
 * 15 leaves 3 points, so the two touch areas do not overlap.
 */
const ACTION_AREA = { top: 10, bottom: 10, left: 15, right: 15 };

interface ManagePanelProps {
  isTopping?: boolean;
  onManage: (type: ManageType) => void;
}

/** A bubble with the manage actions, above the right end of a row's footer. It is animated on mount. */
export default function ManagePanel({ isTopping, onManage }: ManagePanelProps) {
  // The initializer function creates one value per mount. It keeps its identity across renders, so
  // the effect below does not start the animation again.
  const [opening] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.timing(opening, {
      toValue: 1,
      duration: 200,
      useNativeDriver: nativeDriver(),
    });
    animation.start();
    return () => animation.stop();
  }, [opening]);

  // Halfway through, a panel with the unpin action is 47.5 points to the right of its place and
  // half as wide. `transformOrigin` makes it grow from its right edge, and the slide comes before
  // the scale so that its distance is not scaled too.
  const translateX = opening.interpolate({ inputRange: [0, 1], outputRange: [isTopping ? 95 : 82, 0] });
  // Called as a plain function. A component defined here would be a new type on each render, and
  // React would remount both buttons.
  const renderAction = (type: ManageType) => (
    <CustomTouchable
      style={styles.action}
      hitSlop={ACTION_AREA}
      accessibilityRole="button"
      onPress={() => onManage(type)}
    >
      <LKImage imageKey={actions[type].imageKey} source={actions[type].icon} style={styles.icon} />
      <LKText style={styles.text}>{actions[type].text}</LKText>
    </CustomTouchable>
  );

  return (
    <Animated.View
      style={[styles.panel, { transform: [{ translateX }, { scaleX: opening }] }]}
      testID="ManagePanel"
    >
      {/* Handles taps beside the two actions. Otherwise they would open the reply field. */}
      <Pressable style={styles.bubble} accessible={false} onPress={() => {}}>
        {renderAction(ManageType.Delete)}
        <View style={styles.separator} />
        {renderAction(isTopping ? ManageType.Unpin : ManageType.Pin)}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', right: 18, bottom: -13, transformOrigin: 'right' },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 6,
    backgroundColor: '#45413D',
  },
  action: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 17, height: 18, marginRight: 4, tintColor: '#fff' },
  text: { fontSize: 14, lineHeight: 20, color: '#fff' },
  separator: { width: 1, height: 20, marginHorizontal: 16, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
});
