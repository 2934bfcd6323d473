// The props of the host's native views, by name. React Native reads this list once per view and passes on
// only these props. Callbacks in it are also registered as events of the same name.

export const hostViews = {
  LKCardShadowContainer: ['shadowData'],
  OVActivityIndicator: ['indicatorColor'],
  OVAlbumCover: ['albumInfo', 'coverData', 'darkMode', 'hasPlayImage'],
  OVAlbumCoverWithBlur: ['coverData', 'darkMode'],
  OVBlurHashImageView: ['data'],
  OVFreeTimeCircleView: [],
  OVListeningTimerCircleView: [],
  OVRCTAlbumDownloadView: ['playListId', 'playListType'],
  OVRCTRefreshControl: [
    'bringToFront',
    'forceWidthValue',
    'insetTop',
    'isWrapper',
    'onRefresh',
    'refreshing',
    'targetRefreshOffset',
    'topOffset',
  ],
  OVReactModalHostView: [
    'animateHide',
    'animationType',
    'canSwipeBack',
    'didShow',
    'identifier',
    'inputAction',
    'mask',
    'onRequestClose',
    'onShow',
    'swipeMoveDirection',
    'willClose',
    'zIndex',
  ],
  OVSoundView: ['viewData'],
  OVVisualEffectView: ['effectForegroundColor', 'effectStyle'],
};

/** Native views of libraries, with their props. */
export const libraryViews = {
  BVLinearGradient: [
    'angle',
    'angleCenter',
    'borderRadii',
    'colors',
    'endPoint',
    'locations',
    'startPoint',
    'useAngle',
  ],
  RNCMaskedView: ['androidRenderingMode'],
};
