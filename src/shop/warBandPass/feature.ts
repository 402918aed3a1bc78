/*
 * Hooks the war band's pass into the game: its screen, its entry among the pass tracks, its red
 * point check and a button on the top bar. The function entry and the bar button share one open
 * function, so both lead to the same frame. Visibility and dot are worked out anew on the events
 * that redPoints lists.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { addBarButton } from "@/mainui/addBarButton";
import { PassPart } from "@/shop/passes/passParts";
import { passTracks } from "@/shop/passes/passTracks";
import { PASS_HALL_SWITCH, PassType, WAR_BAND_PASS_SWITCH } from "@/shop/passes/rules";
import { WAR_BAND_PASS_EVENTS, warBandPassChecks } from "./redPoints";
import type { BattleTeamFlgFrame } from "./views/BattleTeamFlgFrame";

/**
 * An interface can extend a named type but not a typeof expression, hence the alias.
 */
type WarBandPassChecks = typeof warBandPassChecks;

declare module "@/core/redpoint/RedPointUtils" {
  // The signatures follow the object in redPoints, so a check added there is typed on
  // RedPointUtils without a change here.
  interface RedPointChecks extends WarBandPassChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BattleTeamFlgFrame: BattleTeamFlgFrame;
  }
}

/**
 * The frame is imported dynamically, and above as a type alone, so registering the feature does
 * not load the screen's code.
 */
export default defineFeature({
  frames: { BattleTeamFlgFrame: () => import("./views/BattleTeamFlgFrame") },
  register() {
    const open = () => void App.ui.open("BattleTeamFlgFrame");
    passTracks.register(PassType.WarBand, {
      name: "flg_tab_war_band",
      bestTitle: "flg_3",
      // The target fills the placeholder of the text, so the label is built per node.
      nodeLabel: (target) => Language.getString("flg_points", target),
      go: { label: "flg_93", open: () => DispatcherManager.dispatch(GEvent.TOG_CHANGE, 0, PassPart.Tasks) },
      claimsAll: true,
      sale: ["flg_109", "flg_110"],
    });
    addRedPointChecks(warBandPassChecks);
    functionEntries.register(WAR_BAND_PASS_SWITCH, open);
    addBarButton("top", {
      type: "war_band_pass",
      switches: [PASS_HALL_SWITCH, WAR_BAND_PASS_SWITCH],
      // Apart from the two switches, the pass itself has to be on display; the frame closes itself
      // on the same condition.
      check: () => App.flg.checkTogDisplay(PassType.WarBand),
      recheckOn: WAR_BAND_PASS_EVENTS,
      click: open,
      dot: { check: warBandPassChecks.checkBattleTeamFLGRedPoint, events: WAR_BAND_PASS_EVENTS },
    });
  },
});
