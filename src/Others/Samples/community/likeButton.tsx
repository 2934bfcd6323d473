/*
 * Shows a `BounceLikeButtom` that starts at a count of 7 and leaves its looks to the sample. The
 * button calls `renderLikeComponent` with the like state and the count, and the callback draws
 * icon and number from these two arguments.
 */
import { StyleSheet, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BounceLikeButtom from 'src/Core/Components/BounceLikeButtom';

export const samples = [
  {
    title: 'Like button',
    render: (darkMode: boolean) => (
      <View style={styles.row}>
        <BounceLikeButtom
          likeCount={7}
          hitSlop={{ top: 10, bottom: 10, left: 10, right: 10 }}
          renderLikeComponent={(isLike, count) => {
            // One colour serves both the icon tint and the number, so they change together. The
            // image key contains the state (`sample_like_true` or `sample_like_false`), which
            // keeps the two icons apart. Both `require` calls need literal paths, because the
            // bundler resolves assets at build time.
            const color = themeColors(darkMode ? 'dark' : 'white', isLike ? Colour.accent : Colour.subtitle);
            return (
              <View style={styles.figure}>
                <LKImage
                  source={
                    isLike ? require('assets/icon_social_liked.png') : require('assets/icon_social_like.png')
                  }
                  imageKey={`sample_like_${isLike}`}
                  style={[styles.icon, { tintColor: color }]}
                />
                <LKText style={[styles.count, { color }]}>{count}</LKText>
              </View>
            );
          }}
        />
      </View>
    ),
  },
];

const styles = StyleSheet.create({
  row: { paddingHorizontal: 18, alignItems: 'flex-start' },
  figure: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 24, height: 24 },
  count: { marginLeft: 4, fontSize: 14, fontFamily: 'DIN-Medium' },
});
