import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type HostProps, isSameScreen } from 'src/Common/hostProps';
import { NativeModelProvider, useNativeModel } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider, useRNAppId } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import type { TrackComments } from 'src/Player/common/TrackComments/components/CommentPanel';
import CommentListModal from './components/CommentListModal';

export const moduleName = ModuleName.lyricsCommentListModal;
export const bundleName = BundleName.lyricsCommentListModal;

/** Transparent layer over the host's lyrics page. It is empty until the host requests a track's comments. */
function LyricsCommentListModal() {
  const rnAppId = useRNAppId();
  const [requested, setRequested] = useState<Partial<TrackComments>>();
  const sheet = useRef<BottomModalHandle>(null);
  // The event contains the counts from when it was sent. A like or a new comment changes only the entity.
  const [liveExtra] = useNativeModel('trackInfoExtra', requested?.trackInfo?.trackId);

  useHostEvent('ShowCommentList', ({ rnAppId: addressee, albumInfo, trackInfo, trackInfoExtra }) => {
    if (!addressee || isSameScreen(addressee, rnAppId)) {
      setRequested({ albumInfo, trackInfo, trackInfoExtra });
    }
  });

  // In an effect, because the sheet is rendered only after the first request.
  useEffect(() => {
    if (requested) {
      sheet.current?.show();
    }
  }, [requested]);

  return (
    <View style={styles.layer}>
      {requested?.albumInfo && requested.trackInfo && (
        <CommentListModal
          ref={sheet}
          albumInfo={requested.albumInfo}
          trackInfo={requested.trackInfo}
          trackInfoExtra={liveExtra ?? requested.trackInfoExtra}
          targetReviewId=""
          targetCommentId=""
        />
      )}
    </View>
  );
}

export const ComponentContainer = registerScreen(moduleName, (props: HostProps) => (
  <NativePropsProvider nativeProps={props}>
    <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
      <LyricsCommentListModal />
    </NativeModelProvider>
  </NativePropsProvider>
));

const styles = StyleSheet.create({ layer: { alignItems: 'center' } });
