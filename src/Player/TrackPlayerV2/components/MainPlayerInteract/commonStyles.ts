/*
 * Styles shared by the like, comment and rating buttons, so that the three look alike. Each
 * container has `flex: 1`, which splits the row evenly whatever the width of its number.
 */
import { StyleSheet } from 'react-native';
import { FontWeightBold } from 'src/Core/Constant';
import { InteractColor, InteractIconSize } from './constants';

const commonStyles = StyleSheet.create({
  interactContainer: {
    flex: 1,
    height: InteractIconSize,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  interactIconContainer: {},
  interactIcon: { width: InteractIconSize, height: InteractIconSize, tintColor: InteractColor },
  interactText: {
    marginLeft: 4,
    fontSize: 15,
    lineHeight: 19,
    fontWeight: FontWeightBold,
    fontFamily: 'DIN-Medium',
    color: InteractColor,
  },
});

export default commonStyles;
