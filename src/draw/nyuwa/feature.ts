/*
 * Hooks the goddess's draw into the shared registries: its model, frame, red dots, jump, activity
 * pages, rank lists and bar button. The openers registered for it lead to openNyuwa, which tests
 * the switch and the running activities before it touches the frame. The mini-client draw takes
 * another path: it is a tab in the aura hub, with its own opener and its own condition for being
 * shown. The module declarations give the added members their types, while the values arrive
 * through defineFeature and register().
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ACTIVITY_EVENTS } from "@/activity/frame/activityRedPoint";
import { ActivityType } from "@/activity/model/ActivityType";
import { raceRewards } from "@/activity/races/raceRewards";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { dotOfChecks } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { AuraTab } from "@/cultivation/aura/protocol";
import { LuckType } from "@/draw/shared/protocol";
import { addBarButton } from "@/mainui/addBarButton";
import { addRankMode, leastToRank } from "@/social/ranks/rankModes";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { drawPages } from "../shared/drawPages";
import { NyuwaManager } from "./NyuwaManager";
import { nyuwaChecks } from "./redPoints";
import { NYUWA_JUMP, NYUWA_LISTS, NYUWA_LUCK, NYUWA_SWITCH } from "./rules";
import type { NyuwaDrawFrame } from "./views/NyuwaDrawFrame";

/**
 * An interface can extend a named type but not a typeof expression, so the alias is needed for
 * RedPointChecks below.
 */
type NyuwaChecks = typeof nyuwaChecks;

declare module "@/core/App" {
  interface AppMembers {
    nyuwa: NyuwaManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends NyuwaChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens the goddess's draw on the tab of an activity type. */
    openNyuwa(type?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    NyuwaDrawFrame: NyuwaDrawFrame;
  }
}

/**
 * A closed switch ends the call at once, and an empty list of activities gives only a tip.
 * Otherwise updateFrame is tried first, and the frame is opened with the same type only if that
 * call reports no success.
 */
function openNyuwa(type = 0): void {
  if (!isopen(NYUWA_SWITCH)) return;
  if (App.nyuwa.activities.length === 0) showTip("public035");
  else if (!App.ui.updateFrame(UIConst.NYUWA_DRAW, [type])) App.ui.open(UIConst.NYUWA_DRAW, type);
}

/**
 * A function and not a value, so the switch is read on each call and not once at loading.
 */
const isOpen = () => isopen(NYUWA_SWITCH, false);
const drawPage = {
  page: lazyPage("NyuwaDrawView", () => import("./views/NyuwaDrawView")),
  redDot: nyuwaChecks.checkNyuwaRP,
};
/**
 * Each key here gets isOpen and an opener in register(), so the empty entry for the login activity
 * still leads to the draw's frame.
 */
const pages = {
  [ActivityType.Nyuwa]: drawPage,
  [ActivityType.NyuwaCross]: drawPage,
  [ActivityType.NyuwaReady]: {
    page: lazyPage("NyuwaDrawReadyView", () => import("./views/NyuwaDrawReadyView")),
    // An announcement offers nothing to draw, so its page answers false outright.
    redDot: () => false,
  },
  [ActivityType.NyuwaPack]: {
    page: lazyPage("BasePackView", () => import("@/activity/purchase/views/BasePackView")),
  },
  [ActivityType.NyuwaLogin]: {},
};

/**
 * One opener serves both the luck type and the activity type. The tab needs a current activity in
 * any case; where charging is closed it also needs checkWxNyuwaRed, so it goes away once a single
 * draw is no longer affordable.
 */
function addMiniClientDraw(): void {
  const open = () => SwitchHelps.openRoleAura(AuraTab.ExclusiveDraw);
  drawPages.register(LuckType.MiniClient, open);
  addActivityPages({ [ActivityType.ExclusiveLottery]: { open } });
  addHubTab(UIConst.ROLE_AURA, {
    key: AuraTab.ExclusiveDraw,
    order: AuraTab.ExclusiveDraw,
    name: "exclusiveTab",
    label: "wx_nyuwa_tab",
    background: sceneryName("nyuwa_spring"),
    // Where nobody may pay, only what was earned before is left to draw with.
    shown: () => App.funny.getCurrExLotFunnyVo() !== undefined && (isChargingOpen() || nyuwaChecks.checkWxNyuwaRed()),
    page: lazyPage("WxNyuwaDrawView", () => import("./views/WxNyuwaDrawView")),
    redDot: { check: nyuwaChecks.checkWxNyuwaRed, events: [GEvent.GOODS_UPDATE, GEvent.FUNNY_TEMP_UPDATE] },
  });
}

export default defineFeature({
  models: () => ({ nyuwa: NyuwaManager.instance }),
  frames: { [UIConst.NYUWA_DRAW]: () => import("./views/NyuwaDrawFrame") },
  register() {
    // The type is read when the draw is opened, not when this is registered. Without a main
    // activity it is undefined, and the default 0 of openNyuwa takes its place.
    const openDraw = () => openNyuwa(App.nyuwa.mainFunny?.type);
    addRedPointChecks(nyuwaChecks);
    addOpenHelpers({ openNyuwa });
    // The wrapper drops whatever the caller passes, which would otherwise be taken for an activity
    // type.
    functionEntries.register(NYUWA_SWITCH, () => openNyuwa());
    addJump(NYUWA_JUMP, openDraw, {
      openType: NYUWA_SWITCH,
      page: UIConst.NYUWA_DRAW,
      isOn: () => App.nyuwa.activities.length > 0,
    });
    drawPages.register(NYUWA_LUCK, openDraw);
    // Object keys come back as strings, so each type is made a number again before it goes to
    // openNyuwa. The spread stands first, so the shared isOpen and the opener win over fields of
    // the same name in a page.
    addActivityPages(
      Object.fromEntries(
        Object.entries(pages).map(([type, page]) => [type, { ...page, isOpen, open: () => openNyuwa(Number(type)) }]),
      ),
    );
    // Each list is tied to the activity type that is its key, so end time and limit come from that
    // activity even while the other one is the main one.
    for (const [type, list] of Object.entries(NYUWA_LISTS)) {
      addRankMode(list, {
        title: "nyuwa_rank",
        score: "nyw_3",
        rewards: raceRewards(list),
        // Looked up on each call; undefined when no activity of this type exists.
        endSecond: () => App.funny.getExistFunnyVoByType(Number(type))?.showEnd,
        isGlobal: Number(type) === ActivityType.NyuwaCross,
        limit: () => leastToRank("nyw_3", App.funny.getExistFunnyVoByType(Number(type))?.p2),
      });
    }
    addMiniClientDraw();
    addBarButton("top", {
      type: "NYUWA_DRAW",
      switches: [NYUWA_SWITCH],
      // Any listed activity is enough for the button, so it can stand there for the announcement,
      // the login or the packs without the draw itself.
      check: () => App.nyuwa.activities.length > 0,
      recheckOn: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      click: () => openNyuwa(),
      dot: dotOfChecks(
        [nyuwaChecks.checkNyuwaRP, nyuwaChecks.checkNyuwaPackRed, nyuwaChecks.checkNyuwaLoginRed],
        ACTIVITY_EVENTS,
      ),
      icon: () => (App.nyuwa.mainFunny?.type === ActivityType.NyuwaCross ? "NYUWA_DRAW_cross" : undefined),
      events: ACTIVITY_EVENTS,
    });
  },
});
