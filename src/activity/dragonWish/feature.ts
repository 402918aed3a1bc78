/*
 * Registers the dragon wish with the rest of the game: its model, message proxy, screens, red dot,
 * opener and bar button. The `declare module` blocks add the matching names to shared interfaces,
 * so that other code can use them with types. One `event` description serves both the registration
 * and the opener, and `register` ties these together. Views are loaded through `import()` when
 * they are needed.
 */
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { lazyPage } from "@/widgets/kit/Tab";
import { addDrawEvent, type DrawEventScreen, drawEventDot, openDrawEvent } from "../drawEvent/addDrawEvent";
import { ActivityType } from "../model/ActivityType";
import { DragonWishManager } from "./DragonWishManager";
import { DragonWishMsgProxy } from "./DragonWishMsgProxy";
import { DRAGON_WISH, DRAGON_WISH_JUMP } from "./protocol";
import type { DragonWishEventPop } from "./views/DragonWishEventPop";
import type { DragonWishFrame } from "./views/DragonWishFrame";

declare module "@/core/App" {
  interface AppMembers {
    dragonwish: DragonWishManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Somebody's draws have been told of. */
    DRAGONWISH_RECORD: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkDragonWishRP(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openDragonWish(isMain?: boolean): void;
  }
}
/**
 * The two views are imported as types only. Such imports vanish when compiled, so naming the
 * classes here does not load them early; a plain import would.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    DragonWishFrame: DragonWishFrame;
  }
  interface Popups {
    DragonWishEventPop: DragonWishEventPop;
  }
}

const event: DrawEventScreen = {
  terms: DRAGON_WISH,
  screen: "DragonWishFrame",
  jump: DRAGON_WISH_JUMP,
  title: "dragonwish_rank",
  guildTitle: "dragonwish_guild_rank",
  // A function, so that the manager is not fetched while this module is still loading.
  model: () => DragonWishManager.instance,
  pages: {
    draw: lazyPage("DragonWishView", () => import("./views/DragonWishView")),
    tasks: lazyPage("DragonWishTaskView", () => import("./views/dragonWishPages")),
    shop: lazyPage("DragonWishShop", () => import("./views/dragonWishPages")),
  },
};
/**
 * Shared by the named check and the bar button, so that both agree on when there is something to
 * see.
 */
const dragonWishDot = drawEventDot(() => DragonWishManager.instance);

export default defineFeature({
  models: () => ({ dragonwish: DragonWishManager.instance }),
  proxies: [DragonWishMsgProxy],
  frames: { DragonWishFrame: () => import("./views/DragonWishFrame") },
  popups: { DragonWishEventPop: () => import("./views/DragonWishEventPop") },
  register() {
    // Takes the same `event` object that the opener passes to `openDrawEvent`, so screen, jump and
    // pages are described in one place.
    addDrawEvent(event);
    addRedPointChecks({ checkDragonWishRP: dragonWishDot.check });
    addOpenHelpers({ openDragonWish: () => openDrawEvent(event, ActivityType.DragonWish) });
    addBarButton("left", {
      type: "DRAGONWISH",
      switches: [DRAGON_WISH.switchId],
      // An empty list of activities makes this false. The list can change while the game runs, so
      // the events in `recheckOn` have it asked again.
      check: () => DragonWishManager.instance.getFunnyList().length > 0,
      recheckOn: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      // Calls the opener by the name under which it was added above, so the button and other
      // callers take the same way in.
      click: () => SwitchHelps.openDragonWish(),
      dot: dragonWishDot,
    });
  },
});
