// The base bundle: everything it reaches exists once, for all bundles.

import 'react';
import 'react/jsx-runtime';
import 'react-native';
