/*
 * Plugs the suit collection into the program: its manager on App, its lazily loaded frame, its red
 * point checks and its button in the top bar. The dots and the button hold no flags of their own.
 * They ask the manager again when the packs or the VIP info change, so a new condition in the
 * manager needs its event listed here too.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addBarButton } from "@/mainui/addBarButton";
import { GATHER_SWITCH } from "../gather/protocol";
import { SuitCollManager } from "./SuitCollManager";
import type { SuitCollectionFrame } from "./views/SuitCollectionFrame";

declare module "@/core/App" {
  interface AppMembers {
    suitColl: SuitCollManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    suitCollectionTogRed(tab: number): boolean;
    suitCollectionEnterRed(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SuitCollectionFrame: SuitCollectionFrame;
  }
}

const suitCollectionTogRed = (tab: number) => App.suitColl.hasPackToTake(tab);
/**
 * The entrance lights up as soon as one tab has a pack that is unlocked and not yet bought.
 */
const suitCollectionEnterRed = () => App.suitColl.getAllTogs().some(suitCollectionTogRed);
const openSuitCollection = openHelper({ screen: "SuitCollectionFrame", switches: [GATHER_SWITCH], pageEvent: null });

export default defineFeature({
  models: () => ({ suitColl: SuitCollManager.instance }),
  frames: { SuitCollectionFrame: () => import("./views/SuitCollectionFrame") },
  register() {
    addRedPointChecks({ suitCollectionTogRed, suitCollectionEnterRed });
    addBarButton("top", {
      type: "suitCollection",
      switches: [GATHER_SWITCH],
      // The button goes once every pack is bought, and also when there are no packs, since every
      // is true for an empty list. The grade plays no part in this check, so the purchase event is
      // enough for it.
      check: () => !App.suitColl.isAllGet(),
      recheckOn: [GEvent.GOODPACKAGE_UPDATE],
      click: () => openSuitCollection(),
      dot: { check: suitCollectionEnterRed, events: [GEvent.GOODPACKAGE_UPDATE, GEvent.VIP_INFO_UPDATE] },
    });
  },
});
