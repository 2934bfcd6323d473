/*
 * Shows a link that opens the share panel. The panel is mounted along with the link and gets its
 * data and theme as props, but the request to open it travels as a device event, so the link holds
 * no ref to the panel.
 */
import { DeviceEventEmitter, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import SharePanel, { RNShowSharePanel } from 'src/Core/Components/SharePanel';
import { useRNAppId } from 'src/Core/context/NativePropsContext';

const page = {
  title: '山中夜话',
  abstract: '灯可以不关',
  webpageUrl: 'https://orvia.example/album/a1',
  thumbUrl: '',
};

function Panel({ darkMode }: { darkMode: boolean }) {
  // Sent as the payload of RNShowSharePanel, so that a listener can tell which app instance the
  // event is meant for.
  const rnAppId = useRNAppId();
  return (
    <View style={{ paddingHorizontal: 18 }}>
      <CustomTouchable
        accessibilityRole="button"
        onPress={() => DeviceEventEmitter.emit(RNShowSharePanel, rnAppId)}
      >
        <LKText
          style={{
            fontSize: 16,
            lineHeight: 24,
            color: themeColors(darkMode ? 'dark' : 'white', Colour.accent),
          }}
        >
          打开分享面板
        </LKText>
      </CustomTouchable>
      <SharePanel shareData={page} darkMode={darkMode} />
    </View>
  );
}

export const samples = [
  { title: 'Share panel', render: (darkMode: boolean) => <Panel darkMode={darkMode} /> },
];
