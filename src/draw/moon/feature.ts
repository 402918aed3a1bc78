/*
 * Ties the moon box into the rest of the game. The `declare module` blocks widen shared
 * interfaces, and the feature definition supplies what they promise: the manager as `App.mb`, the
 * proxy and the frames. `register` then adds the red point checks, open helpers, jumps, a
 * condition, draw pages, tabs and bar buttons. The tests for showing a tab or a button are passed
 * as functions, so they read `App.mb` and the switches when asked and not at registration.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { FunnyTopBtn } from "@/activity/frame/FunnyTopBtn";
import { ActivityType } from "@/activity/model/ActivityType";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { StaticData } from "@/core/config/StaticData";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { image } from "@/engine";
import { addBarButton } from "@/mainui/addBarButton";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabButton } from "@/widgets/frame/TabButton";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { DRAW_SWITCH, DrawPage } from "../hub/protocol";
import { drawPages } from "../shared/drawPages";
import { MoonBoxManager } from "./MoonBoxManager";
import { MoonBoxMsgProxy } from "./MoonBoxMsgProxy";
import { moonPicture } from "./moonArt";
import { MOON_DRAWS_CONDITION, MOON_JUMP, MOON_LUCK, MOON_PACK_JUMP, MOON_WHEEL, MoonSwitch } from "./protocol";
import { MOON_DRAW_EVENTS, MOON_PACK_EVENTS, moonBoxDot, moonChecks } from "./redPoints";
import type { MoonBoxPreFrame } from "./views/MoonBoxPreFrame";
import type { MoonWheelFrame } from "./views/MoonWheelFrame";

/**
 * Taking the type from the object keeps the declared check names in step with those that
 * `register` adds, so a new key in `moonChecks` needs no second entry here.
 */
type MoonChecks = typeof moonChecks;

declare module "@/core/App" {
  interface AppMembers {
    mb: MoonBoxManager;
  }
}
declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The chapter from which on the draws show the moon box. */
    MOONBOX_READY: number;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * The event carries no arguments, so listeners read the new state from `App.mb`.
     */
    MOON_BOX_INFO: [];
    /** The gift for those who await the moon box may have been claimed. */
    MOON_BOX_PLAT: [];
    TIMEWHEEL_INFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends MoonChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openMoonBox(): void;
    openMoonBoxPre(): void;
    openMoonWheel(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    MoonBoxPreFrame: MoonBoxPreFrame;
    MoonWheelFrame: MoonWheelFrame;
  }
}

/** The badge stands on the rim of its tab. */
const BADGE_TOP = -9;

/**
 * Asks for the draw's switch alone; the player's chapter is a further condition that only the moon
 * box's own tab sets.
 */
const isReady = () => isopen(MoonSwitch.Draw, false);

/**
 * The page number serves as both key and order, so the `DrawPage` values decide how the tabs are
 * ranked. The type of `tab` leaves out the three fields set here, which keeps the later spread
 * from replacing them.
 */
const addMoonTab = (key: number, tab: Omit<Tab, "key" | "order" | "background">): void =>
  addHubTab(UIConst.LOTTERY_SKGM, { key, order: key, background: sceneryName("moon_box"), ...tab });

function addTabs(): void {
  addMoonTab(DrawPage.MoonBox, {
    label: "mb_title",
    button: () => {
      const button = new TabButton().set({ label: Language.getString("mb_title") });
      button.addChild(image(moonPicture("img_6"), { left: 0, top: BADGE_TOP }));
      return button;
    },
    switchId: MoonSwitch.Draw,
    // The bound is inclusive: if `MOONBOX_READY` were 5, a player in chapter 5 would pass and one
    // in chapter 4 would not.
    shown: () => App.playerVo.chapter >= StaticData.MOONBOX_READY,
    page: lazyPage("MoonBoxView", () => import("./views/MoonBoxView")),
    redDot: { check: moonChecks.checkMoonBoxDrawRed, events: MOON_DRAW_EVENTS },
  });
  addMoonTab(DrawPage.MoonPacks, {
    label: "mb_packs",
    switchId: MoonSwitch.Packs,
    // The son type doubles as the open flag: while `packs` is 0 or has not arrived, the tab stays
    // away.
    shown: () => App.mb.moonBoxPackOpen,
    page: lazyPage("MoonBoxPackView", () => import("./views/MoonBoxPackView")),
  });
  addMoonTab(DrawPage.MoonTasks, {
    label: "mb_track",
    switchId: MoonSwitch.Track,
    shown: () => App.mb.moonBoxVipOpen,
    page: lazyPage("MoonBoxTaskView", () => import("./views/MoonBoxTaskView")),
    redDot: { check: moonChecks.checkMoonBoxTaskGetBtnRed, events: MOON_PACK_EVENTS },
  });
  addMoonTab(DrawPage.TimeTreasure, {
    label: "mb_time_treasure",
    switchId: MoonSwitch.TimeTreasure,
    // Asks for a start and not for time left, because `timeTreasureStage` goes on in periods after
    // the last stage. Comparing with undefined lets a start of 0 count as present.
    shown: () => App.mb.timeTreasureInfo.fac !== undefined,
    page: lazyPage("MoonTreasureView", () => import("./views/MoonStagePacks")),
    redDot: { check: moonChecks.checkTimeTreasureRP, events: MOON_PACK_EVENTS },
  });
  addMoonTab(DrawPage.MoonUpgrade, {
    label: "mb_upgrade",
    switchId: MoonSwitch.Upgrade,
    // Unlike the time treasure, this schedule runs out: `upgradeStage` gives a time of 0 once its
    // stages are over. With stages of 1, 2 and 3 days the tab goes when 6 days have passed since
    // the start.
    shown: () => App.mb.calMoonUpgradeTimeInfo().time > 0,
    page: lazyPage("MoonUpgradeGiftView", () => import("./views/MoonStagePacks")),
    redDot: { check: moonChecks.checkMoonUpgradeRP, events: MOON_PACK_EVENTS },
  });
  addMoonTab(DrawPage.MoonTreasure, {
    label: "mb_treasure",
    // The first activity in the list gives the button its face. The list can be empty when the
    // button is built, and then a plain labelled tab takes its place.
    button: () => {
      const [treasure] = App.funny.getMoonTreasureFunny();
      return treasure ? new FunnyTopBtn(treasure) : new TabButton().set({ label: Language.getString("mb_treasure") });
    },
    // This tab has no `switchId`, so the draw's switch is tested here, before the activities are
    // looked up.
    shown: () => isReady() && App.funny.getMoonTreasureFunny().length > 0,
    page: lazyPage("MoonTreasureFunnyView", () => import("./views/MoonTreasureFunnyView")),
    redDot: { check: moonChecks.checkMoonTreasureFunnyRp, events: ["FUNNY_USER_UPDATE", "FUNNY_TEMP_UPDATE"] },
  });
}

