import { useLayoutEffect, useState } from 'react';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { shareStructure } from 'src/Core/utils/structuralSharing';

interface BannerStyle {
  bannerHeight: number;
  /** Space in points above the header card's avatar. */
  topPadding: number;
}

export function bannerStyleFor(width: number): BannerStyle {
  if (width < 375) {
    return { bannerHeight: 220, topPadding: 100 };
  }
  if (width <= 428) {
    return { bannerHeight: 280, topPadding: 112 };
  }
  if (width <= 744) {
    return { bannerHeight: 280, topPadding: 120 };
  }
  return width <= 1000 ? { bannerHeight: 300, topPadding: 160 } : { bannerHeight: 240, topPadding: 100 };
}

/** Returns the given values on the first render, and then those for the screen's width. */
export function useProfileBannerStyle(bannerHeight: number, topPadding: number): BannerStyle {
  const { width } = useDimensionInfo();
  const [style, setStyle] = useState({ bannerHeight, topPadding });
  useLayoutEffect(() => setStyle((previous) => shareStructure(previous, bannerStyleFor(width))), [width]);
  return style;
}
