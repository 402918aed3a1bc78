import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { ClaimState } from "@/widgets/kit/claimState";
import { LUCK_CLICK_FLAG, LUCK_GIFT_TYPE, STAGE_GIFT_TYPE } from "./protocol";
import { luckState, stageState } from "./rules";

export const luckChecks = {
  /** Whether a reward for luck waits that the player has not looked at. */
  chrckLskgmSuperPoint: (type: number): boolean =>
    !App.funny.checkHasClick(LUCK_CLICK_FLAG) &&
    IndulgenceGiftCate.instance
      .getMasTypeTempByMas(LUCK_GIFT_TYPE)
      .some((gift) => Boolean(gift.p5) && luckState(gift, App.lottery.skgmInfo[type]) === ClaimState.Claimable),

  /** Whether a reward for many draws can be claimed. */
  checkLskgmPointByType: (type: number): boolean =>
    IndulgenceGiftCate.instance
      .getTempByMasAndsontype(STAGE_GIFT_TYPE, type)
      .some((gift) => stageState(gift, App.lottery.skgmInfo[type]) === ClaimState.Claimable),
};
