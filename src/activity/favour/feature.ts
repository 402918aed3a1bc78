/*
 * Registers the favour pack popup, a helper that opens it and a button on the left bar. Button,
 * dot, icon and note all filter the same pack list at the moment they are asked, so they agree on
 * what is left. Once no pack passes the filter, the button fails its check and the dot goes out
 * too.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { ActivityType } from "../model/ActivityType";
import type { FavourPack1PopUI } from "./views/FavourPack1PopUI";

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFavourPack1(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    FavourPack1PopUI: FavourPack1PopUI;
  }
}

const EVENTS = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.CLICKFLAG];

/** What is still to be had. */
const packs = () => App.funny.favourPackVo.filter((pack) => !App.funny.checkHasGetOver(pack));
const isNews = () => !App.funny.checkHasClick(ActivityType.FavourPack);

export default defineFeature({
  popups: { FavourPack1PopUI: () => import("./views/FavourPack1PopUI") },
  register() {
    addOpenHelpers({ openFavourPack1: () => void App.ui.showPopup("FavourPack1PopUI") });
    addBarButton("left", {
      type: "favour_pack_1",
      check: () => isChargingOpen() && packs().length > 0,
      recheckOn: EVENTS,
      click: () => SwitchHelps.openFavourPack1(),
      dot: {
        check: () => packs().length > 0 && (isNews() || packs().some((pack) => App.funny.checkCanGet(pack))),
        events: EVENTS,
      },
      // The first remaining pack decides: round 2 gives `favour_pack2`, while round 1 or an empty
      // list gives `favour_pack`.
      icon: () => ((packs()[0]?.round ?? 1) > 1 ? "favour_pack2" : "favour_pack"),
      note: () => packs()[0]?.endTime,
      events: EVENTS,
    });
  },
});
