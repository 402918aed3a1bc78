/*
 * Plugs the guild's trials into the rest of the game: the boss, the tower and the trial bosses.
 * The module declarations extend the shared types at compile time, and the feature object supplies
 * the matching model, screens and maps. Its register step hands over red dots, ways to open the
 * pages, rank lists, result screens and the daily queue row, and start adds the listener for woken
 * bosses. Much is passed as functions, so that App.familyboss, the clock and the settings are read
 * when asked for and not at registration.
 */
import { fightBoxesSlot } from "@/battle/hud/hudSlots";
import { MapMsgProxy } from "@/battle/maps/MapMsgProxy";
import { addResultOpener, leaveResult, openCptrialResult, showResultFrame } from "@/battle/results/resultOpeners";
import { resultPlaces } from "@/battle/results/resultSlots";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { CondHelp } from "@/core/conditions/CondHelp";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { UIConst } from "@/core/ui/UIConst";
import { DateUtil } from "@/core/utils/DateUtil";
import { addQueueRow, QueueType } from "@/guide/daily/queueRows";
import { isMember } from "@/guild/model/isMember";
import { SpecialTipsBar } from "@/mainui/sideTips/SpecialTipsBar";
import { SpecialTipType } from "@/mainui/sideTips/SpecialTipType";
import { CampType } from "@/pve/campaign/camps";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { MapTimeTravelCamp } from "@/pve/modes/boss/MapTimeTravelCamp";
import { guildTexts, playerAndGuild } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, weekEnds } from "@/social/ranks/rankModes";
import { hubTabs } from "@/widgets/kit/hubTabs";
import { guildScreens } from "../model/FamilyManager";
import { GUILD_SWITCH } from "../model/rules";
import { townTenants } from "../town/buildings";
import { FamilyBossManager } from "./FamilyBossManager";
import { FamilyBossMsgProxy } from "./FamilyBossMsgProxy";
import { MapFamilyBossObiter } from "./MapFamilyBossObiter";
import { MapFamilyTrialObiter } from "./MapFamilyTrialObiter";
import { TrialsJump, TrialsSwitch, TrialsTab } from "./protocol";
import { BOSS_EVENTS, isSettling, TOWER_EVENTS, TRIAL_EVENTS, trialsChecks } from "./redPoints";
import {
  campOfFight,
  fightsUntil,
  GUILD_BOSS,
  type GuildFight,
  settledAt,
  TRIAL_RANK_REWARDS,
  TRIAL_TOWER,
} from "./rules";
import { campOfKind, trialIcon } from "./trialBosses";
import type { FamilyBossFrame } from "./views/FamilyBossFrame";
import type { FamilyBossStepAwardPop } from "./views/FamilyBossStepAwardPop";
import type { FamilyTrialFrame } from "./views/FamilyTrialFrame";
import type { FamilyBossWinFrame, TrialTowerWinFrame } from "./views/resultFrames";
import type { TrialTowerStepAwardPop } from "./views/TrialTowerStepAwardPop";

/**
 * Taken from the object itself, so a check added to trialsChecks is declared for the red points
 * below without a second list.
 */
type TrialsChecks = typeof trialsChecks;

declare module "@/core/App" {
  interface AppMembers {
    familyboss: FamilyBossManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    FAMILYBOSS_PANELINFO: [];
    FAMILYBOSS_BUYCOUNT: [];
    TRIALTOWER_PANELINFO: [];
    FAMILYTRAIL_BOSSLIST: [];
    FAMILYTRAIL_COUNTINFO: [];
    /** Another member has woken a trial boss of this kind, or calls for help with it. */
    FTRIAL_AWAKEBOSS: [kind: number];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TrialsChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param page A `TrialsTab`. */
    openFamilyTrial(page?: number): void;
    /** The guild's part of the sky palace. */
    openFamilyBoss(page?: number): void;
  }
}
/**
 * The keys here type the screen names used with App.ui and showResultFrame; a new screen needs
 * both an entry here and a loader in the feature object.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilyBossFrame: FamilyBossFrame;
    FamilyTrialFrame: FamilyTrialFrame;
  }
  interface Popups {
    FamilyBossStepAwardPop: FamilyBossStepAwardPop;
    TrialTowerStepAwardPop: TrialTowerStepAwardPop;
    FamilyBossWinFrame: FamilyBossWinFrame;
    TrialTowerWinFrame: TrialTowerWinFrame;
  }
}

const SHARED = { sharedMoves: true };

/** Text keys; `limit` says what it takes to get a place. */
interface FightRank {
  type: RankType;
  title: string;
  limit: string;
}

