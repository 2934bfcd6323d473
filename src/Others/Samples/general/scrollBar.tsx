/*
 * Shows a list of a hundred rows with a custom scroll bar beside it, and keeps the two in step in
 * both directions. When the list scrolls, its offset goes into an Animated.Value that the wrapper
 * reads, and also through a ref to the wrapper's handle. When the wrapper asks for another offset,
 * a callback scrolls the list.
 */
import { useRef, useState } from 'react';
import { Animated, type ScrollView, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import CustomScrollBarWrapper, {
  type CustomScrollBarHandle,
  ScrollBarMarginLeft,
  ScrollBarTotalWidth,
} from 'src/Core/Components/CustomScrollBar/CustomScrollBarWrapper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';

/**
 * Sets both the box and the height given to the scroll bar wrapper, which have to agree. With 100
 * rows of 48 the content is about 4800 high, so 300 of it shows at a time.
 */
const HEIGHT = 300;
const rows = Array.from({ length: 100 }, (_, index) => `第 ${index + 1} 集`);

function LongList({ darkMode }: { darkMode: boolean }) {
  const { width } = useDimensionInfo();
  const bar = useRef<CustomScrollBarHandle>(null);
  // Lets updateCurOffsetY move the list. It jumps without animation, so that the list does not
  // trail behind the bar.
  const list = useRef<ScrollView>(null);
  // The state initializer makes one Animated.Value for the life of the component. The scroll event
  // and the wrapper must share this same object.
  const [offset] = useState(() => new Animated.Value(0));
  // Stays 0 until the list reports its size after layout.
  const [contentHeight, setContentHeight] = useState(0);
  return (
    <View style={{ height: HEIGHT }}>
      <CustomScrollBarWrapper
        ref={bar}
        darkMode={darkMode}
        canShowScrollBar
        contentSizeHeight={contentHeight}
        height={HEIGHT}
        insetTop={12}
        insetBottom={12}
        scrollOffsetY={offset}
        updateCurOffsetY={(y) => list.current?.scrollTo({ y, animated: false })}
      >
        <Animated.ScrollView
          ref={list}
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onContentSizeChange={(_, height) => setContentHeight(height)}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
            useNativeDriver: false,
            // Runs with the same event that sets offset, so the handle and the animated value
            // receive the same y.
            listener: ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) =>
              bar.current?.updatePrevContentOffsetY(nativeEvent.contentOffset.y),
          })}
          contentContainerStyle={{
            paddingLeft: calcPaddingHorizontal(width),
            paddingRight: ScrollBarTotalWidth + ScrollBarMarginLeft,
          }}
        >
          {rows.map((row) => (
            <LKText
              key={row}
              style={{
                fontSize: 16,
                lineHeight: 48,
                color: themeColors(darkMode ? 'dark' : 'white', Colour.title),
              }}
            >
              {row}
            </LKText>
          ))}
        </Animated.ScrollView>
      </CustomScrollBarWrapper>
    </View>
  );
}

export const samples = [
  { title: 'Long list with a scroll bar', render: (darkMode: boolean) => <LongList darkMode={darkMode} /> },
];
