/*
 * Shows the recommended albums of the listen list with album data fetched when the sample mounts.
 * The answers become `picks`, which start empty and fill in one step. Receiving an album changes
 * nothing but this local state, which marks that pick with `isSub`.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import CommApi from 'src/Core/Network/CommApi';
import ListenListRecommend, {
  type ListenListRecommendProps,
} from 'src/Subscription/ListenList/components/ListenListRecommend';

type Picks = NonNullable<ListenListRecommendProps['recommendData']['flipcard']>;

const albumIds = ['a102', 'a174', 'a33', 'a20', 'a7', 'a213'];

/** `recvType` 1: the viewer can receive the albums for free. Otherwise they can subscribe to them. */
function SamplePicks({ recvType }: { recvType: number }) {
  const [picks, setPicks] = useState<Picks>([]);
  useEffect(() => {
    // `Promise.all` keeps the order of `albumIds`, but one failed album rejects the whole batch,
    // and then the list stays empty. The listen count is copied to the field name that `Picks`
    // uses.
    const show = Promise.all(albumIds.map((albumId) => CommApi.syncAlbumInfo({ albumId }))).then((albums) =>
      setPicks(
        albums.map(({ albumInfo, albumInfoExtra }) => ({
          albumInfo,
          albumInfoExtra: { ...albumInfoExtra, totalListenCount: albumInfoExtra?.totalListenCnt },
        })),
      ),
    );
    show.catch((error) => console.log('[Samples] no picks', error));
  }, []);
  // `didReceiveAlbum` finds the pick by identity, so it has to get back the same object that was
  // passed in `flipcard`; a copy would match nothing.
  return (
    <View style={{ height: 420 }}>
      <ListenListRecommend
        recommendData={{ flipcard: picks, recvType, recvSrc: 'samples' }}
        rnAppId={useRNAppId()}
        insetTop={0}
        insetBottom={0}
        contentInsetTop={0}
        contentInsetBottom={0}
        exposed
        didReceiveAlbum={(received) =>
          setPicks((previous) =>
            previous.map((pick) =>
              pick === received ? { ...pick, albumInfoExtra: { ...pick.albumInfoExtra, isSub: true } } : pick,
            ),
          )
        }
        syncRecommendData={() => {}}
      />
    </View>
  );
}

export const samples = [
  { title: 'Recommended albums to receive for free', render: () => <SamplePicks recvType={1} /> },
  { title: 'Recommended albums to subscribe to', render: () => <SamplePicks recvType={2} /> },
];
