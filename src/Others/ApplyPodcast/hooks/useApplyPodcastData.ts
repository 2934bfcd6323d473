/*
 * Holds what the pages of the application share: the status, the form data, whether the phone
 * number is validated, and the state of loading. Nothing is fetched until the caller runs
 * `fetchApplyPodcastData`, which can also be used to retry. Afterwards the pages move the status
 * themselves through the returned setters.
 */
import { useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { ModuleName } from 'src/Core/Constant';
import ApplyPodcastApi from '../api';
import { type IApplyPodcastData, IApplyPodcastStatus } from '../interface';

/** The state of the application. A `status` prop other than 0 overrides the server's status. */
export function useApplyPodcastData(rnAppId: Id, status: string | number | undefined) {
  // The string '2' gives 2. A missing prop gives NaN and so falls back to `NoPromission`, which
  // has to be falsy for the server's status to be used after loading.
  const statusFromProps = Number.parseInt(String(status), 10) || IApplyPodcastStatus.NoPromission;
  const [applyStatus, setApplyStatus] = useState<IApplyPodcastStatus>(statusFromProps);
  const [applyData, setApplyData] = useState<IApplyPodcastData>();
  const [alreadyValidate, setAlreadyValidate] = useState(false);
  const [didAppear, setDidAppear] = useState(false);
  const [loadStatus, setLoadStatus] = useState('loading');

  // Set once and never reset, so it tells that the screen has appeared, not that it is visible
  // now.
  useHostEvent('ViewDidAppear', rnAppId, ({ moduleName }) => {
    if (moduleName === ModuleName.applyPodcast) {
      setDidAppear(true);
    }
  });

  async function fetchApplyPodcastData() {
    setLoadStatus('loading');
    try {
      const answer = await ApplyPodcastApi.getApplyPodcastStatus();
      setApplyStatus(statusFromProps || answer.status || IApplyPodcastStatus.NoPromission);
      setApplyData(answer.data);
      // A phone number in the answer counts as validated.
      setAlreadyValidate(Boolean(answer.tel));
      setLoadStatus('idle');
    } catch (error) {
      console.log('[ApplyPodcast] Fetching apply status failed', error);
      // The status and the data keep their previous values.
      setLoadStatus('fail');
    }
  }

  function handlePhoneValidateSuccess() {
    // Set regardless of the page, so a form that is submitted later skips the phone page.
    setAlreadyValidate(true);
    // The viewer may have gone back to the form before the answer came.
    setApplyStatus((shown) =>
      shown === IApplyPodcastStatus.PhoneValidate ? IApplyPodcastStatus.Reviewing : shown,
    );
  }

  return {
    applyStatus,
    applyData,
    alreadyValidate,
    didAppear,
    loadStatus,
    fetchApplyPodcastData,
    onChangeStatus: setApplyStatus,
    onApplyDataChange: setApplyData,
    handlePhoneValidateSuccess,
  };
}
