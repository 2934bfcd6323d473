import { type ComponentProps, type ReactNode, use } from 'react';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext.js';
import OriginalView from 'react-native-web/dist/exports/View/index.js';

type Reach = number | { top?: number; left?: number; bottom?: number; right?: number };

export type ViewProps = ComponentProps<typeof OriginalView> & {
  /** What the screen says to the host about this view. */
  externalData?: object | null;
  /** How far outside its edges the view takes touches. */
  hitSlop?: Reach | null;
};

/** Text outside a text component stops a screen on a phone; the browser would quietly show it. */
function refuseText(children: ReactNode): void {
  if (typeof children === 'number' || (typeof children === 'string' && children !== '')) {
    throw new Error(`Text strings must be rendered within a <Text> component: "${children}"`);
  }
  if (Array.isArray(children)) {
    children.forEach(refuseText);
  }
}

/** Lies behind the view's content and reaches out past its edges, so a touch there is a touch of the view. */
function WiderTouchArea({ reach }: { reach: Reach }) {
  const {
    top = 0,
    left = 0,
    bottom = 0,
    right = 0,
  } = typeof reach === 'number' ? { top: reach, left: reach, bottom: reach, right: reach } : reach;
  const inset = `${-top}px ${-right}px ${-bottom}px ${-left}px`;
  return <div data-touch-area="" style={{ position: 'absolute', inset, zIndex: -1 }} />;
}

/** Among words a view stands on their line, whatever it holds. */
const onTheLine = { contain: 'layout' };

/**
 * Every view of the browser's bundles, also those inside the kit's lists, touchables and animated parts. The original
 * is called as a function, so there is no further layer in the tree.
 */
export default function View(props: ViewProps): ReactNode {
  const { children, externalData, hitSlop } = props;
  refuseText(children);
  const isInsideText = use(TextAncestorContext);
  if (externalData == null && hitSlop == null && !isInsideText) {
    return OriginalView(props);
  }
  const own: ViewProps = { ...props };
  if (isInsideText) {
    own.style = [onTheLine, props.style] as ViewProps['style'];
  }
  if (externalData != null) {
    own.dataSet = { ...props.dataSet, externalData: JSON.stringify(externalData) };
  }
  if (hitSlop != null) {
    own.children = (
      <>
        <WiderTouchArea reach={hitSlop} />
        {children}
      </>
    );
  }
  return OriginalView(own);
}
View.displayName = 'View';
