/*
 * Hooks the territory into the rest of the game: its manager, messages, screens, red dots, jump,
 * role entry, growth owner and chat link. The `declare module` blocks give the shared registries
 * their types, and `defineFeature` carries the matching values, so a new screen or check needs
 * both. One opener and one red dot are built in `register` and reused by the entries, which keeps
 * them alike.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { chatShows } from "@/social/chat/chatLinks";
import { TERRITORY, TERRITORY_JUMP, TERRITORY_SWITCH, TERRITORY_TRACK } from "./protocol";
import { riseVerdict, TERRITORY_EVENTS, territoryChecks } from "./redPoints";
import { territoryAttrs, territorySkill } from "./rules";
import { TerritoryManager } from "./TerritoryManager";
import { TerritoryMsgProxy } from "./TerritoryMsgProxy";
import { getTerritoryName, getTerritoryPicture } from "./territoryArt";
import { unfoldLandInFights } from "./unfoldLand";
import type { TerritoryFrame } from "./views/TerritoryFrame";
import type { TerritoryShowTerrPop } from "./views/TerritoryShowTerrPop";

/**
 * An interface cannot extend a `typeof` expression directly, so the type needs a name of its own.
 */
type TerritoryChecks = typeof territoryChecks;

declare module "@/core/App" {
  interface AppMembers {
    territory: TerritoryManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    TERRITORY_EXP: [];
    /** Another appearance is in use. */
    TERRITORY_USE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Draws its members from `territoryChecks`, so a check added there is typed here without further
  // work.
  interface RedPointChecks extends TerritoryChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    TerritoryFrame: TerritoryFrame;
  }
  interface Popups {
    TerritoryShowTerrPop: TerritoryShowTerrPop;
  }
}

/**
 * The views are loaded through `import()` on demand; the imports at the top bring in only their
 * types, so they do not pull the views into the start.
 */
export default defineFeature({
  models: () => ({ territory: TerritoryManager.instance }),
  proxies: [TerritoryMsgProxy],
  frames: { TerritoryFrame: () => import("./views/TerritoryFrame") },
  popups: { TerritoryShowTerrPop: () => import("./views/TerritoryShowTerrPop") },
  register() {
    // The function entry, the jump and the role entry all go through this opener, so the switch is
    // named for them in one place.
    const openTerritory = openHelper({ screen: "TerritoryFrame", switches: [TERRITORY_SWITCH] });
    const click = () => openTerritory();
    const redDot = { check: territoryChecks.checkTerriToryMainRP, events: TERRITORY_EVENTS };
    // A function, so that the step is read at each call and not once at registration. Before the
    // first step it gives 1, so the attributes, skill text, name and picture are those of step 1.
    const step = () => Math.max(1, App.territory.getTerritoryStep(TERRITORY));
    addRedPointChecks(territoryChecks);
    functionEntries.register(TERRITORY_SWITCH, click);
    addJump(TERRITORY_JUMP, click, { openType: TERRITORY_SWITCH, page: "TerritoryFrame", canGrow: redDot.check });
    addRoleEntry("territoryBtn", { switchId: TERRITORY_SWITCH, click, redDot });
    addGrowthOwner(TERRITORY_TRACK, {
      // Gives the true step, which can be 0, unlike `step` above, which never falls below 1.
      star: (territory) => App.territory.getTerritoryStep(territory),
      events: ["TERRITORY_EXP"],
      starVerdict: riseVerdict,
      shownAttrs: () => territoryAttrs(step()),
      skillText: () => territorySkill(step())?.desc,
      nameIcon: () => getTerritoryName(step()),
      picture: () => getTerritoryPicture(step()),
    });
    // The chat link may come without an item, and the pop-up is then given undefined.
    chatShows.register(TERRITORY_TRACK, ({ item }) => void App.ui.showPopup("TerritoryShowTerrPop", item?.gr));
  },
  start: unfoldLandInFights,
});
