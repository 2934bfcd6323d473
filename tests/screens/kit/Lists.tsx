/*
 * Shows a list of 60 places under a pull-to-refresh control and notes what happens to it in short
 * words. Scroll events, taps on rows and refreshes each leave their own note, so the order of the
 * notes tells how a gesture went. Place 2 holds a view that takes pans itself, which shows whether
 * the list or the view received a movement.
 */
import { useRef, useState } from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  PanResponder,
  Platform,
  Text,
  TouchableOpacity,
  View,
} from 'react-native';
import OVPullRefreshControl from 'src/Common/components/NativeView/OVPullRefreshControl';
import { registerScreen } from 'src/Common/screens';
import { note } from './notes';

type Scroll = NativeSyntheticEvent<NativeScrollEvent>;

const rows = Array.from({ length: 60 }, (_, index) => index);

/** A view in the list that handles pan gestures itself. */
function Handle() {
  // The ref keeps the responder of the first render, so a gesture is not cut off by a later one.
  const pan = useRef(
    PanResponder.create({
      // Claims the touch once it moves; a touch that stays still is not claimed here.
      onMoveShouldSetPanResponder: () => true,
      onPanResponderMove: () => note('handle'),
    }),
  ).current;
  return <View {...pan.panHandlers} testID="handle" style={{ height: 60, backgroundColor: '#e4ddd3' }} />;
}

registerScreen('TestList', () => {
  const [refreshing, setRefreshing] = useState(false);
  // Plays a whole refresh: the flag goes up at once and comes down after 50 ms, which tells the
  // control to close.
  const refresh = () => {
    note('refresh');
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 50);
  };
  // The wrapper and, on iOS, the control inside the list share these props, so both see the same
  // state.
  const control = { refreshing, onRefresh: refresh, targetRefreshOffset: 64, insetTop: 0 };
  return (
    <OVPullRefreshControl isWrapper style={{ flex: 1 }} {...control}>
      <FlatList
        data={rows}
        onMomentumScrollEnd={() => note('rest')}
        onScroll={({ nativeEvent }: Scroll) => note(nativeEvent.contentOffset.y < 0 ? 'gives' : 'scrolls')}
        onScrollBeginDrag={() => note('drag')}
        onScrollEndDrag={() => note('let go')}
        refreshControl={
          Platform.OS === 'ios' ? <OVPullRefreshControl isWrapper={false} {...control} /> : undefined
        }
        renderItem={({ item }) =>
          item === 2 ? (
            <Handle />
          ) : (
            <TouchableOpacity onPress={() => note(`row ${item}`)} style={{ height: 60 }}>
              <Text>第 {item} 行</Text>
            </TouchableOpacity>
          )
        }
      />
    </OVPullRefreshControl>
  );
});
