import { ensure, found, type Player, SECOND, sessionMemory } from "@sandbox/server/runtime";
import { type BossTemp, NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import type { XY } from "@/core/utils/GMath";
import { sequence } from "@/core/utils/lists";
import { type CampTemp, campsOfType } from "@/pve/campaign/camps";
import { guardNumber, guardOf } from "@/pve/modes/floors/rules";
import { MapOutcome } from "@/world/map/protocol";
import { conditionTest } from "../core/conditions";
import { giveOrMail } from "../social/mail/mail";
import { foeAtPower } from "../social/people/progress";
import { mapOf, refuseEntry } from "../world/maps";
import { heal } from "../world/sharedMaps";
import type { BossMode } from "./bossRoom/BossMode";
import { bossesBeaten, joinFight } from "./bossRoom/fight";
import { fightOf } from "./bossRoom/Room";

/** A camp that is climbed floor by floor. */
export interface FloorCamp {
  /** The floors behind the player. */
  cleared(player: Player, camp: CampTemp): number;
  /** Stores that another floor is behind the player, and tells the client. */
  store(player: Player, camp: CampTemp, floor: number): void;
  /** The last floor; without one, the camp has no end. */
  top?(camp: CampTemp): number;
  /** The power that a floor asks for. Its foes are a match for that. */
  power(camp: CampTemp, floor: number): number;
  rewards(player: Player, camp: CampTemp, floor: number): readonly GoodsAmount[];
  /** Charges the entry; it may `refuseEntry`. */
  admit?(player: Player, camp: CampTemp): void;
  /** One floor follows another until time or life runs out, and one result tells of all. */
  endless?: boolean;
  /** Milliseconds for a floor. */
  timeLimit?: number;
  /** Where a floor's foes stand round the map's place for its boss; a single one unless given. */
  places?: readonly XY[];
}

/** The floor whose foes the player faces, and what the floors of his visit have given. */
const visit = sessionMemory((): { floor: number; floors: number; awards: GoodsAmount[] } => ({
  floor: 0,
  floors: 0,
  awards: [],
}));

const USUAL_TIME = 60 * SECOND;

export const campOfMap = (mapId: number): CampTemp =>
  found(
    TemplateManager.getRows("camptemp").find(({ mapid }) => mapid === mapId),
    "no camp on this map",
  );

/** The camp of a type that has only one. */
export const campOfType = (type: number): CampTemp => found(campsOfType(type)[0], "no camp of this type");

export const isCampOpen = (player: Player, { con, conval = 0 }: CampTemp): boolean =>
  !con || conditionTest(player)(con, conval);

/** The boss mode of a camp's maps: `bossModes: { [TOWER]: floorMode(tower) }`. */
export function floorMode(camp: FloorCamp): BossMode {
  const foes = (player: Player, mapId: number) => {
    const temp = campOfMap(mapId);
    const floor = camp.cleared(player, temp) + 1;
    visit.of(player).floor = floor;
    return foesOf(camp, temp, floor);
  };
  /** One that was swept or knocked out in the middle of its fight has paid already. */
  const winFloor = (player: Player, mapId: number): void => {
    const temp = campOfMap(mapId);
    const { floor } = visit.of(player);
    const next = camp.cleared(player, temp) + 1;
    if (next === floor) clearOnVisit(player, camp, temp);
    // The camp has begun anew meanwhile, and this floor is no part of that.
    else if (next < floor) noteOnVisit(player, payForFloor(player, camp, temp, floor));
  };
  return {
    timeLimit: camp.timeLimit ?? USUAL_TIME,
    admit(player, mapId) {
      const temp = campOfMap(mapId);
      if (!isCampOpen(player, temp)) refuseEntry("the camp is closed");
      if (camp.cleared(player, temp) >= topOf(camp, temp)) refuseEntry("no floor is left");
      visit.reset(player);
      camp.admit?.(player, temp);
    },
    boss: foes,
    next: camp.endless
      ? (player, mapId) => {
          winFloor(player, mapId);
          return foes(player, mapId);
        }
      : undefined,
    // Every floor has paid already.
    rewards: () => [],
    settle(player, { won, mapId }) {
      if (won && !camp.endless) winFloor(player, mapId);
    },
    result(player, { won, mapId }) {
      const { floors, awards } = visit.of(player);
      const r = won || floors > 0 ? MapOutcome.Win : MapOutcome.Loss;
      return { r, awards: mergeGoods(awards), level: camp.cleared(player, campOfMap(mapId)) };
    },
  };
}

/** Puts the next floor behind the player and pays for it: after a fight, a knock-out or in the sweep of a climb. */
export function clearFloor(player: Player, camp: FloorCamp, temp: CampTemp): readonly GoodsAmount[] {
  const floor = camp.cleared(player, temp) + 1;
  ensure(floor <= topOf(camp, temp), "no floor is left");
  const rewards = payForFloor(player, camp, temp, floor);
  camp.store(player, temp, floor);
  return rewards;
}

/** The same for a floor of the present visit, whose result tells of it. */
export function clearOnVisit(player: Player, camp: FloorCamp, temp: CampTemp): void {
  noteOnVisit(player, clearFloor(player, camp, temp));
}

/** Clears the next floor without a fight. Its guard counts as beaten, as after one. */
export function knockOutFloor(player: Player, camp: FloorCamp, temp: CampTemp): readonly GoodsAmount[] {
  const rewards = clearFloor(player, camp, temp);
  bossesBeaten.emit(player, 1);
  return rewards;
}

function payForFloor(player: Player, camp: FloorCamp, temp: CampTemp, floor: number): readonly GoodsAmount[] {
  const rewards = camp.rewards(player, temp, floor);
  giveOrMail(player, rewards, GoodsReason.Quiet);
  return rewards;
}

/** Not for what he sweeps or knocks out meanwhile: that has a result of its own. */
function noteOnVisit(player: Player, rewards: readonly GoodsAmount[]): void {
  const run = visit.of(player);
  run.floors++;
  run.awards.push(...rewards);
}

/** After a won floor: the next one on the same map. */
export function nextFloor(player: Player): void {
  const map = found(mapOf(player), "not in a camp");
  // Nobody heals in the middle of a fight by it.
  ensure(!fightOf(player), "the fight goes on");
  heal(player);
  joinFight(player, map.type, map.id);
}

export const topOf = (camp: FloorCamp, temp: CampTemp): number => camp.top?.(temp) || Number.POSITIVE_INFINITY;

function foesOf(camp: FloorCamp, temp: CampTemp, floor: number): BossTemp[] {
  if (floor > topOf(camp, temp)) return [];
  const chapter = foeAtPower(camp.power(temp, floor));
  const places = camp.places ?? [{ x: 0, y: 0 }];
  const base = TemplateManager.getRow("maptemp", temp.mapid)?.boss ?? { x: 0, y: 0 };
  const look = found(guardOf(guardNumber(temp, floor)), "no such foe");
  // Blows that are late for one floor must not fall on the next.
  const firstId = temp.mapid + (floor % 2) * places.length * NEXT_BOSS;
  return sequence(places.length).map((index) => {
    const { x = 0, y = 0 } = places[index] ?? {};
    return {
      ...look,
      id: firstId + index * NEXT_BOSS,
      chapter,
      lifeScale: 1 / places.length,
      atkScale: 1 / places.length,
      place: { x: base.x + x, y: base.y + y },
    };
  });
}
