import { GMath, type XY } from "@/core/utils/GMath";
import { distanceTo } from "@/pvp/battleground/rules";

export const SCUFFLE_MAP = 32_060;

export const ARENA = { width: 1536, height: 1536 };
export const MIDDLE: XY = { x: 768, y: 790 };

/** The guilds come to life round the edge; beyond so many, two share a place. */
const BIRTH_PLACES = 8;
const BIRTH_RING = { x: 610, y: 560 };
const BIRTH_TURN = 22.5;
/** So near to his guild's birth point a fighter can't be struck, which shelters whoever has just revived. */
const SHELTER_RADIUS = 110;

export const BIRTHS: readonly XY[] = Array.from({ length: BIRTH_PLACES }, (_, index) => {
  const degrees = BIRTH_TURN + (index * 360) / BIRTH_PLACES;
  return {
    x: Math.round(MIDDLE.x + BIRTH_RING.x * GMath.cos(degrees)),
    y: Math.round(MIDDLE.y + BIRTH_RING.y * GMath.sin(degrees)),
  };
});

export const birthOfGuild = (guild: number): XY => BIRTHS[guild % BIRTH_PLACES] ?? MIDDLE;

export const isSheltered = (guild: number, place: XY): boolean =>
  distanceTo(place, birthOfGuild(guild)) < SHELTER_RADIUS;

export interface ArenaBoss extends XY {
  /** Of its row in `bosstemp`. */
  id: number;
  nodeType: number;
  /** Of its portrait. */
  head: number;
  /** How many blows it stands. */
  lives: number;
  isMain?: boolean;
}

const guardian = (number: number, x: number, y: number): ArenaBoss => ({
  id: SCUFFLE_MAP * 10 + number,
  nodeType: 10_100 + number,
  head: SCUFFLE_MAP + number,
  x: MIDDLE.x + x,
  y: MIDDLE.y + y,
  lives: 1000,
});

/** Four guardians round the lord of the arena. */
export const ARENA_BOSSES: readonly ArenaBoss[] = [
  { ...guardian(0, 0, 0), lives: 6000, isMain: true },
  guardian(1, 330, 0),
  guardian(2, 0, 300),
  guardian(3, -330, 0),
  guardian(4, 0, -300),
];

/** Nothing for a unit that is no boss of the arena. */
export const arenaBossOf = (nodeType: number): ArenaBoss | undefined =>
  ARENA_BOSSES.find((boss) => boss.nodeType === nodeType);
