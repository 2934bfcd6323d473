import { Component, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVModalViewProps {
  visible?: boolean;
  animationType?: 'none' | 'slideUp' | 'fade';
  /** Whether a swipe in `swipeMoveDirection` closes it. */
  canSwipeBack?: boolean;
  swipeMoveDirection?: 'topToBottom' | 'leftToRight';
  /** Darkens the page behind it. */
  mask?: boolean;
  /** No screen uses it. */
  inputAction?: number;
  /** Of two modals, the one with the higher number is on top. */
  zIndex?: number;
  /** Set this to true to close the modal with an animation. The host then calls `onRequestClose`. */
  animateHide?: boolean;
  /** Called when the modal has appeared. */
  onShow?: () => void;
  /** Not called on iOS, which renames events that do not begin with "on". Use `onShow`. */
  didShow?: () => void;
  /** Called before the modal disappears with an animation, but not on iOS. */
  willClose?: () => void;
  /** Called when the modal has been closed or swiped away. Set `visible` to false here. */
  onRequestClose?: () => void;
  children?: ReactNode;
}

interface HostModalProps extends ViewProps, Omit<OVModalViewProps, 'visible' | 'children'> {
  /** Different for each modal. */
  identifier: number;
}

const OVReactModalHostView = hostView<HostModalProps>('OVReactModalHostView');

let nextIdentifier = 0;

const alwaysClaim = () => true;

/**
 * Shows its children above the whole page, in a modal view of the host. To close it with an animation, use
 * `animateHide`: with `visible={false}` it disappears at once.
 */
export default class OVModalView extends Component<OVModalViewProps> {
  readonly _identifier = nextIdentifier++;

  render() {
    const {
      visible = false,
      animationType = 'fade',
      canSwipeBack = true,
      swipeMoveDirection = 'topToBottom',
      mask = true,
      inputAction = 0,
      zIndex = 0,
      animateHide,
      onShow,
      didShow,
      willClose,
      onRequestClose,
      children,
    } = this.props;
    if (visible !== true) {
      return null;
    }
    return (
      <OVReactModalHostView
        animationType={animationType}
        canSwipeBack={canSwipeBack}
        swipeMoveDirection={swipeMoveDirection}
        mask={mask}
        inputAction={inputAction}
        zIndex={zIndex}
        animateHide={animateHide}
        onShow={onShow}
        didShow={didShow}
        willClose={willClose}
        onRequestClose={onRequestClose}
        identifier={this._identifier}
        style={styles.modal}
        onStartShouldSetResponder={alwaysClaim}
      >
        <View style={styles.content} collapsable={false}>
          {children}
        </View>
      </OVReactModalHostView>
    );
  }
}

const styles = StyleSheet.create({
  modal: { position: 'absolute' },
  content: { position: 'absolute', left: 0, top: 0, right: 0, bottom: 0, flex: 1 },
});
