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

/** Darkens the cover, so that white text is readable on it. */
const OVER_COVER = 'blur(64px) saturate(1.7) brightness(0.74)';
const BEHIND_BAR = 'blur(20px) saturate(1.6)';
/**
 * Colour that the app's backdrops put between the cover and this view. It is blurred together with the cover.
 */
const VEIL = 'rgba(85, 85, 85, 0.5)';
/** Opacity of a colour that has no alpha value. */
const TINT = 0.5;

function tint(text: string | undefined): string | undefined {
  const colour = text ? parseColour(text) : undefined;
  return colour && writeColour({ ...colour, alpha: colour.alpha < 1 ? colour.alpha : TINT });
}

/** A light blur with a dark colour is used over covers; all others are used behind bars. */
function isOverCover({ effectForegroundColor = '', effectStyle }: OVVisualEffectViewProps): boolean {
  const { r = 255, g = 255, b = 255 } = parseColour(effectForegroundColor) ?? {};
  return effectStyle === 1 && r + g + b < 384;
}

/** Returns the address of the album cover that fills the area behind an element. */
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

/**
 * Distance in points by which a blurred picture extends past the view, because the blur fades at the edges.
 */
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
 * Over a cover this renders a blurred copy of the cover. With a `backdrop-filter` the browser would blur the
 * area again in every frame in which something moves above it, and the sharp cover would show at the edges.
 */
export function VisualEffect(props: OVVisualEffectViewProps & { children?: ReactNode }) {
  const backdrop = useRef<HTMLDivElement>(null);
  const [cover, setCover] = useState<string>();
  // After the paint, because measuring positions earlier would force a layout.
  useLayoutEffect(() => {
    const frame = requestAnimationFrame(() => {
      if (backdrop.current && isOverCover(props)) {
        setCover(coverBehind(backdrop.current));
      }
    });
    return () => cancelAnimationFrame(frame);
  });
  return (
    <>
      <div
        ref={backdrop}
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

/**
 * Width and height of the decoded picture. This is enough, because it is smooth and the browser scales it up.
 */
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
