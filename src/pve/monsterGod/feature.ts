/*
 * Plugs the monster god into the game: its message proxy, popup, map, rewards, damage ranks, jump
 * and hub tab. What register adds is mostly callbacks, which read configuration or god info when
 * they are called. The start hook then hands announceBoss what it needs to tell players that the
 * god is out.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot } from "@/core/redpoint/RedDot";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BossJump } from "../bossHall/protocol";
import { CampType } from "../campaign/camps";
import { bossScene } from "../modes/boss/bossMaps";
import { luckyRolls } from "../modes/hud/luckyRolls";
import { announceBoss } from "../modes/page/announceBoss";
import { addDamageRanks } from "../modes/steps/addDamageRanks";
import { MONSTER_SWITCH, MonsterTab } from "../monsterCamp/protocol";
import { MonsterGodMsgProxy } from "./MonsterGodMsgProxy";
import { GOD_RANKS, MonsterGodObiter } from "./MonsterGodObiter";
import { GOD_GUILD_REWARDS, GOD_RANK_REWARDS, GOD_TREASURE } from "./protocol";
import { checkMonsterGodOut, isGodOut } from "./redPoints";
import type { MonsterGodPop } from "./views/MonsterGodPop";

/**
 * The view is imported as a type, which vanishes at runtime, so its module is still loaded by the
 * import() in popups.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    MonsterGodPop: MonsterGodPop;
  }
}

export default defineFeature({
  proxies: [MonsterGodMsgProxy],
  popups: { MonsterGodPop: () => import("./views/MonsterGodPop") },
  maps: { [CampType.MonsterGod]: bossScene(MonsterGodObiter, { sharedMoves: true, bossRewards: "button" }) },
  register() {
    addResultOpener([CampType.MonsterGod], byOutcome("CrossBossWinFrame"));
    // A missing DEMON_GODS_HP entry gives an empty list, so there are no marks rather than an
    // error.
    luckyRolls.register(CampType.MonsterGod, {
      prize: () => GOD_TREASURE,
      marks: () => ConfigManager.instance.getDataByName(ConfigConst.DEMON_GODS_HP) ?? [],
    });
    // One entry for each rank in GOD_RANKS, the player's own and the guild's, each with its own
    // rewards.
    addDamageRanks(
      { type: RankType.MGOD_SELF, title: "monster_god_rank", rewards: GOD_RANK_REWARDS },
      { type: RankType.MGOD_FAMILY, title: "monster_god_guilds", rewards: GOD_GUILD_REWARDS },
    );
    addJump(BossJump.God, () => SwitchHelps.openMonster(MonsterTab.God), {
      openType: MONSTER_SWITCH,
      page: UIConst.MONSTER_CAM,
    });
    // The tab's number serves as both key and order, so changing MonsterTab.God also moves the
    // tab. Its dot joins two sources: the god being out, checked again on MONSTER_GOD_INFO, and
    // the dots of the two ranks.
    addHubTab(UIConst.MONSTER_CAM, {
      key: MonsterTab.God,
      order: MonsterTab.God,
      name: "godBtn",
      label: "monster_god_tab",
      page: lazyPage("MonsterGodView", () => import("./views/MonsterGodView")),
      redDot: anyDot({ check: checkMonsterGodOut, events: ["MONSTER_GOD_INFO"] }, ranksDot(...GOD_RANKS)),
    });
  },
  // The switch is given separately here, so isOut takes the bare isGodOut and not the check that
  // is already tied to the switch.
  start: () =>
    announceBoss({
      event: GEvent.MONSTER_GOD_INFO,
      isOut: isGodOut,
      switchId: MONSTER_SWITCH,
      popup: "MonsterGodPop",
    }),
});
