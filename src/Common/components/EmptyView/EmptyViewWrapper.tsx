// A screen, or what stands in its place until it has something to show.
//
//   const AlbumList = withEmptyViewWrapper(View);
//
// - Wrap at module level: a component wrapped while drawing is another one each time, and loads each time.
// - `emptyViewFetch` runs whenever the wrapper mounts. A screen that mounts it again, because an empty answer brings it
//   back for one, must see to it that this loads once.
// - What is wrapped exists only while there is content; its state goes when another view takes its place.

import { type ComponentType, memo, type ReactNode, useLayoutEffect } from 'react';
import EmptyView, { type EmptyViewProps } from './EmptyView';

export type LoadingStatus = 'loading' | 'idle' | 'fail';

export interface EmptyViewWrapperProps {
  /** The screen's first load, unless the screen starts that itself. */
  emptyViewFetch?: () => unknown;
  /** "loading", "fail", or "idle", which any other value counts as. */
  emptyViewLoadingStatus?: string;
  emptyViewIsEmpty?: boolean;
  emptyViewRetry?: () => void;
  emptyViewFailTitle?: string;
  emptyViewEmptyTitle?: string;
  /** Takes the place of the retry button, and stands under the title of the empty state. */
  emptyViewButtonComponent?: ReactNode;
  emptyViewStyle?: EmptyViewProps['style'];
  emptyViewTitleStyle?: EmptyViewProps['titleStyle'];
}

export default function withEmptyViewWrapper<Props extends object>(Component: ComponentType<Props>) {
  function EmptyViewWrapper(props: Props & EmptyViewWrapperProps) {
    const { emptyViewFetch, emptyViewStyle: style, emptyViewButtonComponent: buttonComponent } = props;

    // biome-ignore lint/correctness/useExhaustiveDependencies: later loads are the screen's own.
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
