// Wraps the content of a page. While there is nothing to show, a spinner, a retry button or an empty text
// takes its place:
//
//   const Page = withEmptyViewWrapper(TrackList);
//
//   <Page
//     tracks={tracks}
//     emptyViewFetch={load}
//     emptyViewRetry={load}
//     emptyViewLoadingStatus={status}
//     emptyViewIsEmpty={tracks.length === 0}
//   />
//
// - Call `withEmptyViewWrapper` at module level. Inside a component, each render would load the page again.
// - `emptyViewFetch` runs at each mount of the wrapper. A screen that mounts the wrapper only while its list
//   is empty must guard against loading again after each empty answer.
// - `emptyViewRetry` must repeat all of the screen's first requests, also those for its header or lower parts.
// - The content unmounts, and loses its state, whenever the spinner or a text takes its place.
//
// `EmptyView` renders the spinner and the texts. To add an option, add a prop to `EmptyViewWrapperProps`.

import { type ComponentType, memo, type ReactNode, useLayoutEffect } from 'react';
import EmptyView, { type EmptyViewProps } from './EmptyView';

export type LoadingStatus = 'loading' | 'idle' | 'fail';

export interface EmptyViewWrapperProps {
  /** Starts the first load. Leave it out if the screen does that itself. */
  emptyViewFetch?: () => unknown;
  /** A `LoadingStatus`. Any other value counts as "idle". */
  emptyViewLoadingStatus?: string;
  emptyViewIsEmpty?: boolean;
  emptyViewRetry?: () => void;
  emptyViewFailTitle?: string;
  emptyViewEmptyTitle?: string;
  /** Replaces the retry button after a failure, and is shown below the empty text. */
  emptyViewButtonComponent?: ReactNode;
  emptyViewStyle?: EmptyViewProps['style'];
  emptyViewTitleStyle?: EmptyViewProps['titleStyle'];
}

export default function withEmptyViewWrapper<Props extends object>(Component: ComponentType<Props>) {
  function EmptyViewWrapper(props: Props & EmptyViewWrapperProps) {
    const { emptyViewFetch, emptyViewStyle: style, emptyViewButtonComponent: buttonComponent } = props;

    // biome-ignore lint/correctness/useExhaustiveDependencies: the screen starts all later loads.
    useLayoutEffect(() => {
      console.log('EmptyViewLoadData.');
      emptyViewFetch?.();
    }, []);

    if (props.emptyViewLoadingStatus === 'loading') {
      return <EmptyView style={style} config={{ loading: true }} />;
    }
    if (props.emptyViewLoadingStatus === 'fail') {
      const config = {
        title: props.emptyViewFailTitle,
        buttonComponent,
        buttonTitle: buttonComponent ? undefined : '加载失败 · 重试',
        buttonAction: props.emptyViewRetry,
      };
      return <EmptyView style={style} config={config} />;
    }
    if (props.emptyViewIsEmpty) {
      const config = { title: props.emptyViewEmptyTitle || '暂无内容', buttonComponent };
      return <EmptyView style={style} titleStyle={props.emptyViewTitleStyle} config={config} />;
    }
    return <Component {...props} />;
  }
  return memo(EmptyViewWrapper);
}
