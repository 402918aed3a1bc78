/*
 * Sets up a tab frame with one tab for each of the two lottery kinds. Each tab's red dot asks
 * `paysForDraw` about its own kind, and both listen to the same events.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { LotteryKind } from "../protocol";
import { LOTTERY_EVENTS, paysForDraw } from "../redPoints";
import { LotteryBestView } from "./LotteryBestView";

/** The two lotteries of steps. */
export class LotteryFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: LotteryKind.Universe,
        label: "lottery_universe_tab",
        title: "lottery_universe_title",
        background: sceneryName("universe"),
        // This page's class is imported with the frame itself, while the suit page's module comes
        // through a dynamic import.
        page: () => new LotteryBestView(),
        redDot: { check: () => paysForDraw(LotteryKind.Universe), events: LOTTERY_EVENTS },
      },
      {
        key: LotteryKind.GodSuit,
        label: "lottery_suit_tab",
        title: "lottery11",
        background: sceneryName("god_suit"),
        page: lazyPage("LotteryGodSuitView", () => import("./LotteryGodSuitView")),
        redDot: { check: () => paysForDraw(LotteryKind.GodSuit), events: LOTTERY_EVENTS },
      },
    ]);
  }
}
