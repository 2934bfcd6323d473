/*
 * Lays out radio cards from a server answer in columns that fit the screen. The providers for
 * native models and player status wrap the request, so the cards and their hooks render inside
 * both contexts. FromServer renders nothing until the answer arrives; then each track list becomes
 * a RadioCard, which builds the card's props from it.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import EStyleSheet from 'src/Common/styleSheet';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import FMCard from 'src/Core/Components/FMCard';
import { type FMCardContent, useFMCardData } from 'src/Core/Components/FMCard/useFMCardData';
import { MultiColumnsSpacing } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsConstants';
import { calcColumnWidth } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { PlayerStatusProvider } from 'src/Core/context/PlayerStatusContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import FromServer from './FromServer';

/**
 * A component of its own because useFMCardData is a hook and may not be called in a loop whose
 * length varies. A radio without trackInfo renders no card and leaves no empty frame.
 */
function RadioCard({ content, width }: { content: FMCardContent; width: number }) {
  const radio = useFMCardData(content);
  return (
    radio.trackInfo && (
      <View style={[styles.card, { width }]} testID="radio">
        <FMCard {...radio} />
      </View>
    )
  );
}

/** All radios that the server returns, in columns. */
export default memo(function RadioCards() {
  // The same id goes to both providers, so native models and player status belong to one app
  // instance.
  const rnAppId = useRNAppId();
  // Both the side padding and the column width derive from this value, so a change of dimensions
  // lays out the cards again without a new request.
  const screen = useDimensionInfo();
  return (
    <NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>
      <PlayerStatusProvider rnAppId={rnAppId}>
        <FromServer<{ trackLists: FMCardContent[] }> path="/tracklist/recommend">
          {({ trackLists }) => (
            <View style={[styles.cards, { paddingHorizontal: calcPaddingHorizontal(screen.width) }]}>
              {trackLists.map((content) => (
                <RadioCard
                  key={content.trackList?.tracklistId}
                  content={content}
                  width={calcColumnWidth(screen)}
                />
              ))}
            </View>
          )}
        </FromServer>
      </PlayerStatusProvider>
    </NativeModelProvider>
  );
});

/**
 * Hidden overflow clips the card's content to the rounded corners.
 */
const styles = EStyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: MultiColumnsSpacing },
  card: { borderRadius: 10, overflow: 'hidden' },
});
