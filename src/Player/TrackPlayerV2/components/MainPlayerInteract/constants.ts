import { TrackPlayerCommonButtonIconSize } from '../../constants';

export const InteractColor = 'rgba(255, 255, 255, 0.7)';
/** Colour while the viewer likes the track. */
export const InteractColorActive = 'rgba(255, 255, 255, 1)';
export const InteractIconSize = TrackPlayerCommonButtonIconSize;
export const InteractButtonHitSlop = { top: 10, bottom: 10 };
