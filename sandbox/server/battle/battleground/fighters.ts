/*
 * Settles who can be struck in a battle, what a blow leaves of a life, and what a fall brings with
 * it. Players and drones share one record per fighter for side and score, but a drone keeps its
 * life, place and revival in field.drones, while a player's are read from the shared map, so these
 * functions branch on that. Callers pick a target through foesOf, take life with wound, and must
 * call fell themselves when it gives 0.
 */
import { type Player, SECOND, type World } from "@sandbox/server/runtime";
import { revivalSeconds } from "@/battle/results/rules";
import type { PushId } from "@/core/net/messages";
import type { XY } from "@/core/utils/GMath";
import { BattlegroundPush, type Combatant } from "@/pvp/battleground/protocol";
import { distanceTo } from "@/pvp/battleground/rules";
import { MapPush } from "@/world/map/protocol";
import { attributesOf } from "../../core/player/power";
import { personById } from "../../social/people/people";
import { playersOn } from "../../world/maps";
import { awaitsRevival, lifeOf, placeOf, scheduleRevival, woundRole } from "../../world/sharedMaps";
import { addPoints, type Battleground, type Field } from "./Battleground";
import { dispossess } from "./owners";

/** A foe who falls so near to a post was held off from it. */
const HOLD_DISTANCE = 260;

/** A battle as one transaction sees it. */
export interface Battle {
  world: World;
  field: Field;
  rules: Battleground;
}

export interface Target extends XY {
  id: number;
}

export const playersIn = ({ world, field }: Battle): Player[] => playersOn(world, field.mapId);

export function pushToBattle<Payload>(battle: Battle, id: PushId<Payload>, payload: NoInfer<Payload>): void {
  for (const player of playersIn(battle)) player.push(id, payload);
}

/** Everybody of another side who stands and may be struck. */
export function foesOf(battle: Battle, side: number): Target[] {
  const { field, rules } = battle;
  const standing = [
    ...playersIn(battle).filter((player) => !awaitsRevival(player)),
    ...Object.entries(field.drones).flatMap(([id, drone]) => (drone.revivesAt ? [] : { id: Number(id) })),
  ];
  // A fighter without a record counts as side 0. Whoever stands where the rules shelter his side
  // is left out.
  return standing.flatMap(({ id }) => {
    const own = field.fighters[id]?.side ?? 0;
    const place = placeIn(battle, id);
    return own === side || rules.isSheltered?.(own, place) ? [] : { id, x: place.x, y: place.y };
  });
}

function placeIn({ world, field, rules }: Battle, id: number): XY {
  const drone = field.drones[id];
  // A player whom the map has no place for counts as standing at his side's birth point.
  return drone ?? placeOf(world.player(id)) ?? rules.birthOf(field.fighters[id]?.side ?? 0);
}

export function fullLifeOf({ world, field }: Battle, id: number): number {
  return field.drones[id]?.hp ?? attributesOf(world.player(id)).hp;
}

/** Takes life from a fighter and gives what is left. */
export function wound({ world, field }: Battle, id: number, damage: number, by?: number): number {
  const drone = field.drones[id];
  // For a player, a damage of 0 only reads the life he has.
  if (!drone) return damage > 0 ? woundRole(world.player(id), damage) : lifeOf(world.player(id));
  drone.life = Math.max(0, drone.life - damage);
  // A post's shot names no striker, so the drone keeps the foe it was striking back at.
  drone.foe = by ?? drone.foe;
  return drone.life;
}

/** Lays a fighter low until he comes to life again at his side's birth point. */
export function fell(battle: Battle, loser: number, victor?: number): void {
  const { world, field, rules } = battle;
  // Without a victor this looks up id 0, hence the second check of victor below.
  const { [loser]: fallen, [victor ?? 0]: winner } = field.fighters;
  if (!fallen) return;
  fallen.streak = 0;
  dispossess(battle, loser, victor);
  if (winner && victor !== undefined) {
    // Taken before a fallen drone is moved home, or the distance to the posts would be measured
    // from its birth point.
    const place = placeIn(battle, loser);
    const held = field.posts.some((post) => post.side === winner.side && distanceTo(post, place) < HOLD_DISTANCE);
    winner.kills++;
    winner.streak++;
    if (held) winner.holds++;
    addPoints(field, victor, rules.points.kill + (held ? rules.points.hold : 0));
    pushToBattle(battle, BattlegroundPush.kill, { by: describe(battle, victor), fallen: describe(battle, loser) });
    rules.felled?.(world, victor, loser);
  }
  const home = rules.birthOf(fallen.side);
  const drone = field.drones[loser];
  // While revivesAt is set, foesOf leaves the drone out; its life stays at 0 until standUp fills
  // it.
  if (drone) Object.assign(drone, { ...home, foe: undefined, revivesAt: world.now + revivalSeconds() * SECOND });
  else scheduleRevival(world.player(loser), home);
}

export function standUp(battle: Battle, id: number): void {
  const drone = battle.field.drones[id];
  if (!drone) return;
  // Clearing revivesAt makes the drone a target again and lets nextActAt decide its next turn.
  Object.assign(drone, { life: drone.hp, revivesAt: undefined });
  pushToBattle(battle, MapPush.roleState, { id, x: drone.x, y: drone.y });
  pushToBattle(battle, MapPush.roleHp, [{ id, lefthp: drone.hp }]);
}

function describe({ world, field }: Battle, id: number): Combatant {
  return { id, name: personById(world, id).name, camp: field.fighters[id]?.side ?? 0 };
}
