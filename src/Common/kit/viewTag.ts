import { findNodeHandle } from 'react-native';

/** The native tag of a mounted view, or 0. Takes a ref's `current`. */
export function viewTag(view: Parameters<typeof findNodeHandle>[0] | undefined): number {
  return (view && findNodeHandle(view)) || 0;
}
