import { App } from "@/core/App";
import { DONATION_KINDS, donationOf } from "./rules";

export const dailyChecks = {
  /** The day's welfare waits. */
  familyDailySalaryRP: (): boolean => App.family.isJoin && !App.playerVo.fmdr,

  /** The player has something to donate. */
  checkDonateRedPointHandler: (): boolean =>
    App.family.isJoin && DONATION_KINDS.some((kind) => App.goods.getCountByTId(donationOf(kind)?.item ?? 0) > 0),
};
