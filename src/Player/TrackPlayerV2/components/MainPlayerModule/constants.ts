import { TrackPlayerCommonButtonIconSize } from '../../constants';

export const ModuleIconSize = TrackPlayerCommonButtonIconSize;
export const ModuleColor = 'rgba(255, 255, 255, 0.6)';
export const ModuleHitSlop = { top: 20, left: 20, bottom: 20, right: 20 };
