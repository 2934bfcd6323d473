import type { TextStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';

/** Label over a screen, shown while the host's debug switch is on. */
export default function DebugLabel({ text, place }: { text: string; place: TextStyle }) {
  return (
    <LKText style={[{ position: 'absolute', fontSize: 12, color: 'rgb(134, 134, 134)' }, place]}>
      {text}
    </LKText>
  );
}
