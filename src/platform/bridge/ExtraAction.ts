/** The names of what a host may offer beyond the SDK's fixed operations. */
export const ExtraAction = {
  SHAREMESSAGE: "shareMessage",
  SHOWFOCUS: "showFocus",
  VERIFYREALNAME: "verifyRealName",
  COLLECTION: "collection",
  SUBSCRIBE: "subscribe",
  SET_CLIPBOARD: "setClipboardData",
  VIDEOAD: "showRewardedVideoAd",
  ADDCOLORSIGN: "addColorSign",
  GETREMAINDER: "getRemainder",
  USER_AGREEMENT: "userAgreement",
  CONTENTCHECK: "contentCheck",
  VERIFICATIONCODE: "verificationCode",
  BINDPHONE: "bindPhone",
  FORCEALERT: "forceAlert",
  SVIP_STATUS: "showVipStatus",
  MV_GUIDEPAGE: "isGuidePage",
} as const;
export type ExtraAction = (typeof ExtraAction)[keyof typeof ExtraAction];

/** The `retCode` of an action that succeeded. */
export const ACTION_DONE = 0;

export function hostOffers(action: ExtraAction): boolean {
  return Boolean(vyrPlatSdk.searchExtraAction(action));
}
