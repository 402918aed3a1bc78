/*
 * Makes the honour shop known to the rest of the game: as a shop, as one of the guild screens, as
 * an open helper and as a target for links. The type declarations add the event, the helper and
 * the frame to shared interfaces, so that the names used in register are checked.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { addShop } from "@/shop/goods/addShop";
import { guildScreens } from "../model/FamilyManager";
import { isMember } from "../model/isMember";
import { GUILD_SWITCH } from "../model/rules";
import { GuildShop, HONOUR_SHOP_JUMP } from "./protocol";
import type { FamilyTreasureFrame } from "./views/FamilyTreasureFrame";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** What the worship shop sells to the player. */
    FAMILY_TREASURE: [];
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The shop that takes honour. */
    openFamilyTreasure(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilyTreasureFrame: FamilyTreasureFrame;
  }
}

export default defineFeature({
  frames: { FamilyTreasureFrame: () => import("./views/FamilyTreasureFrame") },
  register() {
    // The event is given by its name, the same key that is declared for GameEvents above.
    addShop(GuildShop.Worship, { event: "FAMILY_TREASURE" });
    guildScreens.add("FamilyTreasureFrame");
    addOpenHelpers({ openFamilyTreasure: openHelper({ screen: "FamilyTreasureFrame", switches: [GUILD_SWITCH] }) });
    // Membership is tested first: for a player without a guild the link ends there, and the helper
    // is not called.
    addJump(HONOUR_SHOP_JUMP, () => isMember() && SwitchHelps.openFamilyTreasure(), {
      openType: GUILD_SWITCH,
      page: "FamilyTreasureFrame",
    });
  },
});
