import { type ComponentType, createRef, PureComponent, type ReactNode } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { type HostEvent, LKRCTNativeEvent } from 'src/Common/hostEvents';

/** What a class screen may define to receive the host's events. */
export interface NativeEventReceiver {
  onNativeEvent?: (event: HostEvent) => void;
}

/** Hands every event of the host to the screen's own `onNativeEvent`. A screen that is a plain function gets none. */
export function withNativeEventWrapper<Props extends object>(
  Screen: ComponentType<Props>,
): ComponentType<Props> {
  return class NativeEventWrapper extends PureComponent<Props> {
    childrenRef = createRef<NativeEventReceiver>();

    handleLKRCTNativeEvent = (event: HostEvent): void => {
      this.childrenRef.current?.onNativeEvent?.(event);
    };

    componentDidMount(): void {
      BridgeManager.addEventListener(LKRCTNativeEvent, this.handleLKRCTNativeEvent);
    }

    componentWillUnmount(): void {
      BridgeManager.removeEventListener(LKRCTNativeEvent, this.handleLKRCTNativeEvent);
    }

    render(): ReactNode {
      return <Screen {...this.props} ref={this.childrenRef} />;
    }
  };
}
