/*
 * Opens activities in whatever screen shows them, and says how a number of types differ from the
 * default. `register` offers the two openers as shared helpers, fills the jump slot and adds the
 * page entries. A request for a type that is not running ends in a tip; others go to the type's
 * own screen, to a holiday or combined one, or to the ordinary frame. A frame that is already open
 * is turned by an event instead of being opened again.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { activityJumpSlot } from "@/core/links/addJump";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { DRAW_JUMP } from "@/draw/hub/protocol";
import { LOTTERY_JUMP, SUIT_LOTTERY_JUMP } from "@/draw/universe/protocol";
import { LAND_GOD_JUMP } from "@/fairy/explore/landGod/protocol";
import { DailyJump } from "@/guide/daily/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { ForgingJump } from "@/items/forging/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { ANY_BOSS_JUMP } from "@/pve/bossHall/protocol";
import { lazyPage } from "@/widgets/kit/Tab";
import { HOLIDAY_PAGES } from "../buttons/activityPages";
import { COMBINED_GROUP } from "../combined/rules";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { TierStatus } from "../model/protocol";
import { type ActivityPage, activityPageOf, addActivityPages } from "./activityPages";
import { ifAllowed, listedActivities } from "./listedActivities";
import type { FunnyFrame } from "./views/FunnyFrame";
import type { FunnyTypesFrame } from "./views/FunnyTypesFrame";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Turns the open activity frame to another group and type. */
    FUNNY_JUMP: [target: readonly [group: number, type: number]];
    /** Turns the open hub of activities to the tab of a type. */
    FUNNY_PAGE_JUMP: [type: number];
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens the activities of an entry group, on the tab of a type; or wherever that type is shown. */
    openFunnyFrame(group?: number, type?: number): void;
    /** Opens a screen of just these types. */
    openFunnyTypes(types?: readonly number[], type?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FunnyFrame: FunnyFrame;
    FunnyTypesFrame: FunnyTypesFrame;
  }
}

/** Where paying is not allowed, activities about paying have no page to lead to. */
function isRunning(type: number, group = 0): boolean {
  const { funny } = App;
  // Group 0 means that none was named, so the type alone is looked up. An undefined result counts
  // as not running, whether there is no such activity or it is not allowed.
  return ifAllowed(group ? funny.getFunnyByP5AndType(type, group) : funny.getExistFunnyVoByType(type)) !== undefined;
}

/**
 * The order of the cases matters. The tip for a type that is not running comes before that type's
 * own screen could open, and that screen comes before any frame chosen by group. The ordinary
 * frame is last, and a group with nothing listed gets the tip there as well.
 */
function openFunnyFrame(group = 0, type = 0): void {
  const { open } = activityPageOf(type);
  // Type 0 skips this test, so a group can be opened without naming a tab. The group is not passed
  // on, so a type that runs in another group still gets through.
  if (type && !isRunning(type)) showTip("themeday13");
  else if (open) open();
  else if (HOLIDAY_PAGES.includes(group)) SwitchHelps.openHolidayFunnyFrame(group, type);
  else if (group === COMBINED_GROUP) SwitchHelps.openCombFunny(type);
  else if (listedActivities(group).length === 0) showTip("themeday13");
  else if (App.ui.hasUI(UIConst.FUNNY)) DispatcherManager.dispatch(GEvent.FUNNY_JUMP, [group, type]);
  else App.ui.open(UIConst.FUNNY, group, type);
}

/**
 * One running type is enough to open the screen. Called with `[7, 9]` alone, it opens on 7; an
 * empty list ends in the tip, because `some` finds nothing in it.
 */
function openFunnyTypes(types: readonly number[] = [], type = types[0] ?? 0): void {
  if (!types.some((each) => isRunning(each))) showTip("themeday13");
  else if (App.ui.hasUI(UIConst.FUNNY_TYPES_FRAME)) DispatcherManager.dispatch(GEvent.TOG_CHANGE, type, types);
  else App.ui.open(UIConst.FUNNY_TYPES_FRAME, type, types);
}

/** Also until the player has looked at what can still be had. */
const isExchangeRed = (activity: FunnyVo) =>
  (!App.funny.exchangeDic[activity.id] && !App.funny.checkHasGetOver(activity)) ||
  activity.bagList.some((tier) => tier.status === TierStatus.Claimable && !App.funny.isExchangeMuted(tier.id));
/**
 * Shared by both exchange types. Once `exchangeDic` has an entry for the activity, the dot needs a
 * claimable tier that is not muted; before that, anything still to be had is enough.
 */
const exchange: ActivityPage = {
  page: lazyPage("FunnyExchangeView", () => import("../tiers/views/FunnyExchangeView")),
  redDot: isExchangeRed,
};

export default defineFeature({
  frames: {
    [UIConst.FUNNY]: () => import("./views/FunnyFrame"),
    [UIConst.FUNNY_TYPES_FRAME]: () => import("./views/FunnyTypesFrame"),
  },
  register() {
    addOpenHelpers({ openFunnyFrame, openFunnyTypes });
    // Hands the jump code in core the running test and the opener, so that it need not import them
    // from here.
    activityJumpSlot.fill({ isRunning, open: openFunnyFrame });
    // Each entry names only what differs from the default. The discount shop's `redDot` has to
    // return false and not be left out: false is not nullish, so `activityRedPoint` does not fall
    // back to `hasReceiveBag`.
    addActivityPages({
      [ActivityType.DrawTasks]: { goTo: LOTTERY_JUMP },
      [ActivityType.SummonTasks]: { goTo: DRAW_JUMP },
      [ActivityType.StrengthenTasks]: { goTo: ForgingJump.Strengthen },
      [ActivityType.SmeltTasks]: { goTo: BagJump.Smelting },
      [ActivityType.SlayTasks]: { goTo: SourceJump.ChapterBoss },
      [ActivityType.BossTasks]: { goTo: ANY_BOSS_JUMP },
      [ActivityType.DiligenceTasks]: { goTo: DailyJump.Tasks },
      [ActivityType.OfferingTasks]: { goTo: LAND_GOD_JUMP },
      [ActivityType.ComposeTasks]: { goTo: BagJump.Compose },
      [ActivityType.RefiningTasks]: { goTo: REFINING_JUMP },
      [ActivityType.SuitDrawTasks]: { goTo: SUIT_LOTTERY_JUMP },
      [ActivityType.CompanionDrawTasks]: { goTo: DRAW_JUMP },
      [ActivityType.DayCharge]: {
        page: lazyPage("RechargeTiersView", () => import("../tiers/views/RechargeTiersView")),
      },
      [ActivityType.DiscountShop]: { redDot: () => false },
      [ActivityType.LoginWindow]: { redDot: ({ p5 }) => RedPointUtils.checkLoginDayGiftRP(p5) },
      [ActivityType.Exchange]: exchange,
      [ActivityType.Exchange2]: exchange,
    });
  },
});
