// Pure: the content build writes the script, and draws the effects.

import type { SkillShow } from "@/battle/records/skillTables";
import type { XY } from "@/core/utils/GMath";
import type { Look } from "@/world/avatar/FigureUtils";
import type { DropRecord } from "@/world/drops/protocol";
import type { MapFigure, NodeContent, PlayerNode } from "@/world/map/MapData";
import type { UnitAttrs } from "@/world/map/protocol";

declare module "@/world/map/MapData" {
  interface MapData {
    readonly opening?: {
      readonly script: readonly ScriptNode[];
      /** What the player meets, by the `id` of a script node. */
      readonly nodes: Readonly<Record<number, ScriptedContent>>;
      /** How the companions' skills look. */
      readonly skillShows: readonly SkillShow[];
    };
  }
}

export const OPENING_MAP = 9999;

/** The progress of a player who has seen or skipped the opening. */
export const OPENING_DONE = 1;

export const OpeningEffect = { Glow: "newbie_goods", Reveal: "newbie_huode" } as const;

/** The speaker of a bubble. */
export const Speaker = { Player: 1, Boss: 2 } as const;

export interface ScriptedMonster extends Omit<MapFigure, "attr"> {
  attr?: UnitAttrs;
  /** A boss's head, and the layers of its HP bar. */
  icon?: number;
  hpc?: number;
}

export interface ScriptedContent extends Pick<NodeContent, "name" | "npcs" | "ntype"> {
  monsters?: readonly ScriptedMonster[];
}

export interface ScriptedCompanion extends Partial<XY> {
  /** Its id, name and model. */
  i: number;
  n?: string;
  m: string;
  attr?: UnitAttrs;
  /** The effect that it steps out of, and after how long. */
  showeff?: string;
  showdelay?: number;
}

export interface AvatarShowRequest extends Look {
  name: string;
  /** Where the figure stands within the show, and the `HidePart` bits that are left off it. */
  ax?: number;
  ay?: number;
  flag?: number;
  /** The show's place, from the centre of the stage. */
  offx?: number;
  offy?: number;
  /** Milliseconds until the reveal. */
  delay?: number;
}

export type CallRequest = readonly [action: string, model: string, ms?: number];

/**
 * One step of the opening. It may have any of the settings and one action. An action that takes no time needs `next`,
 * since nothing else would bring the following step.
 */
export interface ScriptNode extends PlayerNode {
  // Settings
  progress?: number;
  pauseRun?: boolean;
  startRun?: boolean;
  /** The most that one hit takes from a boss that is created from now on. */
  bossmaxdam?: number;
  next?: boolean;
  /** Fights until no foe is left or, with `wait`, for that long. */
  atk?: boolean;

  // Actions that take no time
  playerattr?: UnitAttrs;
  /** The ids of skills for the player's next blows. */
  skills?: readonly number[];
  lockc?: boolean;
  atkboss?: boolean;
  figure?: readonly AvatarShowRequest[];
  bustEff?: string;

  // Actions that end by themselves
  movec?: XY;
  wait?: number;
  popup?: string;
  story?: string;
  sj?: readonly ScriptedCompanion[];
  dropitem?: readonly DropRecord[];
  /** After the delay the figures on show fly to the player. */
  pickup?: { delay: number };
  retreat?: boolean;
  /** A `Speaker`, and the sound of its words. */
  chatpop?: number;
  voice?: string;
  /** A companion's id. It casts the skill `sid`, with the show at the index `eff`. */
  sjskill?: number;
  sid?: number;
  eff?: number;

  /** How long the camera moves or the bubble is waited for. */
  delay?: number;
  /** The pop-up's parameter, or the bubble's words. */
  predata?: unknown;
}
