/*
 * Shows a ScrollableTabBar that is controlled by its parent: onChange stores the chosen index in
 * the state of Tabs, and the next render hands it back as targetIndex.
 */
import { useState } from 'react';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import ScrollableTabBar from 'src/Core/ScrollableTabBar';

const tabs = ['热播榜', '新书榜', '完本榜', '悬疑榜', '历史人文榜', '睡前榜', '童书榜', '口碑榜'];

function Tabs() {
  const { width } = useDimensionInfo();
  const [index, setIndex] = useState(0);
  return (
    <ScrollableTabBar
      tabs={tabs}
      width={width}
      initialIndex={index}
      targetIndex={index}
      onChange={setIndex}
    />
  );
}

export const samples = [{ title: 'Tabs as pills', render: () => <Tabs /> }];
