import { useMemo } from 'react';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { OssReport_Time_Interval } from 'src/Core/Constant';
import { throttle } from 'src/Core/utils/throttle';

/**
 * Returns a function for scroll handlers. It makes the exposure wrappers of the scope measure themselves
 * again, at most once per 100 ms.
 */
export const createExposureRecheck = (scope: string): (() => void) =>
  throttle(() => LogReportWrapper.emitEvent(scope), OssReport_Time_Interval);

/** `createExposureRecheck` as a hook. Each mounted list has its own throttle. */
export const useExposureRecheck = (scope: string) => useMemo(() => createExposureRecheck(scope), [scope]);
