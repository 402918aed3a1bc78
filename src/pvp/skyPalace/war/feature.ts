/*
 * Ties the war into the game's registries: its proxy, popups and map, its hub tabs, jump, red
 * dots, conditions, result frames and rankings. Registration mostly hands over functions, which
 * read `App.lx` when they are called, so the pushes that later fill those records need no new
 * registration. `start` then adds what reacts to running events: the announcement of the war and
 * the clearing of the camp's mark.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { skyPalaceTitleSlot } from "@/battle/visuals/SkillNameAction";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { lazyBossScene } from "@/pve/modes/boss/bossMaps";
import { announceBoss } from "@/pve/modes/page/announceBoss";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { Seat, seatSwitch, WarTab } from "../palace";
import { MapLXWarSkillTips } from "./hud/MapLXWarSkillTips";
import { WAR_JUMP, WAR_SCENE, WAR_SWITCH, WarState } from "./protocol";
import { warChecks } from "./redPoints";
import { FIGHTER_RANKS, GUILD_RANKS, mayJoinWar, WarCondition } from "./rules";
import type { LingxiaoPop } from "./views/LingxiaoPop";
import type { LXWarLoseFrame, LXWarWinFrame } from "./views/LXWarResultFrame";
import { WarMsgProxy } from "./WarMsgProxy";

/**
 * Derived from the object itself, so a check added to `warChecks` joins the global
 * `RedPointChecks` without a second declaration.
 */
type WarChecks = typeof warChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends WarChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param page A `WarTab`. */
    openLingXiaoWar(page?: number): void;
    openLingXiaoWarRank(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    LingxiaoPop: LingxiaoPop;
    LXWarWinFrame: LXWarWinFrame;
    LXWarLoseFrame: LXWarLoseFrame;
  }
}

/**
 * Shared by the red dot and the ranking opener, so both cover the same two lists.
 */
const RANKS = [RankType.LXW_FAMILY_RANK, RankType.LXW_SELF_RANK];

/**
 * The import runs when the map is first asked for, which keeps the map's code out of the start of
 * the game.
 */
const loadWarMap = async () => (await import("./MapLingXiaoWarObiter")).MapLingXiaoWarObiter;

export default defineFeature({
  proxies: [WarMsgProxy],
  popups: {
    LingxiaoPop: () => import("./views/LingxiaoPop"),
    // Both keys load the same module, which exports a class under each of these names. The result
    // opener below uses the names too, so they must change together.
    LXWarWinFrame: () => import("./views/LXWarResultFrame"),
    LXWarLoseFrame: () => import("./views/LXWarResultFrame"),
  },
  maps: {
    [WAR_SCENE]: lazyBossScene(loadWarMap, {
      sharedMoves: true,
      quiet: true,
      crowded: true,
      joystick: true,
      sides: "camp",
    }),
  },
  register() {
    // Looks up the helper at the call, because `openLingXiaoWar` is only added to `SwitchHelps`
    // further down. It passes no page.
    const open = () => SwitchHelps.openLingXiaoWar();
    // Lit by a claimable pack or by either ranking. The two events are those that can change the
    // packs: a purchase state or the war's counts.
    const redDot = anyDot(
      { check: warChecks.lingxiaoWarRewardRed, events: [GEvent.GOODPACKAGE_UPDATE, GEvent.LXW_MAP_SCORE] },
      ranksDot(...RANKS),
    );
    addRedPointChecks(warChecks);
    addOpenHelpers({
      openLingXiaoWar: openHelper({ screen: UIConst.LINGXIAO_WAR, switches: [seatSwitch(Seat.Emperor)] }),
      openLingXiaoWarRank: () => SwitchHelps.openWorldRank(RANKS),
    });
    functionEntries.register(WAR_SWITCH, open);
    addJump(WAR_JUMP, open, { openType: WAR_SWITCH, page: UIConst.LINGXIAO_WAR });
    addHubTab(UIConst.LINGXIAO_WAR, {
      key: WarTab.War,
      order: WarTab.War,
      label: "lxw_tab",
      switchId: WAR_SWITCH,
      redDot,
      background: sceneryName("sky_war"),
      page: lazyPage("LingXiaoWarView", () => import("./views/LingXiaoWarView")),
    });
    // Stands in the place of the war tab, with the same order and label, as long as the switch is
    // closed. Its own key keeps the two entries apart.
    addHubTab(UIConst.LINGXIAO_WAR, {
      key: "preview",
      order: WarTab.War,
      label: "lxw_tab",
      shown: () => !isopen(WAR_SWITCH, false),
      page: lazyPage("LingXiaoWarPreView", () => import("./views/LingXiaoWarPreView")),
    });
    // Kills and fought wars are counted in `lxwMapInfo`; the reward popup reads its progress
    // through condition types like these.
    addCondition(WarCondition.Kills, { progress: () => App.lx.lxwMapInfo.ckc, text: "lxw_kills_needed" });
    addCondition(WarCondition.Wars, { progress: () => App.lx.lxwMapInfo.cjc, text: "lxw_wars_needed" });
    addResultOpener([WAR_SCENE], byOutcome("LXWarWinFrame", "LXWarLoseFrame"));
    skyPalaceTitleSlot.fill({ create: () => new MapLXWarSkillTips() });
    // A function, since `rtime` is not yet known at registration and may change with each info
    // push.
    const endSecond = () => App.lx.lxwInfo.rtime;
    const mode = { score: "soaring08", endSecond, isGlobal: true };
    // Both rankings share score text, closing time and scope through `mode`, and differ in title,
    // reward steps and limit; the guild one also brings its own texts.
    addRankMode(RankType.LXW_SELF_RANK, {
      ...mode,
      title: "lxw_self_rank",
      rewards: FIGHTER_RANKS,
      limit: () => Language.getString("lxw20"),
    });
    addRankMode(RankType.LXW_FAMILY_RANK, {
      ...mode,
      title: "lxw_guild_rank",
      rewards: GUILD_RANKS,
      limit: () => Language.getString("lxw22"),
      texts: guildTexts,
    });
  },
  start() {
    announceBoss({
      event: GEvent.LXW_INFO_UPDATE,
      // The war must be open and the player able to take part. With 3 entries allowed and 3 used,
      // he is told only if he has already signed up.
      isOut: () => App.lx.lxwInfo.state === WarState.Open && mayJoinWar(App.lx.lxwInfo),
      switchId: WAR_SWITCH,
      popup: "LingxiaoPop",
      screen: UIConst.LINGXIAO_WAR,
    });
    // The mark of the camp stays on the field.
    DispatcherManager.addListener(QVEvent.SCENE_SWITCH, (_mapId, type) => {
      const { playerHandler } = App.player;
      // Entering the war keeps the camp, and a player without one needs no redraw.
      if (type === WAR_SCENE || !playerHandler.data.camp) return;
      // Cleared before the redraw, so that the model is built without the mark.
      playerHandler.data.camp = undefined;
      playerHandler.updateModel();
    });
  },
});
