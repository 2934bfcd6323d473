import { type ComponentType, createRef, PureComponent, type ReactNode } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { type HostEvent, LKRCTNativeEvent } from 'src/Common/hostEvents';

/** A class component that defines this method receives the host's events. */
export interface NativeEventReceiver {
  onNativeEvent?: (event: HostEvent) => void;
}

/** Passes all host events to `onNativeEvent` of a class component. Function components use `useHostEvent`. */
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
