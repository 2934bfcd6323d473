import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { FormatCoverUrl } from 'src/Common/components/AlbumCover/coverUrl';
import type { OVBlurHashImageViewProps } from 'src/Common/components/BlurhashImageView/OVBlurHashImageView';
import type { OVAlbumCoverWithBlurProps } from 'src/Common/components/EffectView/OVAlbumCoverWithBlur';
import type { OVVisualEffectViewProps } from 'src/Common/components/EffectView/OVVisualEffectView';
import { parseColour, writeColour } from 'src/Common/utils/colour';
import { decodeBlurhash } from './blurhash';
import { Picture } from './Cover';
import { fill } from './fill';
import { usePicture } from './pictures';

/** Keeps white text readable over every cover. */
const OVER_COVER = 'blur(64px) saturate(1.7) brightness(0.74)';
const BEHIND_BAR = 'blur(20px) saturate(1.6)';
/** What our backdrops lay between the cover and the view, blurred with it. */
const VEIL = 'rgba(85, 85, 85, 0.5)';
/** A colour that comes without an alpha is a tint, not a lid. */
const TINT = 0.5;

function tint(text: string | undefined): string | undefined {
  const colour = text ? parseColour(text) : undefined;
  return colour && writeColour({ ...colour, alpha: colour.alpha < 1 ? colour.alpha : TINT });
}

/** The light blur under a dark colour lies over a cover; everything else lies behind a bar. */
function isOverCover({ effectForegroundColor = '', effectStyle }: OVVisualEffectViewProps): boolean {
  const { r = 255, g = 255, b = 255 } = parseColour(effectForegroundColor) ?? {};
  return effectStyle === 1 && r + g + b < 384;
}

/** The address of the album cover that fills the place behind an element. */
function coverBehind(element: Element): string | undefined {
  const { left, top, width } = element.getBoundingClientRect();
  const fills = (cover: Element) => {
    const box = cover.getBoundingClientRect();
    return box.left <= left && box.top <= top && box.width >= width / 2;
  };
  for (
    let around = element.parentElement, steps = 0;
    around && steps < 5;
    around = around.parentElement, steps++
  ) {
    const covers = [...around.querySelectorAll<HTMLElement>('[data-cover]')];
    const behind = covers.findLast(
      (cover) => cover.compareDocumentPosition(element) & Node.DOCUMENT_POSITION_FOLLOWING && fills(cover),
    );
    if (behind) {
      return behind.dataset.cover;
    }
  }
}

/** A blurred picture fades out towards its edges, which must therefore lie far outside the view. */
const BEYOND = 160;
const wide = `calc(100% + ${2 * BEYOND}px)`;
const blurred = { inset: -BEYOND, width: wide, height: wide, filter: OVER_COVER };

function BlurredCover({
  url,
  type = 'small',
}: {
  url: string | undefined;
  type?: 'small' | 'middle' | 'large';
}) {
  const address = usePicture(url && FormatCoverUrl(url, type));
  return address && <Picture address={address} style={blurred} />;
}

/**
 * Over a cover the view draws the blurred cover itself: the browser would blur what lies behind anew for every frame of
 * whatever moves above it, and let it shine through at the edges.
 */
export function VisualEffect(props: OVVisualEffectViewProps & { children?: ReactNode }) {
  const ground = useRef<HTMLDivElement>(null);
  const [cover, setCover] = useState<string>();
  // After the page has been painted: where things lie takes long to say before that.
  useLayoutEffect(() => {
    const frame = requestAnimationFrame(() => {
      if (ground.current && isOverCover(props)) {
        setCover(coverBehind(ground.current));
      }
    });
    return () => cancelAnimationFrame(frame);
  });
  return (
    <>
      <div
        ref={ground}
        style={{ ...fill, backdropFilter: cover ? undefined : BEHIND_BAR, overflow: 'hidden' }}
      >
        <BlurredCover url={cover} />
        {cover && <div style={{ ...fill, background: VEIL }} />}
        <div style={{ ...fill, background: tint(props.effectForegroundColor) }} />
      </div>
      {props.children}
    </>
  );
}

/** So few points are enough: the waves are wide, and the browser smooths between them. */
const SIDE = 32;

function Blurhash({ hash, opacity, punch }: { hash: string; opacity?: number; punch?: number }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    const points = decodeBlurhash(hash, SIDE, SIDE, punch);
    if (points) {
      canvas.current?.getContext('2d')?.putImageData(new ImageData(points, SIDE, SIDE), 0, 0);
    }
  }, [hash, punch]);
  return (
    <canvas
      height={SIDE}
      ref={canvas}
      style={{ ...fill, width: '100%', height: '100%', opacity }}
      width={SIDE}
    />
  );
}

export function BlurhashImage({ data }: OVBlurHashImageViewProps) {
  return data.blurhash ? <Blurhash hash={data.blurhash} punch={data.punch} /> : null;
}

export function CoverWithBlur({ coverData }: OVAlbumCoverWithBlurProps) {
  const { blurhash, blurhashAlpha, coverType, coverUrl, maskColor, punch } = coverData;
  return (
    <div style={{ ...fill, overflow: 'hidden' }}>
      {blurhash && <Blurhash hash={blurhash} opacity={blurhashAlpha} punch={punch} />}
      <BlurredCover type={coverType} url={coverUrl} />
      <div style={{ ...fill, background: tint(maskColor) }} />
    </div>
  );
}
