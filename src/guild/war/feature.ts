/*
 * Plugs the guild war into the program: its model, proxy, screens, maps, red dot, jump, hub tab,
 * result popups and rank list are all handed over here. The ambient declarations give the shared
 * registries their types, and the object passed to defineFeature supplies the matching values at
 * run time. Two entry ways, the function entry and the jump, end in the same `open`, which goes
 * through SwitchHelps to the war tab of the frame. View and map modules are reached by dynamic
 * import only, and the view classes named in the declarations are type imports, so loading this
 * module does not load them.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { announceBoss } from "@/pve/modes/page/announceBoss";
import { playerAndGuild } from "@/social/ranks/kit/placeTexts";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, weekEnds } from "@/social/ranks/rankModes";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { duelDot } from "../duel/redPoints";
import { formationScene } from "../formation/formationScene";
import { FamilyWarManager } from "./FamilyWarManager";
import { FamilyWarMsgProxy } from "./FamilyWarMsgProxy";
import type { KillList, KillStreak } from "./protocol";
import { GUILD_WAR_EVENTS, guildWarChecks } from "./redPoints";
import {
  GUILD_WAR_JUMP,
  GUILD_WAR_SCENES,
  GUILD_WAR_SWITCH,
  KILL_DEVIL_SWITCH,
  WAR_RANK_REWARDS,
  WarTab,
} from "./rules";
import type { FamilyWarFrame } from "./views/FamilyWarFrame";
import type { FamilyWarPop } from "./views/FamilyWarPop";
import type { FamilyWarLoseFrame, FamilyWarWinFrame } from "./views/FamilyWarResultFrame";

/**
 * Types only: it makes `App.familywar` known to the compiler. The value comes from `models` below,
 * so the key has to be spelled the same in both places.
 */
declare module "@/core/App" {
  interface AppMembers {
    familywar: FamilyWarManager;
  }
}
/**
 * The tuple of each event lists the arguments its listeners get. An empty one means that listeners
 * read the news from `App.familywar` instead.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    UPDATE_FAMILY_WAR: [];
    FAMILY_WAR_REWARD: [];
    FAMILY_WAR_BATTLE: [];
    FAMILY_WAR_STRENGTH: [];
    FAMILY_WAR_BARRAGE: [streak: KillStreak];
    FAMILY_WAR_KILL_INFO: [kills: KillList];
    /** The state of the player's skills has changed, or he has cast one of them. */
    FAMILY_WAR_SKILL: [skill: number];
  }
}
/**
 * Has to match the key in `guildWarChecks`, which `register` hands over.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkFamilyWarRp(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param page A `WarTab`. */
    familyWar(page?: number): void;
  }
}
/**
 * The popup names here are the same strings as the keys of `popups` below and as those given to
 * `byOutcome` and `announceBoss`; rename them together.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilyWarFrame: FamilyWarFrame;
  }
  interface Popups {
    FamilyWarPop: FamilyWarPop;
    FamilyWarWinFrame: FamilyWarWinFrame;
    FamilyWarLoseFrame: FamilyWarLoseFrame;
  }
}

const loadWarMap = async () => (await import("./MapFamilyWarObiter")).MapFamilyWarObiter;
/**
 * Built once and shared by both war scenes, 79 and 80, which `maps` points at this same value.
 */
const warMap = formationScene(loadWarMap, { sides: "guild" });
/**
 * The win and the lose popup live in one module, so both names share this loader.
 */
const resultFrames = () => import("./views/FamilyWarResultFrame");

export default defineFeature({
  models: () => ({ familywar: FamilyWarManager.instance }),
  proxies: [FamilyWarMsgProxy],
  frames: { [UIConst.FAMILY_WAR]: () => import("./views/FamilyWarFrame") },
  popups: {
    FamilyWarPop: () => import("./views/FamilyWarPop"),
    FamilyWarWinFrame: resultFrames,
    FamilyWarLoseFrame: resultFrames,
  },
  maps: Object.fromEntries(GUILD_WAR_SCENES.map((scene) => [scene, warMap])),
  register() {
    // Looks up the helper when it is called, not now, which is why it may stand before the line
    // that adds `familyWar`.
    const open = () => SwitchHelps.familyWar(WarTab.War);
    addRedPointChecks(guildWarChecks);
    addOpenHelpers({ familyWar: openHelper({ screen: UIConst.FAMILY_WAR }) });
    functionEntries.register(GUILD_WAR_SWITCH, open);
    addJump(GUILD_WAR_JUMP, open, { openType: GUILD_WAR_SWITCH, page: UIConst.FAMILY_WAR });
    // The tab joins the frame under its `WarTab` number, 1, which is also its place in the order.
    // Its dot gathers three sources: the war's own check, the rank list and the duel. The first
    // switch is tested without a tip, so a message can only come from the second test, made when
    // the first is closed.
    addHubTab(UIConst.FAMILY_WAR, {
      key: WarTab.War,
      order: WarTab.War,
      label: "guild_war",
      background: sceneryName("guild_war"),
      isGlobal: true,
      // Whichever tab comes first asks for the war's switch.
      opens: (withTip) => isopen(KILL_DEVIL_SWITCH, false) || isopen(GUILD_WAR_SWITCH, withTip),
      page: lazyPage("FamilyWarView", () => import("./views/FamilyWarView")),
      redDot: anyDot(
        { check: guildWarChecks.checkFamilyWarRp, events: GUILD_WAR_EVENTS },
        ranksDot(RankType.GUILD_WAR),
        duelDot,
      ),
    });
    // The first name is for a victory, the second for a defeat; both war scenes use the same pair.
    addResultOpener(GUILD_WAR_SCENES, byOutcome("FamilyWarWinFrame", "FamilyWarLoseFrame"));
    addRankMode(RankType.GUILD_WAR, {
      title: "guild_war_rank",
      score: "soaring08",
      rewards: WAR_RANK_REWARDS,
      endSecond: weekEnds,
      texts: playerAndGuild,
    });
  },
  start() {
    // What the model holds belongs to one guild, so it is reset once the guild is cleared.
    // Otherwise views and red dots would go on reading the old war.
    DispatcherManager.addListener(GEvent.FAMILY_CLEARED, () => App.familywar.reset());
    announceBoss({
      event: GEvent.UPDATE_FAMILY_WAR,
      // Read anew on each call, so the answer follows the state of the model at that moment.
      isOut: () => App.familywar.isFighting,
      switchId: GUILD_WAR_SWITCH,
      popup: "FamilyWarPop",
      screen: UIConst.FAMILY_WAR,
    });
  },
});
