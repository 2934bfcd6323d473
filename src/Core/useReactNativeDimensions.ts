import { useEffect, useState } from 'react';
import { Dimensions, type ScaledSize } from 'react-native';

function current(): { window: ScaledSize; screen: ScaledSize } {
  return { window: Dimensions.get('window'), screen: Dimensions.get('screen') };
}

/** Sizes of the device's window and screen, as reported by React Native. */
export function useReactNativeDimensions(): { window: ScaledSize; screen: ScaledSize } {
  const [dimensions, setDimensions] = useState(current);
  useEffect(() => {
    const subscription = Dimensions.addEventListener('change', setDimensions);
    return () => subscription.remove();
  }, []);
  return dimensions;
}
