import { View } from 'react-native';

/** The default page of explore version 1, which offers nothing. */
export default function SearchDefaultList() {
  return <View />;
}
