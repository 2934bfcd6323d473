// An album's `payType` is a set of bits. Each test gives the masked number, good as a truth value.

const isDefault = (payType: number): number => payType & 1;
const isMemberOnly = (payType: number): number => payType & 2;
const isFreeTrial = (payType: number): number => payType & 4;

export default { isDefault, isMemberOnly, isFreeTrial };
