/*
 * Supplies the gallery's samples of MarqueeHorizontal, each a title with a render function that
 * receives the theme flag. Line fixes the timing and text style once, so the samples differ in
 * their texts and, for the last, in the type.
 */
import { View } from 'react-native';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import MarqueeHorizontal, { MarqueeType } from 'src/Core/Components/MarqueeHorizontal';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';

interface LineProps {
  texts: string[];
  darkMode: boolean;
  /**
   * The first two samples leave this out, so MarqueeHorizontal receives undefined for it.
   */
  type?: MarqueeType;
}

function Line({ texts, darkMode, type }: LineProps) {
  // The marquee gets this width less 36, the padding of 18 on both sides: on a screen 390 wide it
  // is 354.
  const { width } = useDimensionInfo();
  const color = themeColors(darkMode ? 'dark' : 'white', Colour.text);
  return (
    <View style={{ paddingHorizontal: 18 }}>
      <MarqueeHorizontal
        dataList={texts}
        width={width - 36}
        type={type}
        autoPlay
        delay={1000}
        speed={60}
        duration={1000}
        textStyle={{ fontSize: 20, lineHeight: 28, fontWeight: 'bold', color }}
      />
    </View>
  );
}

export const samples = [
  {
    title: 'Marquee, a title that fits',
    render: (darkMode: boolean) => <Line texts={['第三夜 井底的月亮']} darkMode={darkMode} />,
  },
  {
    title: 'Marquee, a long title',
    render: (darkMode: boolean) => (
      <Line
        texts={['第一百零二夜 从前有座山，山里有座庙，庙里住着一个不肯睡觉的小和尚和一只会说话的猫']}
        darkMode={darkMode}
      />
    ),
  },
  {
    title: 'Marquee, one text after another',
    render: (darkMode: boolean) => (
      <Line
        texts={['今晚八点，开麦', '新书上架', '猜你想听']}
        type={MarqueeType.Swiper}
        darkMode={darkMode}
      />
    ),
  },
];
