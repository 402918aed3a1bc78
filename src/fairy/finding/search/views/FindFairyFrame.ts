/*
 * Declares the four tabs of the fairy window, each with its page and the check behind its red dot.
 * The draw tab's dot follows the goods held, the other three follow the fairy events. A card in
 * either list dispatches TOG_CHANGE with the upgrade tab's key and its fairy, which is how the
 * lists and the last page are joined.
 */
import { GEvent } from "@/core/events/GEvent";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { FindFairyTab } from "../../protocol";
import { FAIRY_EVENTS, findFairyChecks } from "../../redPoints";
import { FindFairyUpgView } from "./FindFairyUpgView";
import { FindFairyView } from "./FindFairyView";
import { FindFItemView, FindFItemView2 } from "./FindFItemView";

/** Where fairies are found and raised. */
export class FindFairyFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: FindFairyTab.Draw,
        label: "ff_tab_draw",
        title: "ff_title",
        page: () => new FindFairyView(),
        redDot: { check: findFairyChecks.checkFindFairyDrawRed, events: [GEvent.GOODS_UPDATE] },
      },
      {
        key: FindFairyTab.Fairies,
        label: "ff_tab_list",
        background: sceneryName("fairy_list"),
        // The page is given as a function, so declaring the tab does not build it.
        page: () => new FindFItemView(),
        redDot: { check: () => findFairyChecks.checkFindFairyUpgRed(), events: FAIRY_EVENTS },
      },
      {
        key: FindFairyTab.Harmony,
        label: "ff_tab_harmony",
        background: sceneryName("fairy_harmony"),
        page: () => new FindFItemView2(),
        redDot: { check: () => findFairyChecks.checkFindFairyUpgRed(true), events: FAIRY_EVENTS },
      },
      {
        key: FindFairyTab.Upgrade,
        label: "ff_5",
        page: () => new FindFairyUpgView(),
        redDot: {
          // One page raises both kinds of fairy, so its dot lights when either list has something
          // to raise.
          check: () => findFairyChecks.checkFindFairyUpgRed() || findFairyChecks.checkFindFairyUpgRed(true),
          events: FAIRY_EVENTS,
        },
      },
    ]);
  }
}
