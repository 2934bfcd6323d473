/*
 * Shows the record button of one album in three states: without a room, and with a room for the
 * author and for another user. The album's author is fixed in Buttons, so a sample chooses the
 * viewer through vid and the room through roomInfo.
 */
import { View } from 'react-native';
import RecordButtonView, { type RecordButtonViewProps } from 'src/Core/Components/RecordButtonView';
import { useRNAppId } from 'src/Core/context/NativePropsContext';

const OWNER = 1001;
const GUEST = 1002;

function Buttons(props: Pick<RecordButtonViewProps, 'vid' | 'roomInfo' | 'darkMode'>) {
  return (
    <View style={{ paddingHorizontal: 16 }}>
      <RecordButtonView
        rnAppId={useRNAppId()}
        moduleName="RNProfilePodcastList"
        albumInfo={{ albumId: 'a1', authorVid: OWNER }}
        {...props}
      />
    </View>
  );
}

/**
 * A function, so that each render computes the start afresh, one hour (3600 seconds) before now.
 * Date.now() gives milliseconds, hence the division by 1000.
 */
const room = () => ({ roomid: 'r1', members_num: 12, create_time: Date.now() / 1000 - 3600 });

export const samples = [
  {
    title: 'Record buttons',
    render: (darkMode: boolean) => <Buttons vid={OWNER} roomInfo={{}} darkMode={darkMode} />,
  },
  {
    title: 'Record button while recording, for the author',
    render: (darkMode: boolean) => <Buttons vid={OWNER} roomInfo={room()} darkMode={darkMode} />,
  },
  {
    title: 'Record button while recording, for a listener',
    render: (darkMode: boolean) => <Buttons vid={GUEST} roomInfo={room()} darkMode={darkMode} />,
  },
];
