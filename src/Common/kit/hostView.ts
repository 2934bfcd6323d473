import { type HostComponent, requireNativeComponent, type ViewProps } from 'react-native';

const components = new Map<string, HostComponent<object>>();

/**
 * Returns the component for a native view of the host. React Native allows only one component for each name,
 * so all bundles must get it here. The view receives only the props that `tools/phones/hostViews.mjs` lists.
 */
export function hostView<Props extends ViewProps = ViewProps>(name: string): HostComponent<Props> {
  let component = components.get(name);
  if (!component) {
    component = requireNativeComponent<object>(name);
    components.set(name, component);
  }
  return component as HostComponent<Props>;
}
