import type { EventName } from "@/core/events/DispatcherManager";
import type { SquadMember } from "./protocol";

/** What the skill bar of a fight in formation must know of its mode. */
export interface FormationSkills {
  /** The skills on offer, in the order of the bar. The last one revives the player. */
  skills(): readonly number[];
  /** When a skill is ready again, in server milliseconds. */
  readyAt(skill: number): number;
  /** Whether the player stands in a squad. Others only watch. */
  takesPart(): boolean;
  /** Whether the player lies on the ground. */
  isFallen(): boolean;
  cast(skill: number): void;
  /** The panels stay on maps of these types. */
  readonly sceneTypes: readonly number[];
}

/** What the lists of squads must know of their mode. */
export interface SquadMode {
  /** The members of a squad of the player's guild, in their order. */
  membersOf(squad: number): readonly SquadMember[];
  join(squad: number): void;
  /** Whether it is still time to choose a squad. */
  mayJoin(): boolean;
  readonly events: readonly EventName[];
  /** In a mode where officers order the squads. */
  readonly swaps?: SquadSwaps;
}

/** One member is chosen after the other, and the two change places. */
export interface SquadSwaps {
  isAllowed(): boolean;
  isChosen(member: number): boolean;
  /** Chooses a member, or takes that back. */
  choose(member: number): void;
}

/** A squad, as the lists show it. */
export interface ShownSquad {
  mode: SquadMode;
  squad: number;
}
