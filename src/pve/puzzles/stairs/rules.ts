import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ComConst } from "@/core/utils/ComConst";
import type { Look } from "@/world/avatar/FigureUtils";
import type { Plays } from "../plays";

declare module "@/core/config/Tables" {
  interface Tables {
    /** The towers, in the order in which they are climbed. After the last one they come again with larger numbers. */
    climbtemp: TowerRow;
  }
}
declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** From the plainest. */
    CLIMB_LOOKS: readonly ClimbLook[];
  }
}
declare module "@/activity/model/protocol" {
  interface ActivityDetails {
    climb?: Climb;
  }
}

/** What the role wears once so many towers are cleared. */
export interface ClimbLook extends Look {
  after: number;
}

export interface TowerRow {
  id: number;
  /** With how much power the role sets out. */
  power: number;
  /** From the lowest: "15|-8 25|x3" is a monster of 15, a card and a monster, and a card that trebles. */
  stairs: string;
  /** The power of the boss at the top. */
  boss: number;
  /** The models of the monsters, taken in turn, and that of the boss. */
  foes: readonly string[];
  bossModel: string;
  bossName: string;
}

/** How a player stands in the tower after those that are cleared. */
export interface Climb {
  chapters: number;
  power: number;
  /** The stair on which the role stands; 0 at the foot. */
  layer: number;
  held: number[];
  plays: Plays;
}

export const StairEvent = { Monster: 1, Subtract: 2, Divide: 3, Add: 4, Multiply: 5 } as const;
export type StairEvent = (typeof StairEvent)[keyof typeof StairEvent];

export interface Encounter {
  event: StairEvent;
  value: number;
}

export interface Stair {
  layer: number;
  /** One, or two that are met one after the other. */
  encounters: readonly Encounter[];
  model: string;
  /** Only the boss has one. */
  name?: string;
}

export interface Tower {
  power: number;
  /** From the top, whose layer is 1. */
  stairs: readonly Stair[];
}

/** The entry group of the stairs and their race. */
export const STAIRS_GROUP = 36;
/** The stair of the boss, which ends the tower. */
export const TOP_LAYER = 1;

const SIGNS: Readonly<Record<string, StairEvent>> = {
  "-": StairEvent.Subtract,
  "/": StairEvent.Divide,
  "+": StairEvent.Add,
  x: StairEvent.Multiply,
};
const FACTORS: readonly StairEvent[] = [StairEvent.Multiply, StairEvent.Divide];

function parseEncounter(text: string, scale: number): Encounter {
  const event = SIGNS[text.charAt(0)];
  const value = Number(event ? text.slice(1) : text);
  return { event: event ?? StairEvent.Monster, value: event && FACTORS.includes(event) ? value : value * scale };
}

/** The tower that follows so many others. */
export function towerAfter(chapters: number): Tower {
  const rows = TemplateManager.getRows("climbtemp");
  const row = rows[chapters % rows.length];
  if (!row) return { power: 0, stairs: [] };
  const scale = Math.floor(chapters / rows.length) + 1;
  const texts = [...row.stairs.split(ComConst.SPL2), String(row.boss)].reverse();
  const stairs = texts.map((text, index) => ({
    layer: index + TOP_LAYER,
    encounters: text.split(" ").map((encounter) => parseEncounter(encounter, scale)),
    model: index === 0 ? row.bossModel : (row.foes[index % row.foes.length] ?? row.bossModel),
    name: index === 0 ? row.bossName : undefined,
  }));
  return { power: row.power * scale, stairs };
}

export const lookAfter = (chapters: number): ClimbLook | undefined =>
  StaticData.CLIMB_LOOKS.findLast(({ after }) => after <= chapters);

/** The power that is left; nothing if the role dies. Whoever equals a monster wins, and devours it. */
export function meet(power: number, { event, value }: Encounter): number | undefined {
  switch (event) {
    case StairEvent.Monster:
      return power < value ? undefined : power + value;
    case StairEvent.Subtract:
      return power - value > 0 ? power - value : undefined;
    case StairEvent.Divide:
      return Math.floor(power / value);
    case StairEvent.Add:
      return power + value;
    case StairEvent.Multiply:
      return power * value;
  }
}

/** The same for all that a stair holds. */
export function mount(power: number, { encounters }: Pick<Stair, "encounters">): number | undefined {
  return encounters.reduce<number | undefined>(
    (left, encounter) => (left === undefined ? undefined : meet(left, encounter)),
    power,
  );
}

/** Nothing that is left can be won, so only a fresh start helps. */
export function isStuck({ power, held }: Climb, { stairs }: Tower): boolean {
  return stairs.every((stair) => held.includes(stair.layer) || mount(power, stair) === undefined);
}

/** At the foot of the tower that follows so many others. */
export function atFoot(chapters: number): Omit<Climb, "plays"> {
  return { chapters, power: towerAfter(chapters).power, layer: 0, held: [] };
}
