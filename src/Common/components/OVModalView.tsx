import { Component, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVModalViewProps {
  visible?: boolean;
  animationType?: 'none' | 'slideUp' | 'fade';
  canSwipeBack?: boolean;
  swipeMoveDirection?: 'topToBottom' | 'leftToRight';
  mask?: boolean;
  inputAction?: number;
  zIndex?: number;
  /** Set this to true to close the modal with an animation. The host then calls `onRequestClose`. */
  animateHide?: boolean;
  onShow?: () => void;
  didShow?: () => void;
  willClose?: () => void;
  /** Called when the modal has been closed or swiped away. Set `visible` to false here. */
  onRequestClose?: () => void;
  children?: ReactNode;
}

interface HostModalProps extends ViewProps, Omit<OVModalViewProps, 'visible' | 'children'> {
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
