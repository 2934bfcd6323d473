import { StyleSheet } from 'react-native';
import { FontWeightBold } from 'src/Core/Constant';
import { ModuleColor, ModuleIconSize } from './constants';

const ABOVE_ICON = -2;

const commonStyles = StyleSheet.create({
  control: { alignItems: 'center', justifyContent: 'space-between' },
  icon: { width: ModuleIconSize, height: ModuleIconSize, tintColor: ModuleColor },
  label: { fontSize: 9, lineHeight: 12, fontWeight: FontWeightBold, color: ModuleColor },
  overIcon: { position: 'absolute', top: ABOVE_ICON, left: ModuleIconSize - 4 },
  besideIcon: { position: 'absolute', top: ABOVE_ICON, left: ModuleIconSize },
});

export default commonStyles;
