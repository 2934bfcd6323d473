/*
 * Shows a pager with two pages and notes its scroll states and the page it selects. The first page
 * holds a strip that claims touches for itself, so a drag there should leave slider notes, while a
 * drag elsewhere can turn the page. The text above the pager goes back to the first page through
 * the ref.
 */
import { useRef } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import PagerView, { type PagerViewRef } from 'react-native-pager-view';
import { registerScreen } from 'src/Common/screens';
import { note } from './notes';

/**
 * Answers both the capture and the bubble phase, so the strip claims a touch as soon as it starts.
 */
const yes = () => true;

registerScreen('TestPager', () => {
  const pager = useRef<PagerViewRef>(null);
  return (
    <View style={{ flex: 1 }}>
      <TouchableOpacity onPress={() => pager.current?.setPage(0)}>
        <Text>回到第一页</Text>
      </TouchableOpacity>
      <PagerView
        ref={pager}
        style={{ flex: 1 }}
        onPageScrollStateChanged={({ nativeEvent }) => note(nativeEvent.pageScrollState)}
        onPageSelected={({ nativeEvent }) => note(`page ${nativeEvent.position}`)}
      >
        <View key="first">
          <Text>第一页</Text>
          <View
            testID="slider"
            onStartShouldSetResponder={yes}
            onStartShouldSetResponderCapture={yes}
            onResponderMove={() => note('slider')}
            style={{ height: 60, backgroundColor: '#e4ddd3' }}
          />
        </View>
        <View key="second">
          <Text>第二页</Text>
        </View>
      </PagerView>
    </View>
  );
});
