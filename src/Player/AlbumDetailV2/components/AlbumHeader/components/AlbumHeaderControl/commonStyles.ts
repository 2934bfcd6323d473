import { StyleSheet } from 'react-native';
import { FontWeightBold } from 'src/Core/Constant';
import {
  UIAlbumHeaderButtonBackgroundColor,
  UIAlbumHeaderButtonContentColor,
  UIAlbumHeaderButtonGap,
  UIAlbumHeaderButtonHeight,
  UIAlbumHeaderButtonIconRadius,
  UIAlbumHeaderButtonIconSize,
} from './constants';

export default StyleSheet.create({
  button: {
    height: UIAlbumHeaderButtonHeight,
    marginHorizontal: UIAlbumHeaderButtonGap / 2,
    borderRadius: UIAlbumHeaderButtonIconRadius,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: UIAlbumHeaderButtonBackgroundColor,
  },
  buttonIcon: {
    width: UIAlbumHeaderButtonIconSize,
    height: UIAlbumHeaderButtonIconSize,
    marginRight: 4,
    tintColor: UIAlbumHeaderButtonContentColor,
  },
  buttonText: {
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    color: UIAlbumHeaderButtonContentColor,
  },
});
