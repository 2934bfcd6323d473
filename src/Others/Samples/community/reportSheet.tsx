/*
 * Opens a `ReportActionModal` from a line of text. The sheet is mounted together with the text and
 * is opened through its ref, so `Report` keeps no state for it.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import ReportActionModal from 'src/Core/Components/AlbumReviewCard/ReportActionModal';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';

function Report({ darkMode }: { darkMode: boolean }) {
  // Holds null until the sheet is mounted, hence the optional call in `onPress`. The sheet gets a
  // target id that differs from the login id, so the review belongs to someone else.
  const sheet = useRef<BottomModalHandle>(null);
  return (
    <View style={{ paddingHorizontal: 18 }}>
      <CustomTouchable accessibilityRole="button" onPress={() => sheet.current?.show()}>
        <LKText
          style={{
            fontSize: 16,
            lineHeight: 24,
            color: themeColors(darkMode ? 'dark' : 'white', Colour.accent),
          }}
        >
          举报一条点评
        </LKText>
      </CustomTouchable>
      <ReportActionModal ref={sheet} targetVid={1053} loginVid={1001} review="r1" />
    </View>
  );
}

export const samples = [
  {
    title: 'Report sheets of a review',
    render: (darkMode: boolean) => <Report darkMode={darkMode} />,
  },
];
