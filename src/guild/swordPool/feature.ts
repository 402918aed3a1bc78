/*
 * Hooks the guild's sword pool into the rest of the game: its model, pushes, screen, red dot, town
 * building, nine-swords slot and two rank lists. News from the server is merged into
 * App.swordpool.mainInfo, and SWORD_POOL_UPDATE then tells the screens and dots to read that
 * shared state again. The entrances go through one open helper, so the switch and the membership
 * rule are stated once. When the guild is cleared, the state is emptied and announced by the same
 * event.
 */
import { swordPoolSlot } from "@/collection/nineSwords/swordPoolSlot";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { MessageProxy } from "@/core/net/MessageProxy";
import { addRedPointChecks, whileOpen } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { guildScreens } from "../model/FamilyManager";
import { isMember } from "../model/isMember";
import { townTenants } from "../town/buildings";
import { SWORD_POOL_SWITCH, SwordPoolPush } from "./protocol";
import { canRaisePool, canWorship, POOL_RANK_REWARDS, poolBonus } from "./rules";
import { SwordPoolManager } from "./SwordPoolManager";
import type { SwordPoolFrame } from "./views/SwordPoolFrame";

/**
 * Adds a type and no value. The instance comes from models below, under the same key.
 */
declare module "@/core/App" {
  interface AppMembers {
    swordpool: SwordPoolManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * The empty tuple means the event carries no data, so listeners read App.swordpool themselves.
     */
    SWORD_POOL_UPDATE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** The pool can be raised or worshipped. */
    checkSwordPoolRP(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openSwordPool(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SwordPoolFrame: SwordPoolFrame;
  }
}

class SwordPoolMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(SwordPoolPush.info, (info) => {
      // A push may hold just a few fields, and those it leaves out keep their old values: {
      // worship: true } leaves num and level as they were. The merge comes before the dispatch,
      // since listeners read mainInfo at once.
      Object.assign(App.swordpool.mainInfo, info);
      DispatcherManager.dispatch(GEvent.SWORD_POOL_UPDATE);
    });
  }
}

const checkSwordPoolRP = whileOpen(SWORD_POOL_SWITCH, () => {
  const { mainInfo: pool, checkOpen } = App.swordpool;
  if (!App.family.isJoin || !checkOpen) return false;
  // A rank list waiting to be opened lights the dot even when the pool can be neither raised nor
  // worshipped.
  if (App.rank.getIsNeedOpen(RankType.SWORD_POOL_RANK_2)) return true;
  // At level 4 the next level takes 200 + 300 * 4 = 1400 experience and 20 + 5 * 4 = 40 points, so
  // a leader with both sees the dot.
  return canRaisePool(pool, App.family.familyInfo.pd, App.playerVo.point) || canWorship(pool);
});

export default defineFeature({
  models: () => ({ swordpool: SwordPoolManager.instance }),
  proxies: [SwordPoolMsgProxy],
  frames: { SwordPoolFrame: () => import("./views/SwordPoolFrame") },
  register() {
    // Looks the helper up when called, so it may be defined before addOpenHelpers has run.
    const open = () => SwitchHelps.openSwordPool();
    const events = [GEvent.SWORD_POOL_UPDATE, GEvent.POINT_CHANGE, GEvent.RANK_LAST_PLACES];
    // A function, because the end of the week arrives with a push, later than this registration.
    // The model keeps milliseconds, the rank list takes seconds.
    const endSecond = () => App.swordpool.getRankEndTime / MS_PER_SECOND;
    addRedPointChecks({ checkSwordPoolRP });
    addOpenHelpers({
      openSwordPool: openHelper({ screen: "SwordPoolFrame", switches: [SWORD_POOL_SWITCH], allows: isMember }),
    });
    functionEntries.register(SWORD_POOL_SWITCH, open);
    guildScreens.add("SwordPoolFrame");
    // The building is found by its key in BUILDINGS, and FamilyBossBtn is the one labelled as the
    // sword pool.
    townTenants.register("FamilyBossBtn", { open, dot: { check: checkSwordPoolRP, events } });
    // The bonus is worked out at each call: level 7 gives 0.5 * 7, shown as "+3.5%".
    swordPoolSlot.fill({ bonus: () => `+${poolBonus(App.swordpool.getLevel)}%`, open, events });
    addRankMode(RankType.SWORD_POOL_RANK_1, {
      title: "swordpool_people",
      score: "swordpool10",
      ownScore: "swordpool10",
      endSecond,
      places: 20,
      limit: () => Language.getString("swordpool09"),
    });
    // This is the list with rewards, and the one whose pending state the red dot check asks for.
    addRankMode(RankType.SWORD_POOL_RANK_2, {
      title: "swordpool_guilds",
      score: "swordpool10_1",
      ownScore: "swordpool10_1",
      endSecond,
      isGlobal: true,
      rewards: POOL_RANK_REWARDS,
      texts: guildTexts,
    });
  },
  start() {
    DispatcherManager.addListener(GEvent.FAMILY_CLEARED, () => {
      // A new object, because merging could not remove the old guild's fields. With num, level and
      // exp missing, the rules count them as 0, so the pool can be neither raised nor worshipped.
      App.swordpool.mainInfo = {};
      DispatcherManager.dispatch(GEvent.SWORD_POOL_UPDATE);
    });
  },
});
