// Card with the viewer's own podcasts. The host embeds it in its own pages.

import { View } from 'react-native';
import { type HostProps, readFlag, readId } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { useBusEvent } from 'src/Core/hooks/useAppEvent';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import ProfileApi from '../api/api';
import DebugLabel from '../components/DebugLabel';
import { useLiveRooms } from '../hooks/useLiveRooms';
import { usePodcastList } from '../hooks/usePodcastList';
import MultiCard from './components/profilePodcastMultiCard';
import SingleCard from './components/profilePodcastSingleCard';

export const moduleName = ModuleName.profilePodcastList;
export const bundleName = BundleName.userProfile;

/**
 * Chooses between two cards by the number of podcasts and feeds both from one summary.
 * `usePodcastList` supplies the summary, and `useLiveRooms` the room data for the single card's
 * record button.
 */
function ProfilePodcastList(props: HostProps) {
  const vid = readId(props.vid);
  const rnAppId = readId(props.rnAppId);
  const { darkMode, dimensionInfo } = useNativeChangedEvent(props);
  const { roomInfoMap, syncRooms, clearRooms } = useLiveRooms();
  useMountEvent(rnAppId, moduleName);
  const { record: summary, refresh } = usePodcastList({
    rnAppId,
    read: async (show) => show(await ProfileApi.getPodcastListInfo(vid)),
    fetch(shown) {
      // The request is started but not awaited, so the rooms of the podcasts already on the screen
      // load in parallel with it. Awaiting it here would delay them by a full round trip.
      const answer = ProfileApi.fetchMineInfo();
      syncRooms(withoutNulls(shown.albumListInfo));
      return answer;
    },
    // Stores the answer under `vid`, the id that `read` uses, and then asks for the missing rooms.
    // If a1 and a2 were shown and the answer has a1, a2 and a3, rooms are requested for a3 alone.
    onAnswer(answer, before) {
      ProfileApi.savePodcastListInfo(vid, answer);
      // The rooms of the podcasts that were shown before have already been requested.
      const requested = withoutNulls(before.albumListInfo).map(({ albumInfo }) => albumInfo?.albumId);
      syncRooms(
        withoutNulls(answer.albumListInfo).filter(({ albumInfo }) => !requested.includes(albumInfo?.albumId)),
      );
    },
  });
  // The wrapper keeps the event's payload from reaching `refresh` as an argument.
  useBusEvent('updateAlbumInfoAfterSync', () => refresh());
  // Leaving a room drops the collected room data, so the single card falls back to an empty
  // `roomInfo`.
  useHostEvent('NativeModelUpdate', ({ type, action }) => {
    if (type === 'room' && action === 'exit') {
      clearRooms();
    }
  });

  // Counted without nulls, so one real entry beside a null selects the single card. With no
  // podcast, neither card is drawn and the view stays empty, as it does for a single entry without
  // `albumInfo`.
  const podcasts = withoutNulls(summary.albumListInfo);
  const album = podcasts[0]?.albumInfo;
  const shared = { vid, darkMode, newSum: summary.albumListNewSum ?? 0 };
  return (
    <View>
      {podcasts.length > 1 && <MultiCard {...shared} podcasts={podcasts} width={dimensionInfo.width} />}
      {podcasts.length === 1 && album && (
        <SingleCard
          {...shared}
          podcast={podcasts[0]}
          roomInfo={roomInfoMap[album.albumId ?? ''] ?? {}}
          rnAppId={rnAppId}
          window={dimensionInfo}
        />
      )}
      {readFlag(props.rnDebug) && <DebugLabel text={moduleName} place={{ right: 20 }} />}
    </View>
  );
}

export const ComponentContainer = registerScreen(moduleName, ProfilePodcastList);
