// The server sends and expects `certifications` as JSON text. The app uses it as an object.

import BridgeManager from 'src/Common/BridgeManager';
import { completeApplyData, type LooseApplyData } from '../formData';
import type { IApplyPodcastData } from '../interface';

interface StatusAnswer {
  status?: number;
  data?: (Omit<LooseApplyData, 'certifications'> & { certifications?: string }) | null;
  /** The viewer's phone number. Empty until it has been validated. */
  tel?: string;
}

const post = (path: string, body: object) =>
  BridgeManager.postCGI<{ succ?: number | boolean; errmsg?: string } | null>(path, body);

const ApplyPodcastApi = {
  /** Also rejects if the answer is empty or `certifications` is not valid JSON. */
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
