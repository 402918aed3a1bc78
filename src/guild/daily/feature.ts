/*
 * Registers the guild's daily popups and the ways to reach them. The module declarations add their
 * names to the shared types, and the feature object supplies the matching code at run time:
 * loaders for the popups, and a register function for red-dot checks, open helpers, the chat link
 * and the jump. A name must agree on both sides.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { announcePlayerField } from "@/core/player/fieldEvents";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { familyLogLinks } from "@/social/chat/chatLinks";
import { GuildNews } from "../model/GuildNews";
import { isMember } from "../model/isMember";
import { GUILD_SWITCH } from "../model/rules";
import { DONATION_JUMP } from "./protocol";
import { dailyChecks } from "./redPoints";
import type { FamilyDonatePop } from "./views/FamilyDonatePop";
import type { FamilyNewbieGuidePop } from "./views/FamilyNewbieGuidePop";
import type { FamilyWelfarePop } from "./views/FamilyWelfarePop";
import type { FamilyWorshipPop } from "./views/FamilyWorshipPop";

/**
 * An interface cannot extend a typeof expression directly, so the type needs a name of its own
 * first.
 */
type DailyChecks = typeof dailyChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends DailyChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFamilyWelfare(): void;
    /** Lets an officer choose whom the guild worships. */
    openFamilyWorship(): void;
    openFamilyDonate(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  // The view classes come in through type imports, so naming them here does not load them.
  interface Popups {
    FamilyDonatePop: FamilyDonatePop;
    FamilyNewbieGuidePop: FamilyNewbieGuidePop;
    FamilyWelfarePop: FamilyWelfarePop;
    FamilyWorshipPop: FamilyWorshipPop;
  }
}

export default defineFeature({
  popups: {
    // The import sits inside a function, so a popup's code is fetched when the loader is called
    // and not when the feature is defined.
    FamilyDonatePop: () => import("./views/FamilyDonatePop"),
    FamilyNewbieGuidePop: () => import("./views/FamilyNewbieGuidePop"),
    FamilyWelfarePop: () => import("./views/FamilyWelfarePop"),
    FamilyWorshipPop: () => import("./views/FamilyWorshipPop"),
  },
  register() {
    // Shared by the open helper, the guild log link and the jump, so that all three open the same
    // popup.
    const donate = () => void App.ui.showPopup("FamilyDonatePop");
    addRedPointChecks(dailyChecks);
    // Ties FAMILY_WELFARE to the player field that the welfare check in dailyChecks reads.
    announcePlayerField("fmdr", GEvent.FAMILY_WELFARE);
    addOpenHelpers({
      openFamilyWelfare: () => void App.ui.showPopup("FamilyWelfarePop"),
      openFamilyWorship: () => void App.ui.showPopup("FamilyWorshipPop"),
      openFamilyDonate: donate,
    });
    familyLogLinks.register(GuildNews.Donated, donate);
    // For someone who is in no guild the condition stops before donate, and the jump opens
    // nothing.
    addJump(DONATION_JUMP, () => isMember() && donate(), { openType: GUILD_SWITCH });
  },
});
