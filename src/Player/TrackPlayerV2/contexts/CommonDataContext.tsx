// The player page's measured height, for the components whose size depends on it.

import { createContext, type ReactNode, useContext, useMemo } from 'react';

interface CommonData {
  /** 0 until the page has been laid out. */
  windowHeight: number;
}

export const CommonDataContext = createContext<CommonData>({ windowHeight: 0 });

export function CommonDataProvider({
  windowHeight,
  children,
}: CommonData & { children?: ReactNode }): ReactNode {
  const data = useMemo(() => ({ windowHeight }), [windowHeight]);
  return <CommonDataContext value={data}>{children}</CommonDataContext>;
}

export function useWindowHeightWithProvider(): number {
  return useContext(CommonDataContext).windowHeight;
}
