/*
 * Plugs the land god's temple into the game: its frame, red points, a condition, and the
 * openLandGod helper, through which the switch entry, the jumps and the bar button all go. Furnace
 * records arrive by a keeper that stores them in App.explore and announces LANDGOD_LIANYAO, one of
 * the events his red points listen to. A listener added at the start passes his furnace updates on
 * to the trigger event of the wish.
 */
import { ANECDOTE_EVENTS } from "@/collection/anecdote/AnecdoteManager";
import { anecdoteChecks } from "@/collection/anecdote/redPoints";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { FurnaceKind } from "@/items/refining/protocol";
import { furnaceKeepers } from "@/items/refining/refiningSlots";
import { addBarButton } from "@/mainui/addBarButton";
import {
  LAND_GOD_JUMP,
  LAND_GOD_SWITCH,
  LAND_LOOKS_CONDITION,
  LAND_LOOKS_JUMP,
  LAND_SPIRITS,
  LAND_SPIRITS_JUMP,
  TempleTab,
} from "./protocol";
import { LAND_GOD_EVENTS, landGodChecks, offeringsDot, worshipper } from "./redPoints";
import { hasPaidLooks, wishTerms } from "./rules";
import type { LandGodFrame } from "./views/LandGodFrame";

type LandGodChecks = typeof landGodChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The land god's looks, and his furnace. */
    LANDGOD_INFO: [];
    LANDGOD_LIANYAO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends LandGodChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openLandGod(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    LandGodFrame: LandGodFrame;
  }
}

export default defineFeature({
  frames: { LandGodFrame: () => import("./views/LandGodFrame") },
  register() {
    const open = () => SwitchHelps.openLandGod();
    addRedPointChecks(landGodChecks);
    // The test becomes a number: one look still to be bought gives 0, none gives 1. A new
    // worshipper is made for each reading, so the answer follows the current stars.
    addCondition(LAND_LOOKS_CONDITION, { progress: () => Number(hasPaidLooks(worshipper())) });
    addOpenHelpers({ openLandGod: openHelper({ screen: "LandGodFrame", switches: [LAND_GOD_SWITCH] }) });
    functionEntries.register(LAND_GOD_SWITCH, open);
    addJump(LAND_GOD_JUMP, open, { openType: LAND_GOD_SWITCH, page: "LandGodFrame" });
    addJump(LAND_LOOKS_JUMP, () => SwitchHelps.openLandGod(TempleTab.Looks), { openType: LAND_GOD_SWITCH });
    addJump(LAND_SPIRITS_JUMP, () => SwitchHelps.openLandGod(TempleTab.Spirits), { openType: LAND_GOD_SWITCH });
    // The record is stored before the event goes out, because landGodFurnace.info reads it from
    // App.explore. In the reverse order a listener could still find the old one.
    furnaceKeepers.register(FurnaceKind.LandGod, (record) => {
      App.explore.landgodInfo = record;
      DispatcherManager.dispatch(GEvent.LANDGOD_LIANYAO);
    });
    // Lights for any of three reasons: the furnace or the wish, a look that can be activated now,
    // or the spirits' page of anecdotes. Each reason brings its own events, since the anecdotes
    // don't change with the land god's.
    addBarButton("top", {
      type: "landgod",
      switches: [LAND_GOD_SWITCH],
      click: open,
      dot: anyDot(
        offeringsDot,
        { check: landGodChecks.checkLandgodActRP, events: LAND_GOD_EVENTS },
        { check: () => anecdoteChecks.checkShanhaiRP(LAND_SPIRITS), events: ANECDOTE_EVENTS },
      ),
    });
  },
  start() {
    // The update event carries a kind, so those of other furnaces have to be left out here.
    DispatcherManager.addListener(GEvent.REFININGTREASURE_UPDATE, ({ kind }) => {
      if (kind === FurnaceKind.LandGod) App.triggevt.triggerEvent(wishTerms().event);
    });
  },
});
