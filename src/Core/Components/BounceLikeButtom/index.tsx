import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import BounceButton, {
  type BounceButtonHandle,
  type BounceButtonProps,
} from 'src/Core/Animator/BounceButton';
import { logFailure } from 'src/Core/utils/async';

export interface BounceLikeButtomProps extends Omit<BounceButtonProps, 'ref' | 'children' | 'onPress'> {
  /** The like state as the host has it. A change of either prop resets the shown state. */
  isLike?: boolean | number;
  likeCount?: number;
  renderLikeComponent: (isLike: boolean, likeCount: number) => ReactNode;
  /** The viewer has flipped the like; the owner sends it to the host. */
  onChange?: (isLike: boolean) => void;
}

/**
 * A like button that shows the viewer's like at once, without waiting for the host. Give it the liked item's id as its
 * `key`: otherwise the shown like passes on to the next item of a recycled row.
 */
export default function BounceLikeButtom({
  isLike,
  likeCount,
  renderLikeComponent,
  onChange,
  ...rest
}: BounceLikeButtomProps) {
  const known = { isLike: Boolean(isLike), likeCount: likeCount ?? 0 };
  const [followed, setFollowed] = useState(known);
  const [shown, setShown] = useState(known);
  const bounce = useRef<BounceButtonHandle>(null);
  // The login checks of two quick taps may both resolve before the first tap has rendered.
  const latest = useRef({ shown, onChange });

  if (followed.isLike !== known.isLike || followed.likeCount !== known.likeCount) {
    setFollowed(known);
    setShown(known);
  }
  useLayoutEffect(() => {
    latest.current = { shown, onChange };
  }, [shown, onChange]);

  const flip = async () => {
    if (await BridgeManager.showGuestOrAccountLoginAlert()) {
      return;
    }
    const { shown: before, onChange: tell } = latest.current;
    const after = { isLike: !before.isLike, likeCount: before.likeCount + (before.isLike ? -1 : 1) };
    tell?.(after.isLike);
    bounce.current?.startAnimation();
    latest.current.shown = after;
    setShown(after);
  };

  return (
    <BounceButton {...rest} ref={bounce} onPress={() => logFailure(flip(), '[BounceLikeButtom] like failed')}>
      {renderLikeComponent(shown.isLike, shown.likeCount)}
    </BounceButton>
  );
}
