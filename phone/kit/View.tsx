import { type ComponentProps, type ReactNode, use } from 'react';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext.js';
import OriginalView from 'react-native-web/dist/exports/View/index.js';

type Reach = number | { top?: number; left?: number; bottom?: number; right?: number };

export type ViewProps = ComponentProps<typeof OriginalView> & {
  /** Data about this view for the host. */
  externalData?: object | null;
  /** How far outside its edges the view reacts to touches, in points. */
  hitSlop?: Reach | null;
};

/**
 * On a phone, text outside a `Text` component crashes the screen. The browser would show it, so this throws.
 */
function refuseText(children: ReactNode): void {
  if (typeof children === 'number' || (typeof children === 'string' && children !== '')) {
    throw new Error(`Text strings must be rendered within a <Text> component: "${children}"`);
  }
  if (Array.isArray(children)) {
    children.forEach(refuseText);
  }
}

/** An invisible area behind the content that extends past the edges, so that touches there count. */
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

/** Keeps a view inside a text on the text's line, whatever the view contains. */
const onTheLine = { contain: 'layout' };

/**
 * The `View` of all browser bundles, also inside the kit's lists, touchables and animated components. The
 * original is called as a function, which saves one component per view.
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
