/*
 * Registers the guild altar with the game: its model, its message listener, its lazily loaded
 * screen, its red dot checks and the ways to open it. The listener stores each altar message in
 * the model and then announces it, and the screen and dots read the model from there.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { MessageProxy } from "@/core/net/MessageProxy";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { drawPages } from "@/draw/shared/drawPages";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { guildScreens } from "../model/FamilyManager";
import { isMember } from "../model/isMember";
import { townTenants } from "../town/buildings";
import { ALTAR_JUMP, ALTAR_SOURCE, ALTAR_SWITCH, AltarPush } from "./protocol";
import { altarChecks, altarDot } from "./redPoints";
import { SectAltarManager } from "./SectAltarManager";
import type { SectAltarFrame } from "./views/SectAltarFrame";

/**
 * An interface cannot extend a typeof expression directly, so the type needs a name of its own.
 */
type AltarChecks = typeof altarChecks;

declare module "@/core/App" {
  interface AppMembers {
    sectAltar: SectAltarManager;
  }
}
/**
 * The event carries no data; listeners read App.sectAltar.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    SECT_ALTAR_INFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends AltarChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openSectAltarFrame(): void;
  }
}
/**
 * The frame is imported only as a type, so naming it here does not load its code. The dynamic
 * import below does that.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SectAltarFrame: SectAltarFrame;
  }
}

class AltarMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(AltarPush.info, (info) => {
      // An empty message leaves the earlier info in place and announces nothing.
      if (!info) return;
      // Stored before the event goes out, because the listeners read it from the model.
      App.sectAltar.sectAltarInfo = info;
      DispatcherManager.dispatch(GEvent.SECT_ALTAR_INFO);
    });
  }
}

export default defineFeature({
  models: () => ({ sectAltar: SectAltarManager.instance }),
  proxies: [AltarMsgProxy],
  frames: { SectAltarFrame: () => import("./views/SectAltarFrame") },
  register() {
    // Looks the helper up only when called, so it can be written before the helper is added.
    const open = () => SwitchHelps.openSectAltarFrame();
    addRedPointChecks(altarChecks);
    // The entries registered below all open through this helper, so the switch and the membership
    // condition are given in one place.
    addOpenHelpers({
      openSectAltarFrame: openHelper({ screen: "SectAltarFrame", switches: [ALTAR_SWITCH], allows: isMember }),
    });
    functionEntries.register(ALTAR_SWITCH, open);
    addJump(ALTAR_JUMP, open, { openType: ALTAR_SWITCH });
    guildScreens.add("SectAltarFrame");
    drawPages.register(ALTAR_SOURCE, open);
    townTenants.register("FamilySectDepotBtn", {
      open,
      dot: hubRedDot("SectAltarFrame", altarDot),
    });
  },
});
