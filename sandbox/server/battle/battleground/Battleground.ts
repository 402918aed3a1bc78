import { type Player, type World, worldCollection } from "@sandbox/server/runtime";
import type { XY } from "@/core/utils/GMath";
import { mapOf } from "../../world/maps";

/** The rules of a battle between sides on one shared map. */
export interface Battleground {
  /** What a player fights for: a camp, or a guild. Nobody strikes their own side. */
  sideOf(player: Player): number;
  /** Where a side comes to life. */
  birthOf(side: number): XY;
  /** Whether nobody may strike a fighter of the side at this place, as beside its birth point. */
  isSheltered?(side: number, place: XY): boolean;
  /** Who of the population fights along. */
  residents?(world: World): readonly { id: number; side: number }[];
  /** How many of them a side has, and how many step back for a player, whose companions fight along. */
  places?: { side: number; player: number };
  points: {
    /** A blow at a post. */
    blow: number;
    /** The same for residents, who strike once while a player and his companions strike many times. */
    residentBlow?: number;
    kill: number;
    /** Besides, for a foe felled beside an own post. */
    hold: number;
    /** The last blow at a post. */
    post: number;
  };
  /** Of a fighter's blows at posts, and those of his companions, only one counts in this time. By default all do. */
  siegePace?: number;
  /** Each post has an owner among the fighters, to whose side it falls. */
  contested?: boolean;
  /** How many lives a bought skill takes from a post, if more than any other blow. */
  skillLives?: number;
  /** What helps a striker: more lives taken from a post by each blow, and a factor for the damage to fighters. */
  edgeOf?(field: Field, striker: number): { lives: number; might: number };
  /** Takes a bought skill out of the player's queue, and answers whether its blow is stronger. It costs if it lands. */
  cast?(player: Player, skillId: number, lands: boolean): boolean;
  /** Tells a player how the battle stands: on arrival, and after a change. */
  tell(player: Player, field: Field): void;
  felled?(world: World, victor: number, loser: number): void;
  postFallen?(world: World, field: Field, post: Post, victors: number): void;
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By scene type. A map of that type can be entered while a battle is on there. */
    battlegrounds?: Readonly<Record<number, Battleground>>;
  }
}

/** A tower or a boss. Every blow takes one of its lives, whoever strikes. */
export interface Post extends XY {
  id: number;
  nodeType: number;
  /** 0 for nobody's. */
  side: number;
  name: string;
  model: string;
  head: number;
  life: number;
  hp: number;
  nextShotAt: number;
  /** The fighter whose a contested one is. */
  owner?: number;
}

export interface Fighter {
  side: number;
  kills: number;
  holds: number;
  score: number;
  /** The foes felled since the last own fall. */
  streak: number;
  /** When his blows can take a life from a post again, if not at once. */
  siegesAt?: number;
}

/** The body of a resident. That of a player is where all shared maps have it. */
export interface Drone extends XY {
  life: number;
  hp: number;
  nextActAt: number;
  revivesAt?: number;
  /** Who struck last, and is struck in return. */
  foe?: number;
}

/** A battle that is under way, with all who have come to it. */
export interface Field {
  mapId: number;
  sceneType: number;
  posts: Post[];
  fighters: Record<number, Fighter>;
  drones: Record<number, Drone>;
  /** Those who have made room for players. */
  resting?: Record<number, Drone & { side: number }>;
  /** Grows with whatever the panels show. */
  changes: number;
}

export const fields = worldCollection<Field>("battlefields");

export function findBattleground({ world }: Pick<Player, "world">, sceneType: number): Battleground | undefined {
  return world.features.having("battlegrounds").find(({ battlegrounds }) => battlegrounds[sceneType])?.battlegrounds[
    sceneType
  ];
}

/** The battle that a player is in. */
export function battleOf(player: Player): { field: Field; rules: Battleground } | undefined {
  const map = mapOf(player);
  const rules = map && findBattleground(player, map.type);
  const field = rules && fields.get(player.world, map.id);
  return field && rules && { field, rules };
}

export function newFighter(side: number): Fighter {
  return { side, kills: 0, holds: 0, score: 0, streak: 0 };
}

export function addPoints(field: Field, id: number, points: number): void {
  const fighter = field.fighters[id];
  if (fighter) fighter.score += points;
  field.changes++;
}

/** What a side has earned together. */
export function scoreOfSide({ fighters }: Field, side: number): number {
  return Object.values(fighters).reduce((total, each) => total + (each.side === side ? each.score : 0), 0);
}
