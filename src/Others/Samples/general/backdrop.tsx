/*
 * Demonstrates two components that stand in for content which is not there yet. `Backdrops` draws
 * album backgrounds side by side from the albums that `FromStore` hands to its child function, and
 * `Covered` hides a text behind a placeholder. Each keeps one boolean that a tap flips, so both
 * states can be seen again and again.
 */
import { useState } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import AlbumBlurBackgroundView from 'src/Core/Components/AlbumBlurBackgroundView';
import PlaceholderView from 'src/Core/Components/Placeholder';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { MainColorProvider } from 'src/Core/contexts/MainColorContext';
import FromStore from '../sections/FromStore';

const HEIGHT = 220;

function Backdrops() {
  const { width } = useDimensionInfo();
  // Shared by all the columns, so one tap changes them together. Only the background loses its
  // album; the name and the colours of the provider still come from it.
  const [isKnown, setKnown] = useState(true);
  // A width of 375 gives columns of 125. The division is fixed at three, so with fewer albums the
  // rest of the row stays empty.
  const side = width / 3;
  // Every album gets its own `MainColorProvider`, because the colours differ from cover to cover;
  // `#999` is the default colour. The background is positioned absolutely in a box that clips it,
  // which lets the name lie on top.
  return (
    <FromStore>
      {({ albums }) => (
        <CustomTouchable activeOpacity={1} onPress={() => setKnown(!isKnown)}>
          <View style={{ flexDirection: 'row' }}>
            {albums.slice(0, 3).map(({ albumInfo }) => (
              <MainColorProvider
                key={albumInfo?.albumId}
                colors={albumInfo?.coverBoxInfo?.colors}
                defaultColor="#999"
              >
                <View style={{ width: side, height: HEIGHT, overflow: 'hidden' }}>
                  <AlbumBlurBackgroundView
                    style={{ position: 'absolute', left: 0, top: 0, width: side, height: HEIGHT }}
                    width={side}
                    height={HEIGHT}
                    albumInfo={isKnown ? albumInfo : undefined}
                  />
                  <LKText style={{ margin: 12, fontSize: 16, lineHeight: 24, color: 'white' }}>
                    {albumInfo?.name}
                  </LKText>
                </View>
              </MainColorProvider>
            ))}
          </View>
        </CustomTouchable>
      )}
    </FromStore>
  );
}

function Covered({ darkMode }: { darkMode: boolean }) {
  // Starts as false, so the placeholder is what one sees first. The touchable wraps the
  // placeholder from outside and takes the tap in either state.
  const [isReady, setReady] = useState(false);
  return (
    <CustomTouchable style={{ marginHorizontal: 18 }} activeOpacity={1} onPress={() => setReady(!isReady)}>
      <PlaceholderView
        isReady={isReady}
        color={darkMode ? 'rgb(44, 41, 38)' : 'rgb(233, 228, 223)'}
        style={{ height: 64, borderRadius: 12, justifyContent: 'center', alignItems: 'center' }}
      >
        <LKText style={{ fontSize: 16, color: '#C8563C' }}>好了</LKText>
      </PlaceholderView>
    </CustomTouchable>
  );
}

export const samples = [
  { title: 'Album background; a tap removes the album', render: () => <Backdrops /> },
  {
    title: 'Placeholder until the content is ready; a tap makes it ready',
    render: (darkMode: boolean) => <Covered darkMode={darkMode} />,
  },
];
