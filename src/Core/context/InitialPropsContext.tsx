/*
 * Hands the props of the mounted screen to the components below the provider, without passing them
 * through each level.
 */
import { createContext, type ReactNode, useContext } from 'react';
import type { HostProps } from 'src/Common/hostProps';

/** All props with which the host mounted the screen: the shared ones and the screen's own. */
export type InitialProps = HostProps & { [field: string]: unknown };

/**
 * The default is undefined, so that the hook can tell a missing provider from a screen with empty
 * props.
 */
export const InitialPropsContext = createContext<InitialProps | undefined>(undefined);

export function InitialPropsProvider({
  initialProps,
  children,
}: {
  initialProps: InitialProps;
  children?: ReactNode;
}): ReactNode {
  return <InitialPropsContext value={initialProps}>{children}</InitialPropsContext>;
}

export function useInitialProps<Props extends InitialProps = InitialProps>(): Props {
  const initialProps = useContext(InitialPropsContext);
  if (!initialProps) {
    console.error('[InitialPropsContext] 请在最外层添加 InitialPropsProvider');
    throw new Error('InitialPropsProvider required');
  }
  // The caller's type is not checked at run time.
  return initialProps as Props;
}
