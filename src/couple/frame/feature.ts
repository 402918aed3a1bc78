/*
 * Plugs the couple's screen into the game: its frame, its first page, its guides, its red dot and
 * its button in the chat bar. `register` sets up the open helper, and both the function entry of
 * the switch and the bar button go through it. The page's dot has no condition of its own; it is
 * worked out from `coupleDoors`, so a feature that adds a door with a dot also lights the page.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addRedPointChecks, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject } from "@/engine";
import { addBarButton } from "@/mainui/addBarButton";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { NoviceNodeCp, NoviceNodeCpWall } from "../guideNodes";
import { COUPLE_SWITCH } from "../model/rules";
import { addCpPage } from "./addCpPage";
import { CpPage } from "./CpPage";
import { coupleDoors } from "./coupleDoors";
import type { CpFrame } from "./views/CpFrame";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether something that the couple's first page leads to waits for the player. */
    checkCpviewPage(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param page A `CpPage`. */
    openCp(page?: number): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CpFrame: CpFrame;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Couple]:
      | [step: 1, helpBtn: DisplayObject | undefined, wallBtn: DisplayObject | undefined]
      | [step: 2, fightBtn: DisplayObject];
  }
}

/**
 * A hidden door does not count even if its dot is lit, and a door without `shown` counts as
 * showing. With `shown` giving false and a lit dot the result is false.
 */
const checkCpviewPage = (): boolean =>
  coupleDoors.values().some(({ shown, redDot }) => (shown?.() ?? true) && redDot?.check());

export default defineFeature({
  guides: { [GuideId.SpiritSpouse]: NoviceNodeCp, [GuideId.CoupleWall]: NoviceNodeCpWall },
  frames: { [UIConst.CPFRAME]: () => import("./views/CpFrame") },
  register() {
    // Looks the helper up when called, because it is added only on the next line.
    const open = () => SwitchHelps.openCp();
    addOpenHelpers({ openCp: openHelper({ screen: UIConst.CPFRAME, switches: [COUPLE_SWITCH] }) });
    functionEntries.register(COUPLE_SWITCH, open);
    addRedPointChecks({ checkCpviewPage });
    addCpPage({
      key: CpPage.Couple,
      name: "cpBtn",
      label: "couple",
      page: lazyPage("CpView", () => import("./views/CpView")),
      admits: () => true,
      redDot: {
        check: checkCpviewPage,
        // A getter, so that doors registered after this feature are still found when the events
        // are read. `CP_CPINFO` is among them because a marriage can show or hide a door.
        get events() {
          return [GEvent.CP_CPINFO, ...coupleDoors.values().flatMap(({ redDot }) => redDot?.events ?? [])];
        },
      },
    });
  },
  start() {
    // The guides look for this button by its type, "cp_bottom", so both places must keep the same
    // word.
    addBarButton("chat", {
      type: "cp_bottom",
      switches: [COUPLE_SWITCH],
      click: () => SwitchHelps.openCp(),
      dot: hubRedDot(UIConst.CPFRAME, { check: () => App.cp.isFirst, events: [GEvent.DAY_HIDE_RED] }),
      call: () => (RedPointUtils.checkCpFriendInvite() ? "couple_calls" : undefined),
      events: [GEvent.CP_INVITE_UPDATE, GEvent.CP_CPINFO],
    });
  },
});
