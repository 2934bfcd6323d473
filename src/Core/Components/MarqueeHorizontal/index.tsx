import { useMemo } from 'react';
import { Dimensions } from 'react-native';
import type { LineProps } from './line';
import { MarqueeDirection, MarqueeType } from './motion';
import ScrollingLine from './ScrollingLine';
import SwiperLine from './SwiperLine';

export { MarqueeDirection, MarqueeType };

export interface MarqueeHorizontalProps extends Partial<Omit<LineProps, 'texts'>> {
  dataList?: readonly string[];
  type?: MarqueeType;
}

const noTexts: readonly string[] = [];

/**
 * A line of one or more short texts. By default a text that fits does not move, and a longer one scrolls
 * endlessly at `speed` points per second. The type "Swiper" shows one text after another instead.
 */
export default function MarqueeHorizontal(props: MarqueeHorizontalProps) {
  const { dataList = noTexts, type = MarqueeType.Simple, width = Dimensions.get('window').width } = props;
  // Parents may pass a new array on each render. The animation continues as long as the texts are the same.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const texts = useMemo(() => dataList, [dataList.length, dataList.join('')]);
  const Line = type === MarqueeType.Swiper ? SwiperLine : ScrollingLine;
  return (
    <Line
      ref={props.ref}
      texts={texts}
      width={width}
      textStyle={props.textStyle}
      autoPlay={props.autoPlay ?? false}
      duration={props.duration ?? 10_000}
      speed={props.speed ?? 0}
      delay={props.delay ?? 0}
      iterations={props.iterations ?? -1}
      separator={props.separator ?? 20}
      direction={props.direction ?? MarqueeDirection.Left}
      isEndToEnd={props.isEndToEnd ?? true}
      useNativeDriver={props.useNativeDriver ?? true}
    />
  );
}
