// The browser versions of the host's native views, by the names under which the host registers them.

import { drawHostView } from '../kit/hostViews';
import { BlurhashImage, CoverWithBlur, VisualEffect } from './Blur';
import { Cover } from './Cover';
import { Download } from './Download';
import { FreeTimeCircle, ListeningTimerCircle } from './FreeTime';
import { Modal } from './Modal';
import { RefreshControl } from './RefreshControl';
import { Shadow } from './Shadow';
import { Sound } from './Sound';
import { ActivityIndicator } from './Spinner';

// Importing this module is enough to register the views, since these calls run as it loads.
drawHostView('LKCardShadowContainer', Shadow);
drawHostView('OVActivityIndicator', ActivityIndicator);
drawHostView('OVAlbumCover', Cover);
drawHostView('OVAlbumCoverWithBlur', CoverWithBlur);
drawHostView('OVBlurHashImageView', BlurhashImage);
// This and the next entry share one ring drawing, in different sizes.
drawHostView('OVFreeTimeCircleView', FreeTimeCircle);
drawHostView('OVListeningTimerCircleView', ListeningTimerCircle);
drawHostView('OVRCTAlbumDownloadView', Download);
// Serves both arrangements, inside a list and around it, depending on its isWrapper property.
drawHostView('OVRCTRefreshControl', RefreshControl);
drawHostView('OVReactModalHostView', Modal);
drawHostView('OVSoundView', Sound);
// Finds covers by the data attribute that the album cover view sets, so the two views must agree
// on it.
drawHostView('OVVisualEffectView', VisualEffect);
