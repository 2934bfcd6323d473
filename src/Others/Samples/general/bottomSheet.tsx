/*
 * Opens a `BottomModal` from a line of text and fills it with three rows that close it again.
 * `Sheet` is shared by all samples; they differ in the label and in the props for the modal.
 * Opening and closing both go through one ref, so there is no visibility state here.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BottomModal, { type BottomModalHandle, type BottomModalProps } from 'src/Core/Components/BottomModal';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';

/**
 * Each line is also the React key of its row, so the texts must differ.
 */
const lines = ['加入收听', '下载到本机', '举报这条评论'];

/**
 * `label` and `darkMode` are taken out by name, and the rest goes to the modal as it is. A new
 * modal option therefore needs no change in this component.
 */
function Sheet({ label, darkMode, ...props }: BottomModalProps & { label: string; darkMode: boolean }) {
  const sheet = useRef<BottomModalHandle>(null);
  // The bottom inset is added to the padding of the content, so that the last row stays clear of
  // it: an inset of 34 gives a padding of 50.
  const { width, modalInsetBottom } = useDimensionInfo();
  const paddingHorizontal = calcPaddingHorizontal(width);
  const theme = darkMode ? 'dark' : 'white';
  // Base style of both the rows and the label. The label puts the accent colour after it in a
  // style array, where the later entry wins.
  const text = { fontSize: 16, lineHeight: 24, color: themeColors(theme, Colour.title) };
  return (
    <View style={{ paddingHorizontal }}>
      <CustomTouchable accessibilityRole="button" onPress={() => sheet.current?.show()}>
        <LKText style={[text, { color: themeColors(theme, Colour.accent) }]}>{label}</LKText>
      </CustomTouchable>
      <BottomModal ref={sheet} darkMode={darkMode} {...props}>
        <View style={{ paddingHorizontal, paddingBottom: modalInsetBottom + 16 }}>
          {lines.map((line) => (
            <CustomTouchable
              key={line}
              style={{ paddingVertical: 14 }}
              accessibilityRole="button"
              onPress={() => sheet.current?.hide()}
            >
              <LKText style={text}>{line}</LKText>
            </CustomTouchable>
          ))}
        </View>
      </BottomModal>
    </View>
  );
}

export const samples = [
  {
    title: 'Bottom sheet',
    render: (darkMode: boolean) => <Sheet label="打开面板" darkMode={darkMode} />,
  },
  {
    title: 'Bottom sheet over a blur',
    render: (darkMode: boolean) => <Sheet label="打开模糊面板" darkMode={darkMode} backgroundType="blur" />,
  },
  {
    title: 'Bottom sheet with a coloured strip',
    render: (darkMode: boolean) => (
      <Sheet label="打开彩色面板" darkMode={darkMode} indicatorBackgroundColor="#70252C" />
    ),
  },
];
