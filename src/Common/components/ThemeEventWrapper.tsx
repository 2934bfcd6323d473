import { type ComponentType, createRef, PureComponent, type ReactNode } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { HostEvent } from 'src/Common/hostEvents';
import {
  buildStyles,
  type HostProps,
  isSameScreen,
  readFlag,
  readLength,
  restoreStyles,
  type ScreenDimensions,
} from 'src/Common/hostProps';
import EStyleSheet from 'src/Common/styleSheet';
import { type NativeEventReceiver, withNativeEventWrapper } from './NativeEventWrapper';

/** The props that the wrapper keeps up to date. They override the host's initial props. */
export interface ThemeEventProps extends Omit<ScreenDimensions, 'modalInsetBottom' | 'safeAreaInsets'> {
  darkMode: boolean;
}

/** The type of the wrapped screen: its props are the host's initial props instead of `ThemeEventProps`. */
type HostMounted<Props> = ComponentType<Omit<Props, keyof ThemeEventProps> & HostProps>;

const followedSizes = [
  'width',
  'height',
  'insetTop',
  'insetBottom',
  'presentMode',
  'presentStyle',
  'statusBarHeight',
  'navigationBarHeight',
] as const;

/**
 * Passes the current theme and size to a screen, and updates them after host events. If the screen is a class,
 * its `onNativeEvent` receives these events too, except for size changes of other screens.
 */
export function withThemeEventWrapper<Props extends object>(
  Screen: ComponentType<Props>,
): HostMounted<Props> {
  class ThemeEventWrapper extends PureComponent<HostProps, ThemeEventProps> {
    childrenRef = createRef<NativeEventReceiver>();
    mounted = false;
    // Fields, because two events may arrive before the state has been updated.
    darkMode = readFlag(this.props.darkMode);
    size: Pick<ThemeEventProps, 'width' | 'height'>;
    hasThemeEvent = false;

    constructor(props: HostProps) {
      super(props);
      const { container } = EStyleSheet;
      container.width = readLength(props.width) ?? container.width;
      container.height = readLength(props.height) ?? container.height;
      this.size = { width: container.width, height: container.height };
      buildStyles(this.size.width, this.size.height, this.darkMode);
      const statusBarHeight = readLength(props.statusBarHeight) ?? 0;
      const navigationBarHeight = readLength(props.navigationBarHeight) ?? 0;
      this.state = {
        darkMode: this.darkMode,
        ...this.size,
        insetTop: statusBarHeight + navigationBarHeight,
        insetBottom: 0,
        presentMode: false,
        presentStyle: false,
        statusBarHeight,
        navigationBarHeight,
      };
    }

    componentDidMount(): void {
      this.mounted = true;
      BridgeManager.getAppInfo().then(
        (info) => {
          // A theme event that has arrived meanwhile is newer than this answer.
          if (this.mounted && !this.hasThemeEvent) {
            this.updateTheme(info?.darkMode);
          }
        },
        (error) => console.log('ThemeEventWrapper getAppInfo error', error),
      );
    }

    componentWillUnmount(): void {
      this.mounted = false;
    }

    updateTheme(darkMode?: boolean): void {
      if (darkMode != null && readFlag(darkMode) !== this.darkMode) {
        this.darkMode = readFlag(darkMode);
        const { width, height } = EStyleSheet.container;
        buildStyles(width, height, this.darkMode);
        this.setState({ darkMode });
      }
    }

    updateSizes(event: Partial<ScreenDimensions>): void {
      const sizes: Partial<ScreenDimensions> = {};
      for (const size of followedSizes) {
        if (event[size] !== undefined) {
          Object.assign(sizes, { [size]: event[size] });
        }
      }
      const { width = this.size.width, height = this.size.height } = sizes;
      this.size = { width, height };
      buildStyles(width, height, this.darkMode);
      this.setState(sizes as ThemeEventProps);
    }

    onNativeEvent = (event: HostEvent): void => {
      if (event.subevent === 'ThemeChanged') {
        this.hasThemeEvent = true;
        this.updateTheme(event.darkMode);
      } else if (event.subevent === 'PageDimensionChanged') {
        if (!isSameScreen(event.rnAppId, this.props.rnAppId)) {
          return;
        }
        this.updateSizes(event);
      } else if (event.subevent === 'ExposedPage') {
        if (event.isExposed && isSameScreen(event.rnAppId, this.props.rnAppId)) {
          restoreStyles(this.size.width, this.size.height, this.darkMode);
        }
      }
      this.childrenRef.current?.onNativeEvent?.(event);
    };

    render(): ReactNode {
      return <Screen {...(this.props as Props)} {...this.state} ref={this.childrenRef} />;
    }
  }
  return withNativeEventWrapper(ThemeEventWrapper) as unknown as HostMounted<Props>;
}
