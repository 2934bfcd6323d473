import { type CSSProperties, type ReactNode, useState } from 'react';
import type { AlbumCoverProps } from 'src/Common/components/AlbumCover/AlbumCover';
import { FormatCoverUrl } from 'src/Common/components/AlbumCover/coverUrl';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { fill } from './fill';
import { usePicture } from './pictures';
import { useTheme } from './theme';

/** Width in points from which a cover counts as large. Covers in grids are smaller. */
const LARGE_FROM = 190;
const FADE = 200;

export const smallShadow = '0 2px 8px rgba(52, 38, 24, 0.12)';
const largeShadow = '0 10px 28px rgba(52, 38, 24, 0.28)';

/** Addresses of pictures that have been shown, so the browser has them in its cache. */
const atHand = new Set<string>();

/** A picture that fades in after loading. A cached picture is shown at once. */
export function Picture({
  address,
  fade = FADE,
  style,
}: {
  address: string;
  fade?: number;
  style?: CSSProperties;
}) {
  const [shown, setShown] = useState<string>();
  const isShown = shown === address || atHand.has(address);
  const show = () => {
    atHand.add(address);
    setShown(address);
  };
  return (
    <img
      alt=""
      draggable={false}
      key={address}
      onLoad={isShown ? undefined : show}
      ref={(image) => {
        // A picture that could not be loaded is complete, too, but has no width.
        if (image?.complete && image.naturalWidth > 0 && !isShown) {
          show();
        }
      }}
      src={address}
      style={{
        ...fill,
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        opacity: isShown ? 1 : 0,
        transition: `opacity ${fade}ms ease-out`,
        ...style,
      }}
    />
  );
}

/**
 * An album cover in the style of a cloth-bound book. The light theme adds a shadow, the dark theme dims it
 * and adds a thin light edge.
 */
export function Cover({ children, coverData, darkMode }: AlbumCoverProps & { children?: ReactNode }) {
  const {
    cornerRadius,
    coverSize = 0,
    coverType = 'middle',
    coverUrl,
    fadeDuration,
    hideBorder,
    hideShadow,
  } = coverData;
  const address = usePicture(coverUrl && FormatCoverUrl(coverUrl, coverType));
  const theme = useTheme(darkMode);
  const isDark = theme === 'dark';
  const isLarge = coverSize >= LARGE_FROM;
  const boxShadow = hideShadow || (isDark && !isLarge) ? 'none' : isLarge ? largeShadow : smallShadow;
  return (
    <>
      <div style={{ ...fill, borderRadius: cornerRadius, boxShadow }} />
      <div data-cover={coverUrl} style={{ ...fill, borderRadius: cornerRadius, overflow: 'hidden' }}>
        {/* Slightly smaller than the picture. Otherwise it would be visible at the round corners. */}
        <div
          style={{
            ...fill,
            inset: 0.5,
            borderRadius: cornerRadius,
            background: themeColors(theme, Colour.imagePlaceholder),
          }}
        />
        {address && <Picture address={address} fade={fadeDuration} />}
        {isDark && (
          <div
            style={{
              ...fill,
              background: 'rgba(0, 0, 0, 0.1)',
              borderRadius: cornerRadius,
              boxShadow: hideBorder ? 'none' : 'inset 0 0 0 0.5px rgba(255, 255, 255, 0.1)',
            }}
          />
        )}
      </div>
      {children}
    </>
  );
}
