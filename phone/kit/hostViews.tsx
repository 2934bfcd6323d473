// Views that the host draws, asked for by the name it registered them under. Here a stand-in holds their place: it
// looks up the drawing at each draw, so drawings may come with a later bundle, and leaves its name on the page.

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

/** Says how a host view looks. It gets all properties, children included, and draws into a view with the given style. */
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

/** One component per name; asking twice for a name is a mistake that stops a phone, so it does here. */
export function requireNativeComponent(name: string) {
  if (required.has(name)) {
    throw new Error(`Tried to register two views with the same name ${name}`);
  }
  required.add(name);
  const component = (props: ViewProps) => <HostView {...props} hostName={name} />;
  component.displayName = name;
  return component;
}
