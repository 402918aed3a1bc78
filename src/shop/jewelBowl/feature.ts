/*
 * Ties the jewel bowl into the rest of the game. The module declarations tell the type checker
 * about the members, events, checks and screens that the definition below adds at run time.
 * `register` then connects the investments, red point checks, links, shop and top bar button, and
 * the ways in all lead to `openJewelBowl`. That function alone decides which screen the player
 * gets.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { addBarButton } from "@/mainui/addBarButton";
import { bossScene, MapSingleBossObiter } from "@/pve/modes/boss/bossMaps";
import { addShop } from "../goods/addShop";
import { SellType } from "../goods/rules";
import { passTracks } from "../passes/passTracks";
import { investmentTracks } from "./investments";
import { JewelBowlManager } from "./JewelBowlManager";
import { JewelBowlMsgProxy } from "./JewelBowlMsgProxy";
import { JBOWL_BOSS, JBOWL_JUMP, JBowlSwitch, JBowlTab, jbowlJump } from "./protocol";
import { jewelBowlChecks, jewelBowlDot } from "./redPoints";
import type { JBowlLuckyPop } from "./views/JBowlLuckyPop";
import type { JBowlOpenFrame } from "./views/JBowlOpenFrame";
import type { JBowlTickeyAwardPop } from "./views/JBowlTickeyAwardPop";
import type { JewelBowlFrame } from "./views/JewelBowlFrame";

/**
 * An interface cannot extend a `typeof` expression directly, so the type needs a name first.
 */
type JewelBowlChecks = typeof jewelBowlChecks;

/**
 * Gives `App.jewelbowl` its type; the value comes from `models` below, and the two names must
 * agree.
 */
declare module "@/core/App" {
  interface AppMembers {
    jewelbowl: JewelBowlManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The tickets, the bank or the winners have changed. */
    JBOWL_TICKEYINFO: [];
    /** Somebody has drawn a great prize. */
    JBOWL_CLOSE_INFO: [];
    /**
     * Named in `addShop` below as the event on which this shop's goods are to be shown anew.
     */
    JBOWL_SHOP_INFO: [];
    GROWTH_FUND_UPDATE: [];
    GROWTH_FUND_STEP_UPDATE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends JewelBowlChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens the jewel bowl on one of its tabs; before it is activated, the page that offers it. */
    openJewelBowl(tab?: number): void;
    /** Offers an investment for sale. */
    openTreasurePool(passType: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  // The screen classes are imported as types only, so naming them here does not load their
  // modules.
  interface Frames {
    JBowlOpenFrame: JBowlOpenFrame;
    JewelBowlFrame: JewelBowlFrame;
  }
  interface Popups {
    JBowlLuckyPop: JBowlLuckyPop;
    JBowlTickeyAwardPop: JBowlTickeyAwardPop;
  }
}

function openJewelBowl(tab?: number): void {
  // Stands before the other tests, so a closed switch stops the bar button and the links alike.
  if (!isopen(JBowlSwitch.Main)) return;
  // A frame that is already open is told to change its tab instead of being opened again; without
  // a tab it goes to 0. If it is not open, activation decides between the bowl and the page that
  // offers it.
  if (App.ui.hasUI("JBowlOpenFrame")) DispatcherManager.dispatch(GEvent.TOG_CHANGE, tab ?? 0);
  else if (App.jewelbowl.isActived) App.ui.open("JBowlOpenFrame", tab);
  else App.ui.open("JewelBowlFrame");
}

export default defineFeature({
  models: () => ({ jewelbowl: JewelBowlManager.instance }),
  proxies: [JewelBowlMsgProxy],
  frames: {
    // Loaded on demand, which keeps the views out of the initial load.
    JBowlOpenFrame: () => import("./views/JBowlOpenFrame"),
    JewelBowlFrame: () => import("./views/JewelBowlFrame"),
  },
  popups: {
    JBowlLuckyPop: () => import("./views/JBowlLuckyPop"),
    JBowlTickeyAwardPop: () => import("./views/JBowlTickeyAwardPop"),
  },
  maps: { [JBOWL_BOSS]: bossScene(MapSingleBossObiter) },
  register() {
    // Takes no arguments, so whatever a button or link hands to its callback cannot be mistaken
    // for a tab. The helper is looked up at the time of the call, which lets this line stand
    // before `addOpenHelpers`.
    const open = () => SwitchHelps.openJewelBowl();
    // `Object.entries` gives the keys as strings, while pass types are numbers.
    for (const [type, track] of Object.entries(investmentTracks)) passTracks.register(Number(type), track);
    addRedPointChecks(jewelBowlChecks);
    addOpenHelpers({ openJewelBowl, openTreasurePool: (passType) => SwitchHelps.openFLGBuyPop(passType) });
    functionEntries.register(JBowlSwitch.Main, open);
    addJump(JBOWL_JUMP, open, { openType: JBowlSwitch.Main });
    // The link number is 730 plus the tab: 735 for the boss and 736 for the shop.
    addJump(jbowlJump(JBowlTab.Boss), () => openJewelBowl(JBowlTab.Boss), { openType: JBowlSwitch.Main });
    addJump(jbowlJump(JBowlTab.Shop), () => openJewelBowl(JBowlTab.Shop), { openType: JBowlSwitch.Main });
    addShop(SellType.JewelBowl, { event: GEvent.JBOWL_SHOP_INFO });
    // The button and its dot both depend on the main switch.
    addBarButton("top", {
      type: "jewel_bowl",
      switches: [JBowlSwitch.Main],
      click: open,
      dot: jewelBowlDot,
    });
  },
});