/** The lists of a fight that goes on for some days: the guilds, and who has done most in them. */
function addFightRanks(
  fight: GuildFight,
  { guilds, players }: Record<"guilds" | "players", FightRank>,
  endMs: () => number,
): void {
  // Builds what both lists share. The rank type stays out of it, as addRankMode takes that apart.
  const modeOf = ({ title, limit }: FightRank) => ({
    title,
    score: "familyboss47",
    limit: () => Language.getString(limit),
    // The end comes in milliseconds and is turned into seconds first. In a period of 3 days with
    // 50 hours left, this gives the moment 49 hours from now, an hour before the end. With half an
    // hour left, or 71.5 hours, places are being settled and it gives 0.
    endSecond: () => fightsUntil(endMs() / MS_PER_SECOND, App.clock.serverSecond, fight.days()),
    endedKey: "familyboss38",
  });
  addRankMode(guilds.type, { ...modeOf(guilds), rewards: fight.ranks.guilds, texts: guildTexts });
  addRankMode(players.type, { ...modeOf(players), rewards: fight.ranks.players, texts: playerAndGuild });
}

/** The week's lists of scores against the trial bosses. */
function addTrialRanks(): void {
  const { FAMILYTRAIL_C_RANK: guilds, FAMILYTRAIL_RANK: players } = RankType;
  const common = { score: "familyboss108", endSecond: weekEnds };
  // Unlike the fights above, this pair is not alike: the guilds' list has rewards and no limit
  // text, the players' list has a limit text and 20 places but no rewards.
  addRankMode(guilds, {
    ...common,
    title: "guild_trial_guilds",
    rewards: TRIAL_RANK_REWARDS,
    texts: guildTexts,
  });
  addRankMode(players, {
    ...common,
    title: "guild_trial_people",
    places: 20,
    limit: () => Language.getString("familyboss80"),
  });
}

/**
 * Works out the tower's row in the daily queue. The first case that fits wins, so the order
 * matters: what bars the player comes before any waiting time, and the challenges left are looked
 * at last. Each result has the title and one of obstacle, until or state.
 */
function towerStatus() {
  const { count, stime } = App.familyboss.trialTowerInfo;
  const now = App.clock.serverSecond;
  const tower = campOfFight(TRIAL_TOWER);
  const title = Language.getString(
    "public228",
    Language.getString("trialtower_1"),
    count,
    TRIAL_TOWER.limits().challenges,
  );
  if (!App.family.isJoin) return { title, obstacle: Language.getString("martialart52") };
  // The camp row may be missing from the templates, hence the optional access when the text of its
  // condition is built.
  if (!CondHelp.isReachByTemp(tower)) return { title, obstacle: CondHelp.getCondText(tower?.con, tower?.conval) };
  if (!App.familyboss.familyBossOpened(true)) return { title, until: App.familyboss.familyBossOpenTime(true) };
  if (isSettling(stime, TRIAL_TOWER)) {
    // Half an hour before the end, this gives one hour after the end; half an hour into a period,
    // one hour after its start.
    return { title, until: settledAt(stime / MS_PER_SECOND, now, TRIAL_TOWER.days()) };
  }
  // Challenges left do not ensure a dot: past stage 50, with enough challenges made for the last
  // box, the check is false though the row keeps its state.
  if (count > 0) return { title, state: "public219", dot: trialsChecks.checkTrialTowerChallengeRP() };
  return { title, until: now + DateUtil.getEndDaySec() };
}

