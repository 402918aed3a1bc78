import {
  arg,
  defineServerFeature,
  ensure,
  Order,
  on,
  type Player,
  SECOND,
  serverEvent,
  sessionMemory,
  when,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { UnitType } from "@/battle/records/UnitType";
import { revivalSeconds } from "@/battle/results/rules";
import type { PushId } from "@/core/net/messages";
import type { XY } from "@/core/utils/GMath";
import { MapPush, MapRequest, type RoleRecord } from "@/world/map/protocol";
import type { MapTemp } from "@/world/map/rules";
import { battleOf, findBattleground } from "../battle/battleground/Battleground";
import { crewIn, findMode } from "../battle/bossRoom/BossMode";
import { lookChanged, lookOf } from "../core/player/look";
import { attributesOf, withoutZeros } from "../core/player/power";
import { profileOf } from "../core/player/profile";
import { reborn } from "../core/rebirth";
import { cardOf } from "../social/people/people";
import { mapEntered, mapLeft, mapOf, playersOn } from "./maps";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** Who the others see at the player's side. */
    companions?(player: Player): NonNullable<RoleRecord["skgms"]>;
    /** Whose likeness fights for the player when a buff calls it. */
    likeness?(player: Player): RoleRecord["soil_body_data"];
    /** The scene types on whose maps players see one another, beside those of shared bosses. Elsewhere each is alone. */
    sharedScenes?: readonly number[];
  }
}

const MOST_WAY_POINTS = 32;

/** The player has come to life again in the middle of a fight. */
export const revived = serverEvent<[]>();

/** A player's body in the present fight. `place` is where its last walk ends. */
const body = sessionMemory((): { wounds: number; place?: XY; revivesAt?: number } => ({ wounds: 0 }));

function isShared(player: Player, map: MapTemp | undefined): map is MapTemp {
  if (!map) return false;
  const isListed = player.world.features
    .having("sharedScenes")
    .some(({ sharedScenes }) => sharedScenes.includes(map.type));
  return isListed || isBattle(player, map) || findMode(player, map.type)?.shared === true;
}

const isBattle = (player: Player, { type }: MapTemp) => findBattleground(player, type) !== undefined;

function others(player: Player, map = mapOf(player)): Player[] {
  if (!isShared(player, map)) return [];
  const crew = crewIn(player, map.type);
  return playersOn(player.world, map.id).filter((other) => other.id !== player.id && crewIn(other, map.type) === crew);
}

/** Tells the player, and everybody who can see them. */
export function pushAround<Payload>(player: Player, id: PushId<Payload>, payload: NoInfer<Payload>): void {
  for (const witness of [player, ...others(player)]) witness.push(id, payload);
}

export function lifeOf(player: Player): number {
  return Math.max(0, attributesOf(player).hp - body.of(player).wounds);
}

/** Takes life from the player and gives what is left. The caller announces the hit. */
export function woundRole(player: Player, damage: number): number {
  body.of(player).wounds += damage;
  return lifeOf(player);
}

/** For the next fight on the same map. */
export function heal(player: Player): void {
  body.of(player).wounds = 0;
}

/** Where the player's last walk ends; nothing before the first. */
export function placeOf(player: Player): XY | undefined {
  return body.of(player).place;
}

export function awaitsRevival(player: Player): boolean {
  return body.of(player).revivesAt !== undefined;
}

/** For a mode in which the fallen return: sends the player to the birth point, to live again after a wait. */
export function scheduleRevival(player: Player, place: XY | undefined = mapOf(player)?.birth): void {
  const relivetime = player.second + revivalSeconds();
  Object.assign(body.of(player), { revivesAt: relivetime * SECOND, place });
  player.push(MapPush.revival, { relivetime });
  for (const other of others(player)) other.push(MapPush.roleState, { id: player.id, ...place });
}

export function revive(player: Player): void {
  body.reset(player);
  player.push(MapPush.revival, { move: player.id });
  pushAround(player, MapPush.roleHp, [{ id: player.id, lefthp: lifeOf(player) }]);
  revived.emit(player);
}

function roleRecord(player: Player): RoleRecord {
  const { id } = player;
  const { offlinetime: _absent, on: _online, grade: _level, ...card } = cardOf(player);
  const { b, familyid } = profileOf(player);
  const battle = battleOf(player);
  const camp = battle?.rules.sideOf(player);
  const birth = battle && camp !== undefined ? battle.rules.birthOf(camp) : mapOf(player)?.birth;
  const { x = 0, y = 0 } = placeOf(player) ?? birth ?? {};
  const { attrcap: _power, ...attributes } = attributesOf(player);
  const { hp } = attributes;
  // Rivals need to know how well the player is armed; nobody else does.
  const isRival = battle !== undefined || findMode(player, mapOf(player)?.type ?? 0)?.contested;
  const attr = { ...(isRival ? withoutZeros(attributes) : { hp }), lefthp: lifeOf(player) };
  const skgms = player.world.features.having("companions").flatMap((feature) => feature.companions(player));
  const soil_body_data = player.world.features
    .having("likeness")
    .map((feature) => feature.likeness(player))
    .find(Boolean);
  return { ...card, id, type: UnitType.Role, x, y, attr, skgms, soil_body_data, familyid, b, camp, ...lookOf(player) };
}

function showNewFigure(player: Player): void {
  const { apid, relife } = profileOf(player);
  for (const other of others(player))
    other.push(MapPush.roleFigure, { id: player.id, apid, relife, ...lookOf(player) });
}

function introduce(player: Player): void {
  const present = others(player);
  if (present.length === 0) return;
  player.push(MapPush.rolesEntered, present.map(roleRecord));
  const newcomer = roleRecord(player);
  for (const other of present) other.push(MapPush.rolesEntered, [newcomer]);
}

function withdraw(player: Player, map: MapTemp | undefined): void {
  body.reset(player);
  for (const other of others(player, map)) other.push(MapPush.rolesLeft, [player.id]);
}

function move(player: Player, unitId: number, paths: XY[]): void {
  ensure(unitId === player.id, "a player moves only their own role");
  if (awaitsRevival(player)) return;
  body.of(player).place = paths.at(-1) ?? body.of(player).place;
  for (const other of others(player)) other.push(MapPush.rolesMoved, [{ id: player.id, paths }]);
}

const wayPoints = v.pipe(v.array(v.object({ x: arg.int, y: arg.int })), v.maxLength(MOST_WAY_POINTS));

export default defineServerFeature({
  // Roles are known on a map before anything that happens to them.
  order: Order.Early,
  listeners: [
    when(mapEntered, introduce),
    when(mapLeft, withdraw),
    when(lookChanged, showNewFigure),
    when(reborn, showNewFigure),
  ],
  requests: [
    on(MapRequest.move, [arg.count, wayPoints], move),
    on(MapRequest.emoticon, [arg.count], (player, emoticon) => {
      pushAround(player, MapPush.emoticon, { id: player.id, emoticon });
    }),
  ],
  onSecond(player) {
    if ((body.of(player).revivesAt ?? Infinity) <= player.now) revive(player);
  },
});
