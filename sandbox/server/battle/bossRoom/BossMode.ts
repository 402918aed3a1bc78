import { found, type Player, type World } from "@sandbox/server/runtime";
import type { BossTemp } from "@/battle/room/rules";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { PushId } from "@/core/net/messages";
import type { MapResult, RollEntry } from "@/world/map/protocol";
import type { Person } from "../../social/people/people";
import type { Room, RoomBoss } from "./Room";

/** How a fight ended for one player. */
export interface FightEnd {
  mapId: number;
  boss: BossTemp;
  won: boolean;
  /** What the boss has left. */
  life: number;
  damage: number;
  /** The player's place by damage, from 1. */
  rank: number;
  /** On a contested map, whether the fallen boss was the player's. */
  owns: boolean;
  /** How long he could have fought on, if there is a limit. */
  timeLeft: number;
  /** The victories that he had in this mode before, for `scaleGoods`. */
  turn: number;
}

/** Others have felled the boss before the player had struck it, so what he has paid for the fight was no use. */
export const wasTooLate = ({ won, damage }: FightEnd): boolean => won && damage === 0;

/** Players who fight a mode's bosses among themselves, such as a couple. */
export interface Crew {
  id: string | number;
  /** Those of them whom the server plays. */
  helpers: readonly number[];
}

/** The rules of a mode's boss fights. With none given, a player fights the map's row of `bosstemp` alone. */
export interface BossMode {
  /** Everybody on the map sees the others and fights the same bosses, and the dead revive. Alone, death loses. */
  shared?: boolean;
  /** On a shared map: the players may strike each other, and whoever holds a boss has its drop. */
  contested?: boolean;
  /** Its bosses stand for players, and so strike as players do. */
  areRivals?: boolean;
  /** On a shared map: whether its bosses are about at all. Without it, they always are. */
  isAbout?(world: World): boolean;
  /** On a shared map: how many residents fight alongside. */
  residents?: number;
  /** On a shared map: the player meets only these there. They win together, and lose once all of them lie fallen; until then the fallen come back. */
  crew?(player: Player): Crew;
  /** On a contested map without bosses: guild mates strike each other too, and this hears of whoever has fallen. */
  fallen?(player: Player): void;
  /** It begins only when the player calls the boss, and not on entry. */
  isCalled?: boolean;
  /** A story or the boss's introduction comes before the fight, which begins with the player's first blow, as after a call. */
  speaksFirst?: boolean;
  /** Milliseconds until a player's fight is lost. */
  timeLimit?: number;
  /** When the fight ends for everybody, whenever they came. It takes the place of `timeLimit`. */
  endsAt?(player: Player): number;
  /** The map itself counts down and shows the player's damage, so that it needs no clock beside it. */
  hasMeter?: boolean;
  /** What the player has done to the boss counts without a victory. Whoever loses his link has it, as if his time were up. */
  countsDamage?: boolean;
  /** Milliseconds until a shared boss stands again. Without it, whoever opens the next round calls `standUp`. */
  respawn?: number;
  /** On a shared map: a fallen boss pays at once, and the fight goes on. */
  stays?: boolean;
  /** Alone or with a crew: who comes when all have fallen, in place of a win. */
  next?(player: Player, mapId: number): readonly BossTemp[];
  /** Checks and charges the entry; it may `refuseEntry`. */
  admit?(player: Player, mapId: number): void;
  /** Several share the map, each with a row id of its own. */
  boss?(player: Player, mapId: number): BossTemp | readonly BossTemp[] | undefined;
  /** The life that the boss still lacks from an earlier fight. Those of `next` come unhurt. */
  wounds?(player: Player, mapId: number): number;
  /** In place of the boss's `reward` for a win and nothing for a loss. */
  rewards?(player: Player, end: FightEnd): readonly GoodsAmount[];
  /** On a shared map: the player has no challenge left that a prize could use up. */
  isSpent?(player: Player): boolean;
  /** What those who have hurt a boss roll for once it has fallen, and the push that shows the roll. */
  roll?: {
    id: PushId<RollEntry[]>;
    prize(boss: BossTemp): readonly GoodsAmount[];
    /** They roll at each of these percentages of its life instead, the highest first. */
    marks?(): readonly number[];
  };
  /** A player has done damage, whatever comes of the fight. */
  hurt?(player: Player, damage: number, room: Room): void;
  /** A resident who fights alongside has done damage. */
  helped?(helper: Person, damage: number, boss: RoomBoss): void;
  /** On a shared map: a boss has fallen, stands again or belongs to another. */
  changed?(world: World, mapId: number): void;
  /** On a shared map: a boss has fallen, and everybody who has hurt it will be paid next. */
  felled?(world: World, room: Room, boss: RoomBoss): void;
  /**
   * Gives back what the entry took: from a player who had not struck the boss yet when others felled it and, once a day, from
   * one whose link was lost in a fight that he can't return to.
   */
  refund?(player: Player, mapId: number): void;
  /** Stores what the fight has changed. */
  settle?(player: Player, end: FightEnd): void;
  /** What the result tells beside the usual, once the fight is settled. */
  result?(player: Player, end: FightEnd): Partial<MapResult>;
}

/** Whether strangers meet before its bosses, which stay there when everybody has left. */
export const isPublic = ({ shared, crew }: BossMode): boolean => shared === true && !crew;

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By scene type. Entering a map of that type starts the fight, unless the boss is called. */
    bossModes?: Record<number, BossMode>;
  }
}

type Featured = Pick<Player, "world">;

export function findMode({ world }: Featured, sceneType: number): BossMode | undefined {
  return world.features.having("bossModes").find(({ bossModes }) => bossModes[sceneType])?.bossModes[sceneType];
}

/** The crew that a player belongs to on maps of this type, if that matters there. */
export function crewIn(player: Player, sceneType: number): string | number | undefined {
  return findMode(player, sceneType)?.crew?.(player).id;
}

export function modeOf(owner: Featured, sceneType: number): BossMode {
  return found(findMode(owner, sceneType), "no boss in this mode");
}
