// An album's `payType` is a bit mask. Each function returns the masked number, which can be used as a
// boolean.

const isDefault = (payType: number): number => payType & 1;
const isMemberOnly = (payType: number): number => payType & 2;
const isFreeTrial = (payType: number): number => payType & 4;

export default { isDefault, isMemberOnly, isFreeTrial };
