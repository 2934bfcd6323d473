import { StyleSheet } from 'react-native';
import { FontWeightBold } from 'src/Core/Constant';
import { UIStatHeight } from '../../constants';

export const UIAlbumHeaderStatTextColor = 'rgba(255, 255, 255, 0.7)';
export const UIAlbumHeaderStatTextHighlightColor = '#FF3C5A';

export default StyleSheet.create({
  // Wraps, because four long counts do not fit on one line of a small phone.
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 6 },
  item: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 6 },
  text: {
    fontSize: 12,
    lineHeight: UIStatHeight,
    fontWeight: FontWeightBold,
    color: UIAlbumHeaderStatTextColor,
  },
  highlight: { fontFamily: 'DIN-Medium', color: UIAlbumHeaderStatTextHighlightColor },
  arrow: { width: 6, height: 10, marginLeft: 2, tintColor: UIAlbumHeaderStatTextColor },
});
