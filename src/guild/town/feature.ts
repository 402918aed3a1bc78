/*
 * Makes the guild's main screen and two popups reachable and gives the chat bar its guild button.
 * The function entry, the recruiting link in chat and the bar button share one way in, which picks
 * the guild's own screen or the choice of guilds by whether the player has joined. The button's
 * dot also listens to whatever events the town's tenants name for their own dots.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { chatLinks } from "@/social/chat/chatLinks";
import { guildDot } from "../model/redPoints";
import { GUILD_SWITCH, RECRUITS } from "../model/rules";
import { BUILDING_NAMES, townTenants } from "./buildings";
import type { FamilyChangeNamePop } from "./views/FamilyChangeNamePop";
import type { FamilyFrame } from "./views/FamilyFrame";
import type { FamilyPlayerInfoPop } from "./views/FamilyPlayerInfoPop";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilyFrame: FamilyFrame;
  }
  interface Popups {
    FamilyChangeNamePop: FamilyChangeNamePop;
    FamilyPlayerInfoPop: FamilyPlayerInfoPop;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The player's guild; for a player without one, the guilds to join. */
    openFamily(tab?: number): boolean;
  }
}

/**
 * The events of the guild itself; those of the buildings' features are added from townTenants
 * below.
 */
const OWN_EVENTS = [
  GEvent.FAMILY_INFO,
  GEvent.FAMILY_APPLICANTS,
  GEvent.FAMILY_WELFARE,
  GEvent.FAMILY_BLOOD,
  GEvent.FAMILY_DONATE_INFO,
  GEvent.FAMILY_TASK,
  GEvent.TASK_FAMILY_UPDATE,
  GEvent.RANK_LAST_PLACES,
  GEvent.GOODS_UPDATE,
];

const openSelection = openHelper({ screen: UIConst.FAMILY_SELECT, switches: [GUILD_SWITCH] });
const openGuild = openHelper({ screen: UIConst.FAMILY, switches: [GUILD_SWITCH] });

export default defineFeature({
  frames: { [UIConst.FAMILY]: () => import("./views/FamilyFrame") },
  popups: {
    // Loaded through import() when the loader is called, so registering the feature does not pull
    // in the view.
    FamilyChangeNamePop: () => import("./views/FamilyChangeNamePop"),
    FamilyPlayerInfoPop: () => import("./views/FamilyPlayerInfoPop"),
  },
  register() {
    const open = () => SwitchHelps.openFamily();
    // Membership is read at each call, so the same entrance leads elsewhere once the player joins
    // or leaves. The tab has a meaning just in the guild's screen and is dropped for the
    // selection.
    addOpenHelpers({ openFamily: (tab) => (App.family.isJoin ? openGuild(tab) : openSelection()) });
    functionEntries.register(GUILD_SWITCH, open);
    chatLinks.register(RECRUITS, open);
    townTenants.expect(BUILDING_NAMES);
    addBarButton("chat", {
      type: "family",
      switches: [GUILD_SWITCH],
      click: open,
      dot: {
        check: guildDot.check,
        causes: guildDot.causes,
        // A getter, because other features may register their tenants after this one; a plain
        // array would hold just those known by now.
        get events() {
          const ofTenants = townTenants.values().flatMap(({ dot }) => dot?.events ?? []);
          // The Set drops repeats: RANK_LAST_PLACES stands in the list above and also comes from
          // the sword pool.
          return [...new Set([...OWN_EVENTS, ...ofTenants])];
        },
      },
    });
  },
});
