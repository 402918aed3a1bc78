/*
 * Hooks the first recharge into the rest of the game. The module augmentations declare its model,
 * events, frames, pop-ups and helpers to the shared types, and the default export supplies what
 * stands behind them. register() fills the slots, conditions, red point checks, helpers and bar
 * buttons, while start() adds the listener for the offer. What the bar shows is worked out from
 * App.frcharge and App.directBuy, and again on the events given with each button.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import type { GiftPackTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SoundIds } from "@/core/sound/SoundIds";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { addBarButton } from "@/mainui/addBarButton";
import { PackStage } from "@/shop/packs/rules";
import { firstChargePushSlot } from "@/shop/push/firstChargePushSlot";
import { firstChargeSlot, isChargingOpen } from "@/widgets/buy/OutputAlert";
import { JumpCondition, jumpConditions } from "@/widgets/items/jumpChoice";
import { FirstChargeAction } from "./FirstChargeAction";
import { FirstRechargeManager } from "./FirstRechargeManager";
import { FirstRechargeMsgProxy } from "./FirstRechargeMsgProxy";
import { isFirstChargeDue, offerFirstCharge, offerToTheNeedy, openFirstRechargePop } from "./offerFirstCharge";
import { FirstChargeSwitch } from "./protocol";
import { firstChargeChecks } from "./redPoints";
import {
  FIRST_CHARGE_DAY,
  firstChargeDay,
  firstChargePacks,
  TREASURES,
  treasureCondition,
  treasurePacks,
} from "./rules";
import type { FirstChargePop2 } from "./views/FirstChargePop2";
import type { FirstChargePopFrame } from "./views/FirstChargePopFrame";
import type { FirstRechargeFrame } from "./views/FirstRechargeFrame";
import type { FirstTreasureFrame } from "./views/FirstTreasureFrame";

/**
 * An interface can extend a named type but not a typeof expression, hence the alias. A check added
 * to firstChargeChecks reaches RedPointChecks through it without a second declaration.
 */
type FirstChargeChecks = typeof firstChargeChecks;

declare module "@/core/App" {
  interface AppMembers {
    frcharge: FirstRechargeManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The draws after the first recharge have changed. */
    FIRST_RECHARGE: [];
    FIRST_CHARGE_INFO: [];
    /** A feature has come to a moment that suits the offer of the first recharge. */
    OPEN_FIRST_CHARGE_POP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FirstChargeChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFirstRechargePop(): void;
    openFCTreasuer(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FirstTreasureFrame: FirstTreasureFrame;
    FirstRechargeFrame: FirstRechargeFrame;
  }
  interface Popups {
    FirstChargePop2: FirstChargePop2;
    FirstChargePopFrame: FirstChargePopFrame;
  }
}

/**
 * Both are needed: the stages of packs and the recharge info feed the same checks, and either may
 * change without the other.
 */
const EVENTS = [GEvent.GOODPACKAGE_UPDATE, GEvent.FIRST_CHARGE_INFO];

/**
 * True for an empty list as well, so a treasure without packs counts as done and doesn't hold its
 * button on the bar.
 */
const allDone = (packs: readonly GiftPackTemp[]): boolean =>
  packs.every((pack) => App.directBuy.getPackStage(pack) === PackStage.Done);

/** Whether the first recharge still has something for the player. */
function checkFirstChargeShow(): boolean {
  if (!isChargingOpen() || !isFirstChargeDue()) return false;
  // With the packs switched on, the button stays until the last pack of the last tier is done,
  // even though the player has long paid.
  if (isopen(FirstChargeSwitch.Packs, false)) return !allDone(firstChargePacks());
  // The older offer ends only when it is both paid and taken. Level 1 with act_time 0 still shows
  // the button, for the gift waits; with act_time set it goes.
  return !App.frcharge.firstChargeMoney || !App.frcharge.firstChargeDay;
}

/**
 * A treasure needs a win time above 0 and a pack that isn't done; one such treasure among the four
 * is enough.
 */
const hasTreasure = (): boolean =>
  TREASURES.some((treasure) => App.frcharge.getTreasureShowTime(treasure) > 0 && !allDone(treasurePacks(treasure)));

function addButtons(): void {
  addBarButton("left", {
    type: "first_charge",
    check: checkFirstChargeShow,
    recheckOn: EVENTS,
    click: offerFirstCharge,
    dot: { check: () => App.frcharge.chargeArr.some(firstChargeChecks.checkFirstCharge2BtnRp), events: EVENTS },
  });
  addBarButton("top", {
    type: "first_treasure",
    check: hasTreasure,
    recheckOn: EVENTS,
    // The arrow looks the helper up at the click and passes no page, whatever the button hands to
    // its handler.
    click: () => SwitchHelps.openFCTreasuer(),
    dot: { check: () => TREASURES.some(firstChargeChecks.checkFCtreasureRp), events: EVENTS },
  });
  addBarButton("top", {
    type: "first_draw",
    check: () => (App.frcharge.info.cs ?? 0) > 0,
    recheckOn: [GEvent.FIRST_RECHARGE],
    click: () => void App.ui.open("FirstRechargeFrame"),
    dot: { check: () => App.frcharge.canDraw, events: [GEvent.FIRST_RECHARGE] },
  });
}

export default defineFeature({
  models: () => ({ frcharge: FirstRechargeManager.instance }),
  proxies: [FirstRechargeMsgProxy],
  frames: {
    // Views are loaded on demand by these imports. The imports of them at the top are for types
    // only and must stay so, or the views would load together with the feature.
    FirstTreasureFrame: () => import("./views/FirstTreasureFrame"),
    FirstRechargeFrame: () => import("./views/FirstRechargeFrame"),
  },
  popups: {
    FirstChargePop2: () => import("./views/FirstChargePop2"),
    FirstChargePopFrame: () => import("./views/FirstChargePopFrame"),
  },
  register() {
    // The slots let the code that owns them reach the offer without importing this feature.
    firstChargeSlot.fill({ isMade: () => App.directBuy.isFirstCharge, offer: offerToTheNeedy });
    firstChargePushSlot.fill(FirstChargeAction.queue);
    jumpConditions.register(JumpCondition.FirstCharge, () => App.frcharge.firstChargeMoney > 0);
    addCondition(FIRST_CHARGE_DAY, {
      progress: () => firstChargeDay(App.frcharge.firstChargeInfo),
      packText: "first_day",
    });
    // Each treasure gets a condition id of its own, 32741 for treasure 1 up to 32744 for treasure
    // 4. The progress is a function, so the day is read anew whenever it is asked for.
    for (const treasure of TREASURES) {
      const progress = () => App.frcharge.getTreasureCurDay(treasure);
      addCondition(treasureCondition(treasure), { progress, packText: "first_treasure_day" });
    }
    addRedPointChecks(firstChargeChecks);
    addOpenHelpers({
      openFirstRechargePop,
      openFCTreasuer: openHelper({ screen: "FirstTreasureFrame", sound: SoundIds.fs_shouchong }),
    });
    addButtons();
  },
  start() {
    DispatcherManager.addListener(GEvent.OPEN_FIRST_CHARGE_POP, FirstChargeAction.queue);
  },
});
