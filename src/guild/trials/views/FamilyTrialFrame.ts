/*
 * Builds the hub with the tabs for trial, tower and boss, each with its page factory and red
 * point. Tower and boss stay in the hub while their fight is closed and show a preview page
 * instead.
 */
import { App } from "@/core/App";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { TrialsSwitch, TrialsTab } from "../protocol";
import { BOSS_EVENTS, TOWER_EVENTS, TRIAL_EVENTS, trialsChecks } from "../redPoints";
import { FamilyBossMultiView } from "./FamilyBossMultiView";
import { FamilyTrialView } from "./FamilyTrialView";
import { FamilyBossPreView, TrialTowerPreView } from "./FightPreView";
import { TrialTowerView } from "./TrialTowerView";

/**
 * Taken off their object, these checks are later called without it and must not rely on this.
 */
const { checkFTrialPageRP, checkTrialTowerRP, checkFamilyBossRP } = trialsChecks;

/** The fights that a guild carries on together. Further ones join it as hub tabs. */
export class FamilyTrialFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: TrialsTab.Trial,
          name: "trialTab",
          label: "guild_trial",
          switchId: TrialsSwitch.Trial,
          page: () => new FamilyTrialView(),
          redDot: { check: checkFTrialPageRP, events: TRIAL_EVENTS },
        },
        {
          key: TrialsTab.Tower,
          name: "towerTab",
          label: "trialtower_1",
          background: sceneryName("trial_tower"),
          // The test runs when the page is made, not when the frame is. The tower passes true here
          // and the boss tab passes nothing, so the two calls are not interchangeable.
          page: () => (App.familyboss.familyBossOpened(true) ? new TrialTowerView() : new TrialTowerPreView()),
          redDot: { check: checkTrialTowerRP, events: TOWER_EVENTS },
        },
        {
          key: TrialsTab.Boss,
          name: "bossTab",
          label: "guild_boss",
          background: sceneryName("guild_boss"),
          page: () => (App.familyboss.familyBossOpened() ? new FamilyBossMultiView() : new FamilyBossPreView()),
          redDot: { check: checkFamilyBossRP, events: BOSS_EVENTS },
        },
      ],
      { background: sceneryName("guild_trial") },
    );
  }
}
