// Reports which items of a list the viewer has seen:
//
//   <ScrollView onScroll={() => onThrottleScroll('albums')}>
//     <LogReportWrapper logScope="albums" logKey={id} logConfig={viewport} handleExposureReport={report}>
//
// - Wrap each item. All items of a list have the same `logScope`.
// - An item is also checked one second after its layout, and when its `logKey` changes. These checks always
//   call `handleExposureReport`, so it must ignore repeats.
// - `logConfig` is in window coordinates. With `useMeasureInWindow={false}` it is relative to the screen's
//   root view.

import { Component, createRef, type ReactNode } from 'react';
import { DeviceEventEmitter, type EmitterSubscription, View, type ViewProps } from 'react-native';
import { isSeen, type LogConfig, type Measurement } from './viewport';

export type { LogConfig } from './viewport';

export const kDefaultIntersectPercent = 0.9;
export const LogReportListenerEventType = 'LogReportListenerEventType';

const LAYOUT_RECHECK = 1000;
const MUTE_AFTER_KEY_CHANGE = 2000;
const SCROLL_THROTTLE = 150;

export interface LogReportWrapperProps<Data = unknown> extends Omit<ViewProps, 'onLayout' | 'collapsable'> {
  logScope?: string;
  /** Identifies the item. When it changes, visibility is checked at once. */
  logKey?: unknown;
  logData?: Data;
  logConfig?: LogConfig;
  handleExposureReport?: (logScope: string, logData: Data, visible: boolean) => void;
  useMeasureInWindow?: boolean;
}

interface RecheckEvent {
  logScope?: string;
  forceUpdate?: boolean;
}

function measureTarget(view: View, inWindow: boolean): Promise<Measurement> {
  return new Promise((resolve) => {
    const answer = (pageX: number, pageY: number, width: number, height: number) =>
      resolve({
        width: Math.floor(width),
        height: Math.floor(height),
        pageX: Math.floor(pageX),
        pageY: Math.floor(pageY),
      });
    if (inWindow) {
      view.measureInWindow(answer);
    } else {
      view.measure((_x, _y, width, height, pageX, pageY) => answer(pageX, pageY, width, height));
    }
  });
}

function emitEvent(logScope: string): void {
  DeviceEventEmitter.emit(LogReportListenerEventType, { logScope });
}

class LogReportWrapper<Data = unknown> extends Component<LogReportWrapperProps<Data>> {
  /** Makes all wrappers of the scope check their visibility and report changes. */
  static emitEvent = emitEvent;

  // Fields and not state, because they never change what is rendered.
  targetView = createRef<View>();
  lastVisibleValue = false;
  emitterSubscription?: EmitterSubscription;
  unmount = true;
  /** True after a new item has been checked: the layout event that follows needs no second check. */
  componentDidUpdateCalled = false;
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();

  componentDidMount(): void {
    this.unmount = false;
    this.emitterSubscription = DeviceEventEmitter.addListener(
      LogReportListenerEventType,
      this.handleEmitterEvent,
    );
  }

  componentDidUpdate(previous: LogReportWrapperProps<Data>): void {
    const { logKey } = this.props;
    if (previous.logKey === logKey) {
      return;
    }
    this.componentDidUpdateCalled = true;
    this.forceCheck();
    this.after(MUTE_AFTER_KEY_CHANGE, () => {
      // If the item has changed again, a later timer resets the field.
      if (logKey === this.props.logKey) {
        this.componentDidUpdateCalled = false;
      }
    });
  }

  componentWillUnmount(): void {
    this.unmount = true;
    this.emitterSubscription?.remove();
    this.timers.forEach(clearTimeout);
    this.timers.clear();
  }

  private after(delay: number, act: () => void): void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      act();
    }, delay);
    this.timers.add(timer);
  }

  forceCheck(): void {
    this.handleEmitterEvent({ logScope: this.props.logScope, forceUpdate: true });
  }

  handleLayout = (): void => {
    this.after(LAYOUT_RECHECK, () => {
      if (!this.componentDidUpdateCalled) {
        this.forceCheck();
      }
    });
  };

  handleEmitterEvent = ({ logScope, forceUpdate = false }: RecheckEvent): void => {
    const view = this.targetView.current;
    const { logKey, useMeasureInWindow = true } = this.props;
    if (!logScope || logScope !== this.props.logScope || !view) {
      return;
    }
    measureTarget(view, useMeasureInWindow).then((measurement) => {
      // The row may have been reused for another item, which is checked separately.
      if (!this.unmount && logKey === this.props.logKey) {
        this.checkInViewPort(measurement, forceUpdate);
      }
    });
  };

  checkInViewPort(measurement: Measurement, force: boolean): void {
    const { logScope, logData, logConfig, handleExposureReport } = this.props;
    const visible = isSeen(measurement, logConfig);
    if (force || visible !== this.lastVisibleValue) {
      this.lastVisibleValue = visible;
      handleExposureReport?.(logScope as string, logData as Data, visible);
    }
  }

  render(): ReactNode {
    const { logScope, logKey, logData, logConfig, handleExposureReport, useMeasureInWindow, ...viewProps } =
      this.props;
    return <View {...viewProps} ref={this.targetView} onLayout={this.handleLayout} collapsable={false} />;
  }
}

export default LogReportWrapper;

let throttled = false;
let pendingScope: string | undefined;

function endOfInterval(): void {
  throttled = false;
  if (pendingScope !== undefined) {
    const logScope = pendingScope;
    pendingScope = undefined;
    onThrottleScroll(logScope);
  }
}

/**
 * Call this in a list's `onScroll`. It checks the items of the scope at most every 150 ms. All lists share
 * this interval: of several calls within it, only the last one counts.
 */
export function onThrottleScroll(logScope: string): void {
  if (throttled) {
    pendingScope = logScope;
    return;
  }
  throttled = true;
  emitEvent(logScope);
  setTimeout(endOfInterval, SCROLL_THROTTLE);
}
