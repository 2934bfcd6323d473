import { StyleSheet } from 'react-native';
import { emit, hostViews, mountScreen } from 'tests/screenTest';
import { ComponentContainer } from '.';

test("the first row stays right below the host's bar when the phone is turned", async () => {
  await mountScreen(ComponentContainer);
  const spaceAbove = () => {
    const [list] = hostViews('RCTScrollView');
    return StyleSheet.flatten(list.props.contentContainerStyle).paddingTop;
  };
  expect(spaceAbove()).toBe(88);
  const turned = { width: 812, height: 375, statusBarHeight: 0, navigationBarHeight: 32 };
  await emit({ subevent: 'PageDimensionChanged', ...turned });
  expect(spaceAbove()).toBe(32);
});
