/*
 * Shows rows of user avatars in several sizes: plain, certified and without a picture. All go
 * through one helper, which takes the sizes and some props for the whole row.
 */
import { StyleSheet, View } from 'react-native';
import UserAvatar, { type UserAvatarProps } from 'src/Common/components/UserAvatar/UserAvatar';
import { person } from '../community/people';

const people = [
  person(1017, '赵青禾'),
  person(1002, '陈砚秋'),
  person(1018, '三月的雨'),
  person(1030, '贺知微'),
];

/**
 * Repeats the four people when there are more sizes: the fifth has index 4, and 4 % 4 is 0, so it
 * shows the first again. The size is the key, so a row must not repeat one. The props come last,
 * which lets a null source replace the picture.
 */
const avatars = (darkMode: boolean, sizes: number[], props?: Partial<UserAvatarProps>) => (
  <View style={styles.row}>
    {sizes.map((size, index) => (
      <UserAvatar
        key={size}
        style={{ width: size, height: size }}
        source={{ uri: people[index % people.length].avatar }}
        imageKey={`sample_avatar_${index % people.length}`}
        darkMode={darkMode}
        {...props}
      />
    ))}
  </View>
);

export const samples = [
  { title: 'Avatars', render: (darkMode: boolean) => avatars(darkMode, [20, 32, 48, 64, 80]) },
  {
    title: 'Avatars of certified people',
    render: (darkMode: boolean) => avatars(darkMode, [36, 48, 64, 80], { isV: true }),
  },
  {
    title: 'People without a picture',
    render: (darkMode: boolean) => avatars(darkMode, [32, 64], { source: null }),
  },
];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 18, paddingHorizontal: 18 },
});
