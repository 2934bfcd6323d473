import { findNodeHandle } from 'react-native';

/** Returns the native tag of a mounted view, or 0 if there is none. Pass a ref's `current`. */
export function viewTag(view: Parameters<typeof findNodeHandle>[0] | undefined): number {
  return (view && findNodeHandle(view)) || 0;
}
