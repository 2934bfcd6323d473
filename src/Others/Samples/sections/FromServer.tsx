import { type ReactNode, useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { logFailure } from 'src/Core/utils/async';

interface FromServerProps<Answer> {
  path: string;
  /** Must be the same object in each render. */
  params?: object;
  children: (answer: Answer) => ReactNode;
}

/** Renders a sample with data from the server, so that it looks as it does in the app. */
export default function FromServer<Answer>({ path, params, children }: FromServerProps<Answer>) {
  const [answer, setAnswer] = useState<Answer>();
  useEffect(
    () =>
      logFailure(BridgeManager.getCGI<Answer>(path, params).then(setAnswer), `nothing to sample: ${path}`),
    [path, params],
  );
  return answer && children(answer);
}
