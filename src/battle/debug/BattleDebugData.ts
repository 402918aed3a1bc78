import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Registry } from "@/core/features/Registry";
import { Slot } from "@/core/features/Slot";
import { BattleData } from "../records/BattleData";
import { PlayerSkillQueue } from "../skills/PlayerSkillQueue";
import { BattleDebugSkillAI } from "./BattleDebugSkillAI";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** On while the test bench runs. */
    BATTLE_DEBUG?: boolean;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The player's big skills are to be read again. */
    BIGSKILL_SVO_UPDATE: [];
  }
}

/** Puts something of the bench's own in place of the player's, and answers the function that puts it back. */
export type BenchSwap = () => () => void;

/** What other features, such as the companions, exchange while the bench runs. */
export const benchSwaps = new Registry<string, BenchSwap>("swaps of the battle bench");

export interface BenchCompanions {
  /** Who fights for the player in a slot outside the bench. */
  nameOf(slot: number): string | undefined;
  /** Sends those of these slots into the fight, and nobody else. */
  lineUp(slots: ReadonlySet<number>): void;
}

export const benchCompanionsSlot = new Slot<BenchCompanions>("companions of the battle bench");

/** The state of the test bench, on which the player has an almost endless life and the skills that the tester picks. */
export class BattleDebugData {
  static readonly def_hp = 9_999_999_999;
  static BEGIN_BATTLE = false;
  static nSkillAi: BattleDebugSkillAI | undefined;

  private static restorers: (() => void)[] = [];

  static enter(): void {
    if (StaticData.BATTLE_DEBUG) return;
    StaticData.BATTLE_DEBUG = true;
    BattleDebugData.restorers = [swapBattleData, swapSkills, ...benchSwaps.values()].map((swap) => swap());
    DispatcherManager.dispatch(GEvent.SKILL_SVO_UPDATE);
  }

  static exit(): void {
    if (!StaticData.BATTLE_DEBUG) return;
    StaticData.DAMAGE_MULT = true;
    for (const restore of BattleDebugData.restorers) restore();
    BattleDebugData.reset();
    StaticData.BATTLE_DEBUG = false;
    DispatcherManager.dispatch(GEvent.BIGSKILL_SVO_UPDATE);
    DispatcherManager.dispatch(GEvent.SKILL_SVO_UPDATE);
  }

  static reset(): void {
    BattleDebugData.BEGIN_BATTLE = false;
    BattleDebugData.nSkillAi = undefined;
    BattleDebugData.restorers = [];
  }
}

function swapBattleData(): () => void {
  const unit = App.player.playerBattleVo;
  const own = unit.attr;
  unit.attr = BattleData.of({ hp: BattleDebugData.def_hp });
  return () => {
    unit.attr = own;
  };
}

function swapSkills(): () => void {
  const { skillai, psq } = App;
  App.psq = new PlayerSkillQueue();
  App.skillai = BattleDebugData.nSkillAi = new BattleDebugSkillAI(App.psq);
  return () => Object.assign(App, { skillai, psq });
}
