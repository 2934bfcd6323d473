import { type ReactNode, useRef } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';

interface DraggableProps {
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Called with the page coordinates of the touch. */
  handleTouchStart?(pageX: number, pageY: number): void;
  /** `dx` and `dy` are the distance in points from the start of the touch. */
  handleTouchMove(dx: number, dy: number): void;
  handleTouchEnd(dx: number, dy: number): void;
  /** Called when another view takes over the touch. */
  handleTouchTerminate(): void;
  children?: ReactNode;
}

const log = (step: string) => console.log(`[PanResponder]: ${step}`);

/** View that becomes the responder as soon as it is touched, so that nothing around it scrolls. */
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
        // Also blocks native scroll views from taking over the touch.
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
