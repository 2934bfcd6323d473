// What a phone's host must say of its views. The kit asks for it once, by each view's name, and hands a view nothing that
// is not listed here: as `NativeProps`, the callbacks among them also as events registered under these very names.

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
