/*
 * Binds the topic page's action reports to the current user, topic and session, so that callers
 * pass only what differs. It also creates the exposure recheck for the page's scope.
 */
import { useCallback } from 'react';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { createExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { OvTopicScene } from 'src/Core/protos/reports';
import { OvTopicActionReport } from 'src/Core/protos/topic/OssReportTopicAction';
import { StoreTopicListScope } from '../constant';

export type TopicReport = (fields: Parameters<typeof OvTopicActionReport>[1]) => void;

/** Returns the function that reports an action on the topic page. */
export function useTopicReport(topicid: string, sessionId: string): TopicReport {
  const { vid, appVersion } = useNativeProps();
  return useCallback(
    (fields) => {
      const scene = OvTopicScene.ov_topic_scene_topic_page;
      // The caller's fields come last, so they can replace the scene, topic id or session id.
      OvTopicActionReport({ vid, appVersion }, { scene, topicid, sessionId, ...fields });
    },
    [vid, appVersion, topicid, sessionId],
  );
}

/** Call this in scroll handlers. */
export const recheckExposure = createExposureRecheck(StoreTopicListScope);
