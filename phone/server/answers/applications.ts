/*
 * Handles a viewer's application for a podcast account: reading it, saving its data and verifying
 * a phone number. All three work on the one application record of the viewer, and both changes are
 * refused unless its status allows applying. Verification takes two calls, first with `cmd` set to
 * `get` to create a code, then with that code.
 */
import { ServerError } from '../errors';
import type { Answers, RequestContext } from '../requestContext';
import { applicationOf, applicationStatus } from '../world/applications';

/** A phone number that belongs to another podcaster. */
const BOUND = '13800000000';

const refused = (errmsg: string) => ({ succ: 0, errmsg });
const mayApply = ({ state, viewer }: RequestContext) => [1, 2, 3].includes(applicationStatus(state, viewer));

export const applicationAnswers: Answers = {
  '/podcastreg/get'({ state, viewer }) {
    const { data, tel } = applicationOf(state, viewer);
    return { status: applicationStatus(state, viewer), data, tel };
  },

  '/podcastreg/update'(context) {
    const { state, viewer, body } = context;
    if (!mayApply(context)) {
      return refused('当前账号无法申请音频号');
    }
    // The copy also turns missing data into an empty object, which is then refused for its empty
    // title. Trimming serves the checks alone, and the data is stored as it was sent.
    const data = { ...(body.data as Record<string, unknown>) };
    const title = String(data.title ?? '').trim();
    if (!title) {
      return refused('请填写音频号名称');
    }
    if (state.albums.some(({ name }) => name === title)) {
      return refused('该名称已被使用，请换一个');
    }
    // Replaces the earlier data as a whole, so fields that the client leaves out are gone.
    applicationOf(state, viewer).data = data;
    return { succ: 1 };
  },

  '/phone/verify'(context) {
    const { state, viewer, body } = context;
    if (!mayApply(context)) {
      return refused('当前账号无法申请音频号');
    }
    const application = applicationOf(state, viewer);
    const tel = String(body.tel ?? '');
    if (tel === BOUND) {
      throw new ServerError(-2042, '手机号已绑定');
    }
    if (!/^1\d{10}$/.test(tel)) {
      return refused('手机号格式不正确');
    }
    if (body.cmd === 'get') {
      // The time is part of the key, so a later request for the same number draws again.
      const code = state.dice.whole(`code/${tel}/${state.now()}`, 100000, 999999);
      // The number is kept with the code, since a code counts only for the number it was created
      // for. A new request replaces the previous code.
      application.sent = { tel, code: String(code) };
      return { succ: 1 };
    }
    // The comparison is strict and the code is stored as text, so a code sent as a JSON number
    // does not match.
    if (application.sent?.tel !== tel || application.sent.code !== body.verifyCode) {
      return refused('验证码不正确');
    }
    application.tel = tel;
    return { succ: 1 };
  },
};
