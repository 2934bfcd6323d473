/*
 * Registers one screen of texts that are cut, wrapped and measured. The line lengths of the
 * wrapped text and the content of the input both go to `note`, so a journey reads them from the
 * same record.
 */
import icon from 'assets/icon_play.png';
import { useState } from 'react';
import { Image, Text, TextInput, TouchableOpacity, View } from 'react-native';
import { registerScreen } from 'src/Common/screens';
import EmotionTextView from 'src/Core/Components/EmotionTextView';
import { note } from './notes';

registerScreen('TestText', () => {
  // The box around the title starts at 150 and a tap sets it to 300. Nothing sets it back, so a
  // journey has to look at the narrow title before it taps.
  const [isWide, setIsWide] = useState(false);
  return (
    <View style={{ paddingLeft: 40 }}>
      <View style={{ width: isWide ? 300 : 150 }}>
        <Text testID="title" ellipsizeMode="middle" numberOfLines={1} style={{ fontSize: 15 }}>
          包含《<Text style={{ fontWeight: 'bold' }}>第一回甄士隐梦幻识通灵</Text>》
        </Text>
      </View>
      <Text
        allowFontScaling={false}
        numberOfLines={3}
        onTextLayout={({ nativeEvent }) => note(nativeEvent.lines.map(({ text }) => text.length).join('+'))}
        style={{ fontSize: 20, width: 100 }}
      >
        一二
        <Image source={icon} style={{ width: 20, height: 20 }} />
        四五六七八九十一二三四五六七八九十
      </Text>
      <TouchableOpacity
        hitSlop={{ left: 20 }}
        onPress={() => setIsWide(true)}
        testID="wider"
        style={{ width: 60 }}
      >
        <Text>更宽</Text>
      </TouchableOpacity>
      <Text testID="line" numberOfLines={1} style={{ lineHeight: 20 }}>
        <EmotionTextView text={'第一行\n第二行'} />
      </Text>
      <TextInput ignoreMarkedTextChange onChangeText={note} placeholder="搜索" />
    </View>
  );
});
