import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';

export interface CustomTouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed. The default is 0.7, or 1 if there is an `activeBackgroundColor`. */
  activeOpacity?: number;
  /** Background colour while pressed. */
  activeBackgroundColor?: string;
  children?: ReactNode;
  ref?: Ref<View>;
}

export default function CustomTouchable({
  style,
  activeBackgroundColor,
  activeOpacity = activeBackgroundColor ? 1 : 0.7,
  ...rest
}: CustomTouchableProps) {
  return (
    <Pressable
      {...rest}
      style={({ pressed }) => [
        style,
        pressed && activeOpacity < 1 && { opacity: activeOpacity },
        pressed && activeBackgroundColor !== undefined && { backgroundColor: activeBackgroundColor },
      ]}
    />
  );
}
