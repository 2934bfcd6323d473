import { type ReactNode, useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { logFailure } from 'src/Core/utils/async';

interface FromServerProps<Answer> {
  path: string;
  /** Keep it the same object. */
  params?: object;
  children: (answer: Answer) => ReactNode;
}

/** Draws a sample from an answer of the server, so that it looks as it will on a page. */
export default function FromServer<Answer>({ path, params, children }: FromServerProps<Answer>) {
  const [answer, setAnswer] = useState<Answer>();
  useEffect(
    () =>
      logFailure(BridgeManager.getCGI<Answer>(path, params).then(setAnswer), `nothing to sample: ${path}`),
    [path, params],
  );
  return answer && children(answer);
}
