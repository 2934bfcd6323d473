/*
 * Puts the review list into a blurred bottom sheet and gives it a fixed size. Both records are
 * required, so the caller must mount the sheet only once it has them.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import BottomModal, { type BottomModalHandle, ModalIndicatorHeight } from 'src/Core/Components/BottomModal';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import ReviewList from '../../MainPlayerBottomSheet/components/ReviewList';

interface AlbumRatingModalProps {
  ref?: Ref<BottomModalHandle>;
  albumInfo: AlbumInfo;
  albumInfoExtra: AlbumInfoExtra;
}

/** Sheet over the player with the album's rating and reviews. */
export default function AlbumRatingModal({ ref, albumInfo, albumInfoExtra }: AlbumRatingModalProps) {
  const darkMode = useTheme() === 'dark';
  const { width, height, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  // The list gets the screen's height less both system bars and the sheet's indicator.
  const size = { width, height: height - navigationBarHeight - statusBarHeight - ModalIndicatorHeight };
  return (
    <BottomModal ref={ref} backgroundType="blur" darkMode={darkMode}>
      <View style={[{ paddingTop: 5 }, size]}>
        <ReviewList key={albumInfo.albumId} albumInfo={albumInfo} albumInfoExtra={albumInfoExtra} />
      </View>
    </BottomModal>
  );
}
