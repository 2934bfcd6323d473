import { View, type ViewProps } from 'react-native';

/** The container of the membership panel on the "me" tab. */
export default function OVMineVIPView(props: ViewProps) {
  return <View {...props} />;
}
