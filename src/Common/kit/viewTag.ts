import { findNodeHandle } from 'react-native';

/** The number by which the host knows a mounted view, 0 when there is none. Takes what a reference holds. */
export function viewTag(view: Parameters<typeof findNodeHandle>[0] | undefined): number {
  return (view && findNodeHandle(view)) || 0;
}
