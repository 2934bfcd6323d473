/*
 * Lists the same five people twice, once as people to follow and once as search results. `Rows`
 * puts them in one `FollowUserProvider` and spreads its own props over every row, so a sample
 * changes the whole list at once.
 */
import type { User } from 'src/Common/NativeModelManager/records';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { FollowUserProvider } from 'src/Core/ProfileLayout/hooks/useFollowUser';
import UserFriendListItem, { type UserFriendListItemProps } from 'src/Core/ProfileLayout/UserFriendListItem';
import { person } from './people';

/**
 * The rows differ in follow state, recommendation texts, badges and length of name. The `vid` is
 * the React key and must be unique. The last person has the id passed as `selfVid`, so the list
 * also has a row for the viewer.
 */
const people: User[] = [
  person(1015, '林溪'),
  { ...person(1018, '三月的雨'), isFollow: true, recommendText: '你们都在听《雾港来信》' },
  {
    ...person(1029, '蒋以宁'),
    isFollow: true,
    isFollowBy: true,
    recommendText: '《呼兰河传》听到第 12 集',
    recommendSubText: '来自 Mivo 好友',
    recommendSubScheme: 'orvia://followerList',
  },
  {
    ...person(1039, '住在码头边上每天都要听完一整本书才肯去睡觉的灯塔管理员'),
    supportAuthor: true,
    isDiehardFans: true,
    recommendText: '退休第三年，听完了两百一十本，还有一百多本排着队，每一本都要从第一集听起',
  },
  person(1001, '林小满'),
];

function Rows(props: Omit<UserFriendListItemProps, 'user'>) {
  return (
    <FollowUserProvider rnAppId={useRNAppId()}>
      {people.map((user) => (
        <UserFriendListItem key={user.vid} user={user} selfVid={1001} {...props} />
      ))}
    </FollowUserProvider>
  );
}

export const samples = [
  { title: 'People to follow', render: (darkMode: boolean) => <Rows darkMode={darkMode} /> },
  {
    title: 'People in search results, with small avatars',
    // The keyword occurs in two of the five names, the first and the last, so rows with and
    // without a match stand side by side.
    render: (darkMode: boolean) => (
      <Rows darkMode={darkMode} avatarType="small" searchKeyword="林" itemHeight={60} />
    ),
  },
];
