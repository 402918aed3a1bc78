/*
 * Wires the step lotteries into the game: their proxy, the frame they share as tabs, their red
 * point checks and the entry points that open them. All openings go through
 * SwitchHelps.openLottery, whose kind selects the lottery. The function entry, the main jump and
 * the bar button lead to the universe lottery, the suit jump leads to the other, and each kind has
 * a draw page of its own. One switch governs both.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { drawPages } from "../shared/drawPages";
import { LotteryInfoProxy } from "./LotteryInfoProxy";
import { LOTTERY_JUMP, LOTTERY_SWITCH, LotteryKind, SUIT_LOTTERY_JUMP, sourceOf } from "./protocol";
import { lotteryChecks, lotteryDot } from "./redPoints";
import { isGrandPrize } from "./rules";
import type { LotteryFrame } from "./views/LotteryFrame";

/**
 * An interface cannot extend a typeof expression directly, so the merge into RedPointChecks needs
 * this alias.
 */
type LotteryChecks = typeof lotteryChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A step, its grand prizes or the day's draws have changed. */
    LOTTERY_INFO_UPDATE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends LotteryChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openLottery(kind?: LotteryKind): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    LotteryFrame: LotteryFrame;
  }
}

export default defineFeature({
  proxies: [LotteryInfoProxy],
  frames: { [UIConst.LOTTERY]: () => import("./views/LotteryFrame") },
  register() {
    const open = () => SwitchHelps.openLottery(LotteryKind.Universe);
    addRedPointChecks(lotteryChecks);
    addOpenHelpers({ openLottery: openHelper({ screen: UIConst.LOTTERY, switches: [LOTTERY_SWITCH] }) });
    functionEntries.register(LOTTERY_SWITCH, open);
    addJump(LOTTERY_JUMP, open, {
      openType: LOTTERY_SWITCH,
      page: UIConst.LOTTERY,
      // Reads the grand prizes when it is asked, so the config need not be there yet when register
      // runs.
      gives: (tid) => isGrandPrize(LotteryKind.Universe, tid),
    });
    addJump(SUIT_LOTTERY_JUMP, () => SwitchHelps.openLottery(LotteryKind.GodSuit), {
      openType: LOTTERY_SWITCH,
      page: UIConst.LOTTERY,
      gives: (tid) => isGrandPrize(LotteryKind.GodSuit, tid),
    });
    // Registers sources 101 and 102, so that each kind's draw page opens its own tab. A kind added
    // to LotteryKind is picked up here without further code.
    for (const kind of Object.values(LotteryKind)) {
      drawPages.register(sourceOf(kind), () => SwitchHelps.openLottery(kind));
    }
    addBarButton("top", {
      type: "LOTTERY",
      switches: [LOTTERY_SWITCH],
      click: open,
      dot: lotteryDot,
    });
  },
});
