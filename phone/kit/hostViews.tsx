// Native views of the host, by the name under which it registers them. A placeholder looks up the browser
// version at each render, so that it can be loaded later. The view's name is kept as an attribute of its
// element.

import { type ComponentType, type ReactNode, useSyncExternalStore } from 'react';
import View, { type ViewProps } from './View';

// biome-ignore lint/suspicious/noExplicitAny: each host view has properties of its own.
type Drawing = ComponentType<any>;

const drawings = new Map<string, Drawing>();
const listeners = new Set<() => void>();

function onDrawing(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Registers the browser version of a native view. It gets all props, children included, and renders into a
 * view that already has the given style.
 */
export function drawHostView(name: string, drawing: Drawing): void {
  drawings.set(name, drawing);
  for (const listener of [...listeners]) {
    listener();
  }
}

function HostView({ hostName, ...props }: ViewProps & { hostName: string; children?: ReactNode }) {
  const Drawing = useSyncExternalStore(onDrawing, () => drawings.get(hostName));
  return (
    <View {...props} dataSet={{ ...props.dataSet, hostView: hostName }}>
      {Drawing ? <Drawing {...props} /> : props.children}
    </View>
  );
}

const required = new Set<string>();

/** Returns the component for a native view. As on a phone, requesting the same name twice throws. */
export function requireNativeComponent(name: string) {
  if (required.has(name)) {
    throw new Error(`Tried to register two views with the same name ${name}`);
  }
  required.add(name);
  const component = (props: ViewProps) => <HostView {...props} hostName={name} />;
  component.displayName = name;
  return component;
}
