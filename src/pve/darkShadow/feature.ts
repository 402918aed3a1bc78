/*
 * Ties the harmony boss into the game: its manager, messages, screens, map, red points, rankings
 * and links. The type declarations add its names to shared interfaces, and the object passed to
 * defineFeature supplies what stands behind them. HARMONY_BOSS is the key for its map, results and
 * lucky rolls, while HARMONY_SWITCH is the one for its opening. Values that depend on the current
 * camp are passed as functions, so they are read when needed and not at registration.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { RankType } from "@/social/ranks/RankType";
import { BossJump } from "../bossHall/protocol";
import { bossScene } from "../modes/boss/bossMaps";
import { luckyRolls } from "../modes/hud/luckyRolls";
import { announceBoss } from "../modes/page/announceBoss";
import { addDamageRanks } from "../modes/steps/addDamageRanks";
import { DarkShadowManager } from "./DarkShadowManager";
import { DarkShadowMsgProxy } from "./DarkShadowMsgProxy";
import { HarmonyBossObiter } from "./HarmonyBossObiter";
import { HARMONY_BOSS, HARMONY_GUILD_REWARDS, HARMONY_RANK_REWARDS, HARMONY_SWITCH } from "./protocol";
import { harmonyChecks, isHarmonyOut } from "./redPoints";
import { harmonyLeast, harmonyMarks } from "./rules";
import type { HarmonyBossFrame } from "./views/HarmonyBossFrame";
import type { HarmonyBossOpenPop } from "./views/HarmonyBossOpenPop";
import type { HmBossDamagePop } from "./views/HmBossDamagePop";

/**
 * An interface can extend a named type but not a typeof expression, so the alias is needed for
 * RedPointChecks below.
 */
type HarmonyChecks = typeof harmonyChecks;

/**
 * These blocks merge with the interfaces of other modules and exist for the type checker alone. A
 * name added here also needs its counterpart in defineFeature, or code that compiles will find
 * nothing when it runs.
 */
declare module "@/core/App" {
  interface AppMembers {
    dsa: DarkShadowManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    HARMONY_BOSS_INFO: [];
    HARMONY_BOSS_COUNT: [];
    HARMONY_DRAW_INFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Takes its members from harmonyChecks, so a check added there is typed here without a further
  // line.
  interface RedPointChecks extends HarmonyChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openHarmonyBoss(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    HarmonyBossFrame: HarmonyBossFrame;
  }
  interface Popups {
    HarmonyBossOpenPop: HarmonyBossOpenPop;
    HmBossDamagePop: HmBossDamagePop;
  }
}

export default defineFeature({
  models: () => ({ dsa: DarkShadowManager.instance }),
  proxies: [DarkShadowMsgProxy],
  frames: { [UIConst.HARMONYBOSS]: () => import("./views/HarmonyBossFrame") },
  popups: {
    // Loaded on demand through import(). The imports of these classes at the top are type imports
    // and must stay so, or the views would be loaded together with the feature.
    HarmonyBossOpenPop: () => import("./views/HarmonyBossOpenPop"),
    HmBossDamagePop: () => import("./views/HmBossDamagePop"),
  },
  maps: { [HARMONY_BOSS]: bossScene(HarmonyBossObiter, { sharedMoves: true, bossRewards: "button" }) },
  register() {
    // Looks the helper up at the time of the call, so it can be written before addOpenHelpers has
    // added it. The function entry and the jump share it and so pass through the same switch.
    const open = () => SwitchHelps.openHarmonyBoss();
    addRedPointChecks(harmonyChecks);
    addOpenHelpers({ openHarmonyBoss: openHelper({ screen: UIConst.HARMONYBOSS, switches: [HARMONY_SWITCH] }) });
    functionEntries.register(HARMONY_SWITCH, open);
    addResultOpener([HARMONY_BOSS], byOutcome("CrossBossWinFrame"));
    // Without a current camp the prize is undefined. The marks come from the config each time they
    // are asked for.
    luckyRolls.register(HARMONY_BOSS, {
      prize: () => App.dsa.curHmBossCamp?.sp4?.toString(),
      marks: harmonyMarks,
    });
    addDamageRanks(
      {
        type: RankType.HARMONY_BOSS_RANK_SELF,
        title: "harmony_boss_rank",
        rewards: HARMONY_RANK_REWARDS,
        // An empty object stands in while there is no camp, and harmonyLeast then gives 0 for both
        // players and guilds.
        least: () => harmonyLeast(App.dsa.curHmBossCamp ?? {}).self,
      },
      {
        type: RankType.HARMONY_BOSS_RANK_FAMILY,
        title: "harmony_boss_guilds",
        rewards: HARMONY_GUILD_REWARDS,
        least: () => harmonyLeast(App.dsa.curHmBossCamp ?? {}).guild,
      },
    );
    addJump(BossJump.Harmony, open, { openType: HARMONY_SWITCH, page: UIConst.HARMONYBOSS });
  },
  start: () =>
    announceBoss({
      event: GEvent.HARMONY_BOSS_INFO,
      isOut: isHarmonyOut,
      switchId: HARMONY_SWITCH,
      popup: "HarmonyBossOpenPop",
      screen: UIConst.HARMONYBOSS,
    }),
});
