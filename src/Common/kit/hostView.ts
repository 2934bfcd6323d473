import { type HostComponent, requireNativeComponent, type ViewProps } from 'react-native';

const made = new Map<string, HostComponent<object>>();

/**
 * A view that the host draws, by the name it registered it under. The kit refuses to make two components for one name
 * in a runtime, and several bundles use the same host view, so all take it from here. Of a view's properties those
 * arrive that the phone's host has described: they are listed in `tools/phones/hostViews.mjs`.
 */
export function hostView<Props extends ViewProps = ViewProps>(name: string): HostComponent<Props> {
  let component = made.get(name);
  if (!component) {
    component = requireNativeComponent<object>(name);
    made.set(name, component);
  }
  return component as HostComponent<Props>;
}
