import { type ReactNode, useRef } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';

export interface DraggableProps {
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Where on the page the finger came down. */
  handleTouchStart?(pageX: number, pageY: number): void;
  /** How far the finger is from there. */
  handleTouchMove(dx: number, dy: number): void;
  handleTouchEnd(dx: number, dy: number): void;
  /** Another view has taken the finger over. */
  handleTouchTerminate(): void;
  children?: ReactNode;
}

const log = (step: string) => console.log(`[PanResponder]: ${step}`);

/** A view that has the finger to itself from its touch-down on, whatever scrolls around it. */
export default function Draggable({
  style,
  disabled = false,
  handleTouchStart,
  handleTouchMove,
  handleTouchEnd,
  handleTouchTerminate,
  children,
}: DraggableProps) {
  const start = useRef({ x: 0, y: 0 });
  const claim = (step: string) => () => {
    log(step);
    return !disabled;
  };
  const offset = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    [pageX - start.current.x, pageY - start.current.y] as const;
  return (
    <View
      style={style}
      onStartShouldSetResponder={claim('ShouldSet')}
      onStartShouldSetResponderCapture={claim('ShouldSetCapture')}
      onResponderGrant={({ nativeEvent: { pageX, pageY } }) => {
        log('Grant');
        start.current = { x: pageX, y: pageY };
        handleTouchStart?.(pageX, pageY);
        // Keeps the phone's own scrolling views from taking the finger over, too.
        return true;
      }}
      onResponderMove={(event) => {
        log('Move');
        handleTouchMove(...offset(event));
      }}
      onResponderRelease={(event) => {
        log('Release');
        handleTouchEnd(...offset(event));
      }}
      onResponderTerminate={handleTouchTerminate}
    >
      {children}
    </View>
  );
}
