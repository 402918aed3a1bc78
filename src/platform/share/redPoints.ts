import { App } from "@/core/App";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { PlatformSwitch } from "../bridge/protocol";
import { ACTIVITY_FOR_AWARD, canClaimShare } from "./rules";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** One of today's shares has yet to be rewarded. */
    checkShareDayRedPoint(): boolean;
    checkShareTaskRedPoint(): boolean;
  }
}

export const shareChecks = {
  checkShareDayRedPoint: whileOpen(PlatformSwitch.Share, () => canClaimShare(App.qqmini.shareInfo)),
  checkShareTaskRedPoint: whileOpen(PlatformSwitch.Share, () => {
    const { share } = App;
    return share.hasClaimable() || share.rebateLeft > 0 || share.activityLeft >= ACTIVITY_FOR_AWARD;
  }),
};

/** What the friends whom the player has invited earn him. */
export const friendsDot: RedDot = {
  check: shareChecks.checkShareTaskRedPoint,
  events: ["SHARE_TASK_UPDATE", "SHARE_REDBAG_UPDATE"],
};

/** The dot of every way to the shares, whose page leads to the friends' tasks. */
export const shareDot = anyDot(
  { check: shareChecks.checkShareDayRedPoint, events: ["QQ_SHARE_INFO_UPDATE", "PLATFORM_REWARD_UPDATE"] },
  friendsDot,
);
