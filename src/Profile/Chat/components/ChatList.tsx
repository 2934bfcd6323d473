/*
 * Renders the given sessions as a virtualised list and, unless a wrapper contains it, passes its
 * scroll offset on to the host's bar.
 */
import { FlatList } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { ModuleName } from 'src/Core/Constant';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { WINDOW_SIZE } from '../../MessageWrapper/pageProps';
import type { IChatSession } from '../domain/model';
import ChatListItem from './ChatListItem';

interface Props {
  sessions: readonly IChatSession[];
  rnAppId: Id;
  insetTop: number;
  isInWrapper?: boolean;
}

/**
 * The key is the partner's id, so a row keeps its identity when a new message moves it up. Two
 * sessions with the same partner would clash.
 */
const keyOf = ({ user }: IChatSession) => String(user?.vid);

export default function ChatList({ sessions, rnAppId, insetTop, isInWrapper }: Props) {
  // As a screen of its own, the list scrolls below the host's bar, which then needs a background.
  const [externalData, moveHostBar] = useTopBarBackgroundEvent(rnAppId, ModuleName.chatList, 0);
  // Spread into the list only outside a wrapper. Inside one, `false` is spread, which adds no
  // props.
  const hostBar = {
    externalData,
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: ScrollEvent) => moveHostBar(nativeEvent.contentOffset.y),
  };
  return (
    <FlatList
      testID="chatList"
      data={sessions}
      keyExtractor={keyOf}
      renderItem={({ item }) => <ChatListItem session={item} rnAppId={rnAppId} />}
      contentContainerStyle={{ paddingTop: insetTop, paddingBottom: 24 }}
      windowSize={WINDOW_SIZE}
      {...(!isInWrapper && hostBar)}
    />
  );
}