function addButtons(): void {
  addBarButton("top", {
    type: "moon_box",
    switches: [DRAW_SWITCH, MoonSwitch.Draw],
    click: () => SwitchHelps.openMoonBox(),
    dot: moonBoxDot,
  });
  addBarButton("top", {
    type: "moon_box_pre",
    // The button stays while the draw is closed, and after that for as long as the gift can be
    // claimed. With the draw open, the last claim removes it, which is why `MOON_BOX_PLAT` has to
    // trigger a recheck.
    check: () => !isReady() || App.mb.isGiftDue(),
    recheckOn: ["MOON_BOX_PLAT"],
    click: () => SwitchHelps.openMoonBoxPre(),
    dot: { check: moonChecks.checkMoonPreRed, events: ["MOON_BOX_PLAT"] },
  });
}

export default defineFeature({
  models: () => ({ mb: MoonBoxManager.instance }),
  proxies: [MoonBoxMsgProxy],
  frames: {
    // The frames are imported dynamically here and by type alone at the top, so loading this
    // module does not load their code.
    MoonBoxPreFrame: () => import("./views/MoonBoxPreFrame"),
    MoonWheelFrame: () => import("./views/MoonWheelFrame"),
  },
  register() {
    // The arrow looks the helper up when it is called, so it may be made before `addOpenHelpers`
    // has added `openMoonBox`. Passing `SwitchHelps.openMoonBox` itself would read the member too
    // early.
    const open = () => SwitchHelps.openMoonBox();
    const hub = { screen: UIConst.LOTTERY_SKGM, pageEvent: "CHANGE_PAGE" } as const;
    const openHub = openHelper({ ...hub, switches: [DRAW_SWITCH, MoonSwitch.Draw] });
    addRedPointChecks(moonChecks);
    addOpenHelpers({
      openMoonBox: () => openHub(DrawPage.MoonBox),
      openMoonBoxPre: openHelper({ screen: "MoonBoxPreFrame" }),
      openMoonWheel: openHelper({ screen: "MoonWheelFrame", switches: [MoonSwitch.Wheel] }),
    });
    functionEntries.register(MoonSwitch.Draw, open);
    addJump(MOON_PACK_JUMP, () => SwitchHelps.openLotterySkgm(DrawPage.MoonPacks), { openType: MoonSwitch.Draw });
    addJump(MOON_JUMP, open, { openType: MoonSwitch.Draw, page: UIConst.LOTTERY_SKGM });
    addCondition(MOON_DRAWS_CONDITION, {
      // The count comes from the track record that the server pushes and is not tallied here; it
      // is 0 until a track has arrived.
      progress: () => App.mb.moonBox.track?.draws ?? 0,
      text: "mb_17",
      packText: "mb_17",
    });
    // Draw pages are keyed by the source of a draw: 3 leads to the moon box's page in the hub, 160
    // to the wheel's own frame.
    drawPages.register(MOON_LUCK, open);
    drawPages.register(MOON_WHEEL, () => SwitchHelps.openMoonWheel());
    // The check given here judges one activity, while the tab's `checkMoonTreasureFunnyRp` runs
    // the same check over the whole list.
    addActivityPages({
      [ActivityType.MoonTreasure]: {
        open: () => SwitchHelps.openLotterySkgm(DrawPage.MoonTreasure),
        isOpen: isReady,
        redDot: moonChecks.checkMoonGiftFunnyRp,
        goTo: MOON_JUMP,
      },
    });
    addTabs();
    addButtons();
  },
});
