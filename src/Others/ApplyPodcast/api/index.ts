// On the wire an application's `certifications` is JSON text, both ways. Everywhere else it is a record.

import BridgeManager from 'src/Common/BridgeManager';
import { completeApplyData, type LooseApplyData } from '../formData';
import type { IApplyPodcastData } from '../interface';

interface StatusAnswer {
  status?: number;
  data?: (Omit<LooseApplyData, 'certifications'> & { certifications?: string }) | null;
  /** Not empty once the phone is validated. */
  tel?: string;
}

const post = (path: string, body: object) =>
  BridgeManager.postCGI<{ succ?: number | boolean; errmsg?: string } | null>(path, body);

const ApplyPodcastApi = {
  /** Also rejects for an empty answer, and for `certifications` that are no JSON. */
  async getApplyPodcastStatus() {
    const answer = await BridgeManager.getCGI<StatusAnswer | null>('/podcastreg/get', {});
    if (!answer) {
      throw new Error('The answer is empty.');
    }
    const { data } = answer;
    return {
      ...answer,
      data: data
        ? completeApplyData({ ...data, certifications: JSON.parse(data.certifications || '{}') })
        : undefined,
    };
  },

  updateApplyData: (data: IApplyPodcastData) =>
    post('/podcastreg/update', { data: { ...data, certifications: JSON.stringify(data.certifications) } }),

  sendVerifyCode: (tel: string) => post('/phone/verify', { cmd: 'get', tel }),

  verifyPhone: (tel: string, verifyCode: string) => post('/phone/verify', { cmd: 'verify', tel, verifyCode }),
};

export default ApplyPodcastApi;
