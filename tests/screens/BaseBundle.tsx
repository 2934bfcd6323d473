// Shows the globals that the base bundle has set, and a packaged picture.

import icon from 'assets/icon_play.png';
import { Image, Text, View } from 'react-native';
import { registry } from 'src/Common/ModuleRegistry';
import { registerScreen } from 'src/Common/screens';

registerScreen('TestBaseBundle', () => (
  <View>
    <Text>{`platform ${registry.platform?.version}`}</Text>
    <Image source={icon} accessibilityLabel="packaged" style={{ width: 24, height: 24 }} />
  </View>
));
