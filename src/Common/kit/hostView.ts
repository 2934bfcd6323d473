import { type HostComponent, requireNativeComponent, type ViewProps } from 'react-native';

const made = new Map<string, HostComponent<object>>();

/**
 * The component for a native view of the host. React Native allows one component per view name in a runtime, and
 * several bundles use the same views, so all get them here. Only the props listed in `tools/phones/hostViews.mjs` reach
 * the view.
 */
export function hostView<Props extends ViewProps = ViewProps>(name: string): HostComponent<Props> {
  let component = made.get(name);
  if (!component) {
    component = requireNativeComponent<object>(name);
    made.set(name, component);
  }
  return component as HostComponent<Props>;
}
