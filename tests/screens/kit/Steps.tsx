import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { registerScreen } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';

const STEPS = 8;

/** Counts to 8 after a host event. Each effect starts the next render, and takes as long as on a slow phone. */
registerScreen('TestSteps', () => {
  const [step, setStep] = useState(0);
  useHostEvent('DidBecomeActive', () => setStep(1));
  useEffect(() => {
    if (step > 0 && step < STEPS) {
      const end = performance.now() + 30;
      while (performance.now() < end) {}
      setStep(step + 1);
    }
  }, [step]);
  return <Text testID="step">{step}</Text>;
});
