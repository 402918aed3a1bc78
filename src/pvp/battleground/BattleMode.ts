import type { EventName } from "@/core/events/DispatcherManager";

/** What a player brings to a battle, and has earned there. The server's pushes keep it. */
export interface BattleRecord {
  score: number;
  /** The claimed stages of the score, as bits from 0. */
  stage: number;
  /** The skills that wait to be cast, in their order. */
  skills: number[];
  /** When the cooldown of each began, on the frame clock. */
  skillcd: Record<number, number>;
  /** Who has struck the player, and when on the frame clock. */
  atkSelfDict: Record<number, number>;
}

/** All that the map and the panels of a battle must know of its mode. */
export interface BattleMode {
  readonly record: BattleRecord;
  /** The scores that earn something, and the previews of that: this, "_" and the stage from 1. */
  stages(): readonly number[];
  readonly stagePreview: number;
  claimStage(stage: number): void;
  /** The skills on offer. */
  skills(): readonly number[];
  buySkill(id: number): void;
  readonly scoreEvent: EventName;
  readonly skillEvent: EventName;
  /** Announces that a skill has left the queue. */
  skillsChanged(): void;
  /** Says that only the fallen can be revived. */
  readonly aliveKey: string;
}
