import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import BounceButton, {
  type BounceButtonHandle,
  type BounceButtonProps,
} from 'src/Core/Animator/BounceButton';
import { logFailure } from 'src/Core/utils/async';

export interface BounceLikeButtomProps extends Omit<BounceButtonProps, 'ref' | 'children' | 'onPress'> {
  /** The like state from the host. When this or `likeCount` changes, it replaces the state on screen. */
  isLike?: boolean | number;
  likeCount?: number;
  renderLikeComponent: (isLike: boolean, likeCount: number) => ReactNode;
  /** Called when the viewer changes the like. The parent must send it to the host. */
  onChange?: (isLike: boolean) => void;
}

/**
 * A like button that shows the viewer's like immediately, without waiting for the host. Use the id of the
 * liked item as its `key`. Otherwise a recycled row would show the like on its next item.
 */
export default function BounceLikeButtom({
  isLike,
  likeCount,
  renderLikeComponent,
  onChange,
  accessibilityProps,
  ...rest
}: BounceLikeButtomProps) {
  const known = { isLike: Boolean(isLike), likeCount: likeCount ?? 0 };
  const [lastKnown, setLastKnown] = useState(known);
  const [shown, setShown] = useState(known);
  const bounce = useRef<BounceButtonHandle>(null);
  // The login checks of two quick taps may both resolve before the first tap has rendered.
  const latest = useRef({ shown, onChange });

  if (lastKnown.isLike !== known.isLike || lastKnown.likeCount !== known.likeCount) {
    setLastKnown(known);
    setShown(known);
  }
  useLayoutEffect(() => {
    latest.current = { shown, onChange };
  }, [shown, onChange]);

  const toggle = async () => {
    if (await BridgeManager.showGuestOrAccountLoginAlert()) {
      return;
    }
    const { shown: before, onChange: notify } = latest.current;
    const after = { isLike: !before.isLike, likeCount: before.likeCount + (before.isLike ? -1 : 1) };
    notify?.(after.isLike);
    bounce.current?.startAnimation();
    latest.current.shown = after;
    setShown(after);
  };

  return (
    <BounceButton
      {...rest}
      ref={bounce}
      accessibilityProps={{ ...accessibilityProps, accessibilityState: { selected: shown.isLike } }}
      onPress={() => logFailure(toggle(), '[BounceLikeButtom] like failed')}
    >
      {renderLikeComponent(shown.isLike, shown.likeCount)}
    </BounceButton>
  );
}
