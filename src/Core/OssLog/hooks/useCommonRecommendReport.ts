import { useCallback } from 'react';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { type CommonRecommendFields, OvCommRecommendOssLog } from '../OvCommRecommendOssLog';

/** `OvCommRecommendOssLog` with the viewer's id and the app version from the screen's props. */
export function useCommonRecommendReport(): {
  reportCommonRecommend: (fields: CommonRecommendFields) => void;
} {
  const { vid, appVersion } = useNativeProps();
  const reportCommonRecommend = useCallback(
    (fields: CommonRecommendFields) => OvCommRecommendOssLog({ vid, appVersion }, fields),
    [vid, appVersion],
  );
  return { reportCommonRecommend };
}
