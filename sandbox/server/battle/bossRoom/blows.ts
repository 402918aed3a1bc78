import { arg, type Player } from "@sandbox/server/runtime";
import * as v from "valibot";
import { BuffEffectType } from "@/battle/buffs/buffKinds";
import { bossBlow } from "@/battle/formulas/bossBlow";
import { skillBuffIds } from "@/battle/records/skillTables";
import { UnitType } from "@/battle/records/UnitType";
import { revivalSeconds } from "@/battle/results/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type Hit, type HitRecord, MapPush } from "@/world/map/protocol";
import { attributesOf } from "../../core/player/power";
import { awaitsRevival, scheduleRevival, woundRole } from "../../world/sharedMaps";
import { modeOf } from "./BossMode";
import { ATTACK_INTERVAL, loseFight, winFight } from "./fight";
import { fightersIn, fightOf, nodeIdOf, pushToRoom, type Room } from "./Room";

const RECORDS_PER_REPORT = 6;
const HITS_PER_RECORD = 32;
const BUFFS_PER_HIT = 16;
const ATTACKS_PER_SKILL = 4;

const amount = v.pipe(v.number(), v.minValue(0), v.maxValue(Number.MAX_SAFE_INTEGER));
const code = v.optional(arg.int);
const recordKey = v.optional(v.union([v.number(), v.pipe(v.string(), v.maxLength(64))]));
const hitSchema = v.object({
  id: arg.int,
  k: recordKey,
  at: code,
  v: amount,
  c: v.optional(v.union([arg.int, v.pipe(v.array(arg.int), v.maxLength(HITS_PER_RECORD))])),
  wg: v.optional(amount),
  cg: v.optional(amount),
  e: code,
  b: v.optional(v.pipe(v.array(arg.int), v.maxLength(BUFFS_PER_HIT))),
});
const recordSchema = v.object({
  u: arg.int,
  k: recordKey,
  at: code,
  r: code,
  st: code,
  l: v.pipe(v.array(hitSchema), v.maxLength(HITS_PER_RECORD)),
});
export const hitReport = v.pipe(v.array(recordSchema), v.maxLength(RECORDS_PER_REPORT));

/** Takes the reported damage on trust and shows it to the room. Hits that arrive after the end are dropped. */
export function strikeBoss(player: Player, records: readonly HitRecord[]): void {
  const room = fightOf(player)?.room;
  if (!room || room.life <= 0 || awaitsRevival(player)) return;

  const echoes: HitRecord[] = [];
  for (const record of records) {
    const hits = record.l.filter(({ id }) => id === nodeIdOf(room));
    const landed = hits.flatMap((hit) => (room.life > 0 ? [land(player, room, hit)] : []));
    if (landed.length > 0) echoes.push({ ...record, u: player.id, l: landed });
  }
  if (echoes.length > 0) pushToRoom(player.world, room, MapPush.hits, echoes);
  if (room.life <= 0) {
    winFight(player, room);
    return;
  }
  const hits = records.flatMap(({ l }) => l);
  for (const { id, b = [] } of hits) if (id === nodeIdOf(room)) afflictBoss(player, room, b);
  sufferTicks(
    player,
    room,
    hits.filter(({ id }) => id === player.id),
  );
}

/** The boss strikes one of those who stand, every few times with its skill. */
export function attackWithBoss({ world, now }: Player, room: Room): void {
  // The room is looked at about once a second: keep the beat, but make up for no long gap.
  room.nextAttackAt = Math.max(room.nextAttackAt, now - ATTACK_INTERVAL / 2) + ATTACK_INTERVAL;
  const standing = fightersIn(world, room).filter((player) => !awaitsRevival(player));
  const target = world.pick(standing);
  if (!target) return;

  room.attacks++;
  const id = nodeIdOf(room);
  const skill = skillOfAttack(room, room.attacks);
  const skillRow = skill ? TemplateManager.getRow("skilltemp", skill) : undefined;
  const nextSkill = skillOfAttack(room, room.attacks + 1);
  pushToRoom(world, room, MapPush.bossAttack, { id, target: target.id, skill, nextSkill });

  const damage = Math.max(1, Math.round(bossBlow(room.attr, attributesOf(target), skillRow)));
  const left = woundRole(target, damage);
  const hit = { id: target.id, at: UnitType.Role, v: damage, l: left };
  pushToRoom(world, room, MapPush.hits, [{ u: id, at: UnitType.Node, st: skill, l: [hit] }]);

  const buffs = skillBuffIds(skillRow).map((buff) => ({ id: target.id, buff, caster: id }));
  if (left > 0 && buffs.length > 0) pushToRoom(world, room, MapPush.buffs, buffs);
  if (left <= 0) fall(target, room);
}

/** The others see the buffs too, and a stunned boss puts off its next attack. */
function afflictBoss(caster: Player, room: Room, buffIds: readonly number[]): void {
  const rows = buffIds.flatMap((id) => TemplateManager.getRow("bufftemp", id) ?? []);
  if (rows.length === 0) return;
  for (const { type, periodValue = 0 } of rows) {
    if (type === BuffEffectType.Dizzy) room.nextAttackAt = Math.max(room.nextAttackAt, caster.now + periodValue);
  }
  const buffs = rows.map(({ id }) => ({ id: nodeIdOf(room), buff: id, caster: caster.id }));
  for (const other of fightersIn(caster.world, room)) if (other.id !== caster.id) other.push(MapPush.buffs, buffs);
}

/** The player's client works out what the boss's damage over time does to them. */
function sufferTicks(player: Player, room: Room, ticks: readonly Hit[]): void {
  for (const tick of ticks) {
    const left = woundRole(player, Math.round(tick.v));
    pushToRoom(player.world, room, MapPush.hits, [{ u: player.id, l: [{ ...tick, l: left }] }]);
    if (left > 0) continue;
    fall(player, room);
    return;
  }
}

function fall(player: Player, room: Room): void {
  if (modeOf(player, room.sceneType).shared) scheduleRevival(player, revivalSeconds());
  else loseFight(player, room, "death");
}

function land(player: Player, room: Room, hit: Hit): Hit {
  const damage = Math.min(room.life, Math.round(hit.v + (hit.wg ?? 0) + (hit.cg ?? 0)));
  room.life -= damage;
  room.damage[player.id] = (room.damage[player.id] ?? 0) + damage;
  return { ...hit, l: room.life };
}

function skillOfAttack(room: Room, attack: number): number | undefined {
  return attack % ATTACKS_PER_SKILL === 0 ? room.boss.skill : undefined;
}
