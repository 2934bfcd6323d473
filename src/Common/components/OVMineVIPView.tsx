import { View, type ViewProps } from 'react-native';

/** The frame of the membership panel on the viewer's own page. */
export default function OVMineVIPView(props: ViewProps) {
  return <View {...props} />;
}
