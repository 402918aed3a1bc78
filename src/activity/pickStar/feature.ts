/*
 * Ties the star-picking event into the game: its manager, message proxy, frame, red point, open
 * helpers and a button on the left bar. The `event` description carries what the common draw-event
 * code needs, and both registration and opening use that same object. Button, dot and event all
 * reach the one `PickStarManager`.
 */
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { lazyPage } from "@/widgets/kit/Tab";
import { addDrawEvent, type DrawEventScreen, drawEventDot, openDrawEvent } from "../drawEvent/addDrawEvent";
import { ActivityType } from "../model/ActivityType";
import { PickStarManager } from "./PickStarManager";
import { PickStarMsgProxy } from "./PickStarMsgProxy";
import { PICK_STAR, PICK_STAR_JUMP } from "./protocol";
import type { PickStarFrame } from "./views/PickStarFrame";

/**
 * Only types are added here; the value behind `ps` comes from `models` below.
 */
declare module "@/core/App" {
  interface AppMembers {
    ps: PickStarManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The tower's floors have arrived. */
    PICK_STAR_INFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkPickStarEnterRed(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openPickStar(): void;
    /** Opens the tab of an activity type. */
    openPickStar_N(isMain?: boolean, type?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    PickStarFrame: PickStarFrame;
  }
}

const event: DrawEventScreen = {
  terms: PICK_STAR,
  screen: UIConst.PICK_STAR,
  jump: PICK_STAR_JUMP,
  title: "pick_star_rank",
  guildTitle: "pick_star_guild_rank",
  // A function, so that importing this module does not yet create the manager; the singleton is
  // fetched when the model is first asked for.
  model: () => PickStarManager.instance,
  pages: {
    draw: lazyPage("PickStarView", () => import("./views/PickStarView")),
    tasks: lazyPage("PickStarTaskView", () => import("./views/pickStarPages")),
    shop: lazyPage("PickStarExShop", () => import("./views/pickStarPages")),
  },
};
/**
 * Built once and used twice, for the registered check and for the button, so both give the same
 * answer.
 */
const pickStarDot = drawEventDot(() => PickStarManager.instance);

export default defineFeature({
  // `App.ps` is the same singleton that the code here reaches directly, so floors stored by the
  // proxy land in the manager that the button and dot read.
  models: () => ({ ps: PickStarManager.instance }),
  proxies: [PickStarMsgProxy],
  frames: { [UIConst.PICK_STAR]: () => import("./views/PickStarFrame") },
  register() {
    addDrawEvent(event);
    addRedPointChecks({ checkPickStarEnterRed: pickStarDot.check });
    addOpenHelpers({
      // Calls the other helper without arguments, so the default type applies and the `PickStar`
      // tab opens.
      openPickStar: () => SwitchHelps.openPickStar_N(),
      // Several activity types can share this screen, so the type picks the tab; leaving it out
      // means `PickStar`.
      openPickStar_N: (_isMain, type = ActivityType.PickStar) => openDrawEvent(event, type),
    });
    addBarButton("left", {
      type: "PICK_STAR",
      switches: [PICK_STAR.switchId],
      // Beside the switch, at least one running record is asked for; the list is checked again
      // whenever activity data change.
      check: () => PickStarManager.instance.getFunnyList().length > 0,
      recheckOn: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      click: () => SwitchHelps.openPickStar(),
      dot: pickStarDot,
    });
  },
});