export default defineFeature({
  // The key must match the member declared for App above, through which the rest of the code
  // reaches the manager.
  models: () => ({ familyboss: FamilyBossManager.instance }),
  proxies: [FamilyBossMsgProxy],
  frames: {
    // Views are imported inside functions, so their modules load on demand, and the type-only
    // imports above do not pull them in.
    [UIConst.FAMILYTRIAL]: () => import("./views/FamilyTrialFrame"),
    FamilyBossFrame: () => import("./views/FamilyBossFrame"),
  },
  popups: {
    FamilyBossStepAwardPop: () => import("./views/FamilyBossStepAwardPop"),
    TrialTowerStepAwardPop: () => import("./views/TrialTowerStepAwardPop"),
    // Both result frames live in one module, so these two loaders import the same file.
    FamilyBossWinFrame: () => import("./views/resultFrames"),
    TrialTowerWinFrame: () => import("./views/resultFrames"),
  },
  maps: {
    [CampType.GuildTrial]: bossScene(MapFamilyTrialObiter, SHARED),
    [CampType.GuildBoss]: bossScene(MapFamilyBossObiter, SHARED),
    [CampType.TrialTower]: bossScene(MapTimeTravelCamp, { infinityHp: true, pveDamageRank: true }),
  },
  register() {
    addRedPointChecks(trialsChecks);
    guildScreens.add(UIConst.FAMILYTRIAL);
    addOpenHelpers({
      openFamilyTrial: openHelper({ screen: UIConst.FAMILYTRIAL, switches: [GUILD_SWITCH], allows: isMember }),
      openFamilyBoss(page) {
        // Without a tab to show, the hub is not opened and the player gets a notice instead.
        if (hubTabs("FamilyBossFrame").length > 0) void App.ui.open("FamilyBossFrame", page);
        else showTip("public027");
      },
    });
    // Ties switch, tab and jump by their shared name: for "Tower", function entry 576 and jump
    // 31901 both open page 1. BossBuff is left out, as it has no tab or jump.
    for (const name of ["Trial", "Tower", "Boss"] as const) {
      const open = () => SwitchHelps.openFamilyTrial(TrialsTab[name]);
      functionEntries.register(TrialsSwitch[name], open);
      addJump(TrialsJump[name], open, { openType: TrialsSwitch[name], page: UIConst.FAMILYTRIAL });
    }
    // The building opens the screen without naming a page. Its dot joins the checks of all three
    // trials, so it needs the events of all three to stay up to date.
    townTenants.register("FamilyTrialBtn", {
      open: () => SwitchHelps.openFamilyTrial(),
      dot: { check: trialsChecks.checkFamilyTrialRP, events: [...TRIAL_EVENTS, ...BOSS_EVENTS, ...TOWER_EVENTS] },
    });
    addFightRanks(
      GUILD_BOSS,
      {
        guilds: { type: RankType.familyboss_corss_rank, title: "guild_boss_guilds", limit: "guild_boss_limit" },
        players: { type: RankType.family_boss_rank, title: "guild_boss_people", limit: "familyboss79" },
      },
      () => App.familyboss.getFBRankEndTime(),
    );
    addFightRanks(
      TRIAL_TOWER,
      {
        guilds: { type: RankType.TRIAL_TOWER_CORSS_RANK, title: "trial_tower_guilds", limit: "trialtower_6" },
        players: { type: RankType.TRIAL_TOWER_RANK, title: "trial_tower_people", limit: "trialtower_3" },
      },
      () => App.familyboss.getTTRankEndTime(),
    );
    addTrialRanks();
    addResultOpener([CampType.GuildTrial], openCptrialResult);
    // Missing and empty awards are treated alike, and both lead to the frame without rewards.
    addResultOpener([CampType.GuildBoss], (_outcome, result) =>
      showResultFrame(result.awards?.length ? "FamilyBossWinFrame" : "NoRewardResultFrame", result),
    );
    // A tower fight without awards shows no frame at all: the player leaves the map and the result
    // is closed at once.
    addResultOpener([CampType.TrialTower], (_outcome, result) => {
      if (result.awards?.length) showResultFrame("TrialTowerWinFrame", result);
      else {
        MapMsgProxy.mapExit();
        leaveResult(true);
      }
    });
    // Counts the stage awards still to be taken during a tower fight. At stage 5 with 2 taken, 4
    // are passed and 2 wait; at stage 3 with 6 taken, the sum is -4 and becomes 0.
    fightBoxesSlot.fill({
      offered: () => App.scene.sceneType === CampType.TrialTower,
      // Whoever has come from a guild that had climbed higher has claimed more than this one has passed.
      count: () => Math.max(0, App.familyboss.trialTowerInfo.l - 1 - App.familyboss.trialTowerInfo.cgs),
      open: () => void App.ui.showPopup("TrialTowerStepAwardPop"),
    });
    // Uses the round that MapFamilyBossObiter stored when the map began, since the panel's own
    // round can move on during the fight.
    resultPlaces.register(CampType.GuildBoss, () => ({
      floor: App.familyboss.foughtRound,
      floorKey: "guild_boss_round",
    }));
    resultPlaces.register(CampType.GuildTrial, () => ({
      nameIcon: trialIcon(App.familyboss.curBossType),
      slainKey: "guild_trial_slain",
    }));
    // The guild events are needed beside the tower's because the status also depends on whether
    // the player is in a guild.
    addQueueRow({
      type: QueueType.TrialTower,
      switchId: TrialsSwitch.Tower,
      status: towerStatus,
      events: [...TOWER_EVENTS, GEvent.FAMILY_INFO, GEvent.FAMILY_CLEARED],
      go: () => SwitchHelps.openFamilyTrial(TrialsTab.Tower),
    });
  },
  // Answers the event that FamilyBossMsgProxy raises when a member wakes a boss or calls for help,
  // with a tip at the side of the screen.
  start: () =>
    DispatcherManager.addListener(GEvent.FTRIAL_AWAKEBOSS, (kind) => {
      if (!isopen(TrialsSwitch.Trial, false)) return;
      SpecialTipsBar.instance.showTips({
        tipType: SpecialTipType.FAMILYTRIAL_BOSS,
        data: campOfKind(kind)?.tid,
        // The tip stays valid while the latest list holds a living boss of this kind, whoever woke
        // it; one at 0 life no longer counts.
        isCurrent: () => App.familyboss.trailBossList.some(({ bt, h }) => bt === kind && h > 0),
      });
    }),
});
