import { View } from 'react-native';

/** The page before a search with explore version 1. It is empty. */
export default function SearchDefaultList() {
  return <View />;
}
