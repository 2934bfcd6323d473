import { useEffect, useState } from 'react';
import { Dimensions, type ScaledSize } from 'react-native';

function current(): { window: ScaledSize; screen: ScaledSize } {
  return { window: Dimensions.get('window'), screen: Dimensions.get('screen') };
}

/** The device's window and screen, as the kit reports them. */
export function useReactNativeDimensions(): { window: ScaledSize; screen: ScaledSize } {
  const [dimensions, setDimensions] = useState(current);
  useEffect(() => {
    const subscription = Dimensions.addEventListener('change', setDimensions);
    return () => subscription.remove();
  }, []);
  return dimensions;
}
