/*
 * Puts the wedding packs on sale through a button on the top bar and a popup. The bar button and
 * the `openMarriage` helper share one function, so both respect the couple's switch. `hasOffer`
 * decides whether the button shows and is asked again when the marriage or the purchases change,
 * while a click flag takes its dot away after the first visit.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { addBarButton } from "@/mainui/addBarButton";
import { COUPLE_SWITCH } from "../model/rules";
import { MarriageManager } from "./MarriageManager";
import type { MarriagePackPop } from "./views/MarriagePackPop";

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openMarriage(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    MarriagePackPop: MarriagePackPop;
  }
}

/** The activity model remembers under this number that the player has looked in. */
const SEEN = 3;

function openMarriage(): void {
  if (isopen(COUPLE_SWITCH)) void App.ui.showPopup("MarriagePackPop");
}

/** The button is there for single players until they have bought every pack. */
function hasOffer(): boolean {
  const marriage = MarriageManager.instance;
  // `packs` already leaves out what may not be listed. If nothing remains, `some` gives false and
  // the button stays away.
  const isOnSale = marriage.packs.some(({ tid }) => !marriage.checkPackStatus(tid));
  return !App.cp.cpInfo.isMarried && isOnSale;
}

export default defineFeature({
  popups: { MarriagePackPop: () => import("./views/MarriagePackPop") },
  register() {
    addOpenHelpers({ openMarriage });
    addBarButton("top", {
      type: "marriage",
      switches: [COUPLE_SWITCH],
      check: hasOffer,
      recheckOn: [GEvent.CP_CPINFO, GEvent.GOODPACKAGE_UPDATE],
      click() {
        openMarriage();
        // Setting the flag makes the dot's check false; the dot listens for CLICKFLAG to notice
        // it.
        App.funny.setClickFlag(SEEN);
      },
      dot: { check: () => !App.funny.checkHasClick(SEEN), events: [GEvent.CLICKFLAG] },
    });
  },
});
