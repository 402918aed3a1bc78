/*
 * Ties the depot into the app: its model, its message proxy, its screens and the ways that lead to
 * them. The module declarations give the types for what is registered at run time, so a new event,
 * helper or pop-up needs its entry in both places. Results of guild operations are answered here
 * too, by changing the choices in App.fdepot and then telling the screens.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { announceCount } from "../model/announceCount";
import { guildScreens } from "../model/FamilyManager";
import { guildResults } from "../model/FamilyMsgProxy";
import { isMember } from "../model/isMember";
import { GuildResult } from "../model/protocol";
import { FamilyDepotManager } from "./FamilyDepotManager";
import { FamilyDepotMsgProxy } from "./FamilyDepotMsgProxy";
import { DepotJump, DepotSwitch, DepotTab } from "./protocol";
import type { FamilyDepotFrame } from "./views/FamilyDepotFrame";
import type { FDepotDonatePop } from "./views/FDepotDonatePop";
import type { FDepotSmeltingPop } from "./views/FDepotSmeltingPop";

/**
 * Merged into the app's own interface; the value behind it comes from the models below.
 */
declare module "@/core/App" {
  interface AppMembers {
    fdepot: FamilyDepotManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    FAMILY_DEPOT_INFO: [];
    FAMILY_DEPOT_BOX: [];
    /** The depot points. */
    FAMILY_DEPOT_COUNT: [];
    SECTDEPOT_RECORD: [];
    SECTDEPOT_DONATESELECT: [];
    SECTDEPOT_SMELTINGSELECT: [];
    /** What has been smelted towards the next chest. */
    SECT_RECYLE_INFO: [];
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFamilyDepot(tab?: number): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilyDepotFrame: FamilyDepotFrame;
  }
  interface Popups {
    FDepotDonatePop: FDepotDonatePop;
    FDepotSmeltingPop: FDepotSmeltingPop;
  }
}

/**
 * The depot's own switch stands for the whole screen, and the listed tabs have one more each. The
 * depot's own tab needs no entry.
 */
const openDepot = openHelper({
  screen: UIConst.FAMILYDEPOT,
  switches: [DepotSwitch.Depot],
  pages: {
    [DepotTab.Bids]: DepotSwitch.Bids,
    [DepotTab.BidShop]: DepotSwitch.BidShop,
    [DepotTab.Spare]: DepotSwitch.Spare,
  },
});

export default defineFeature({
  models: () => ({ fdepot: FamilyDepotManager.instance }),
  proxies: [FamilyDepotMsgProxy],
  frames: { [UIConst.FAMILYDEPOT]: () => import("./views/FamilyDepotFrame") },
  popups: {
    // Loaded on demand. The imports of the views above are types alone and vanish when compiled;
    // importing one as a value would load it together with this feature.
    FDepotDonatePop: () => import("./views/FDepotDonatePop"),
    FDepotSmeltingPop: () => import("./views/FDepotSmeltingPop"),
  },
  register() {
    addOpenHelpers({
      // Membership is asked first, so for a player without a guild nothing is opened and the
      // depot's switches are not consulted.
      openFamilyDepot: (tab) => isMember() && openDepot(tab),
    });
    functionEntries.register(DepotSwitch.Depot, () => SwitchHelps.openFamilyDepot());
    // Like the entry before it, goes through the helper and so keeps the test for membership;
    // calling openDepot directly would skip it.
    addJump(DepotJump.Depot, () => SwitchHelps.openFamilyDepot(), { openType: DepotSwitch.Depot });
    guildScreens.add(UIConst.FAMILYDEPOT);
    guildResults.register(GuildResult.Smelted, () => {
      // An empty choice clears the ids and the goods ids together, so the two lists stay in step.
      App.fdepot.chooseForSmelting([]);
      DispatcherManager.dispatch(GEvent.SECTDEPOT_SMELTINGSELECT);
    });
    guildResults.register(GuildResult.DepotGiftFailed, () => {
      // Sending a donation has emptied the choice and kept a copy. If 5 and 8 were sent and
      // refused, 5 and 8 are chosen again, and the event lets the screen show them.
      App.fdepot.sectDonateArr = App.fdepot.sectDonateArrCopy;
      DispatcherManager.dispatch(GEvent.SECTDEPOT_DONATESELECT);
    });
  },
  start() {
    // Given as a function because the points are counted from the goods at each reading; a plain
    // number would stay at its first value.
    announceCount(() => App.fdepot.dm, GEvent.FAMILY_DEPOT_COUNT);
  },
});
