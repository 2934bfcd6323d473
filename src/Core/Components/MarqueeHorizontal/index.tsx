import { useMemo } from 'react';
import { Dimensions } from 'react-native';
import { MarqueeDirection, MarqueeType } from './course';
import type { LineProps } from './line';
import ScrollingLine from './ScrollingLine';
import SwiperLine from './SwiperLine';

export { MarqueeDirection, MarqueeType };

export interface MarqueeHorizontalProps extends Partial<Omit<LineProps, 'texts'>> {
  dataList?: readonly string[];
  type?: MarqueeType;
}

const noTexts: readonly string[] = [];

/**
 * A line of one or more short texts. By default a text that fits stands still, a longer one scrolls for ever at `speed`
 * (points per second). The swiper shows one text after another instead.
 */
export default function MarqueeHorizontal(props: MarqueeHorizontalProps) {
  const { dataList = noTexts, type = MarqueeType.Simple, width = Dimensions.get('window').width } = props;
  // Owners make the list anew with each draw; the texts go on as long as they read the same.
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
