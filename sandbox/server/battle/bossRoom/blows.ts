/*
 * Resolves the blows of a boss room, whether a player reports them, a resident deals them or the
 * boss strikes. Damage to a boss goes through `land`, damage to a person through the wounding
 * functions, and the room is then shown the hit with the life left in `l`. The consequences
 * follow: `fall` for a person who has none left, and for a boss the treasure roll and then
 * `winFight`. Life, damage tallies and the blow counter are changed in place on the shared `Room`,
 * so each step relies on what the earlier ones wrote.
 */
import { arg, type Player, type World } from "@sandbox/server/runtime";
import * as v from "valibot";
import { BuffEffectType } from "@/battle/buffs/buffKinds";
import { blowOnPlayer } from "@/battle/formulas/bossBlow";
import { skillBuffIds } from "@/battle/records/skillTables";
import { UnitType } from "@/battle/records/UnitType";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";
import { type Hit, type HitRecord, MapPush } from "@/world/map/protocol";
import { personById } from "../../social/people/people";
import { awaitsRevival, woundRole } from "../../world/sharedMaps";
import { lookOfBlow } from "../lookOfBlow";
import { modeOf } from "./BossMode";
import { ATTACK_INTERVAL, endSpeech, wasCutOff } from "./clock";
import { loseFight, winFight } from "./fight";
import { areAllies, attributesIn, layLowIn, standingIn, woundIn } from "./fighters";
import { pickBoss, rivalBlow } from "./helpers";
import { claimIfFree, dispossess, ownerCovetedBy } from "./ownership";
import { bossOf, fightOf, playersIn, pushToRoom, type Room, type RoomBoss } from "./Room";
import { rollForBoss } from "./rolls";

/**
 * Together with the next limit this lets one report carry at most 6 × 32 = 192 hits.
 */
const RECORDS_PER_REPORT = 6;
const HITS_PER_RECORD = 32;
const BUFFS_PER_HIT = 16;
const ATTACKS_PER_SKILL = 4;
/** However little life a boss has, no resident fells it with fewer blows. */
const FEWEST_HELPER_BLOWS = 4;

/**
 * Fractions may pass, as the damage is rounded later. A negative amount must not, because `land`
 * subtracts it and the boss would gain life.
 */
const amount = v.pipe(v.number(), v.minValue(0), v.maxValue(Number.MAX_SAFE_INTEGER));
const code = v.optional(arg.int);
const recordKey = v.optional(v.union([v.number(), v.pipe(v.string(), v.maxLength(64))]));
/**
 * `v.object` drops keys that are not listed, so an `l` sent along with a hit is lost, and the life
 * left is filled in here on the server.
 */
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
export function strike(player: Player, records: readonly HitRecord[]): void {
  const fight = fightOf(player);
  if (!fight || awaitsRevival(player) || wasCutOff(player, fight)) return;
  endSpeech(player, fight);
  const { room } = fight;
  strikeFoes(player, room, records);
  // That may have been the last blow of the fight.
  if (fightOf(player)?.room !== room) return;
  // These are the reported hits and not the echoes: `landHit` drops those that a player's report
  // aims at himself, and they are just what `sufferTicks` needs.
  const hits = records.flatMap(({ l }) => l);
  for (const hit of hits) afflictBoss(player, room, hit);
  sufferTicks(
    player,
    room,
    hits.filter(({ id }) => id === player.id),
  );
}

function strikeFoes(player: Player, room: Room, records: readonly HitRecord[]): void {
  const { world, id: striker } = player;
  // Comparing the tally before and after counts only what the bosses really lost. A hit of 500 on
  // a boss with 120 left adds 120, and hits on rivals add nothing.
  const damageDone = () => sumOf(room.bosses, ({ damage }) => damage[striker] ?? 0);
  const damageBefore = damageDone();
  const echoes = records
    .map((record) => ({
      ...record,
      u: striker,
      l: record.l.flatMap((hit) => landHit(world, room, striker, hit) ?? []),
    }))
    .filter(({ l }) => l.length > 0);
  // Sent before any fall, roll or victory is handled, so that the clients get the blow ahead of
  // its outcome.
  if (echoes.length > 0) pushToRoom(world, room, MapPush.hits, echoes);

  const landed = echoes.flatMap(({ l }) => l);
  // The set leaves each boss once, however many hits it took, so it is rolled for and won once per
  // report. A boss that was dead beforehand is missing, because `landHit` has dropped the hits on
  // it.
  const struck = [...new Set(landed.flatMap(({ id }) => bossOf(room, id) ?? []))];
  const felledRivals = landed.filter(({ id, l }) => l === 0 && !bossOf(room, id));
  for (const { id } of felledRivals) fall(world, room, id, striker);

  const mode = modeOf(player, room.sceneType);
  const damage = damageDone() - damageBefore;
  if (damage > 0) mode.hurt?.(player, damage, room);
  for (const boss of struck) rollForBoss(world, mode, boss);
  const fallen = struck.filter(({ life }) => life <= 0);
  if (fallen.length > 0) winFight(world, striker, room, fallen);
}

/** A resident's blow, at the boss, at the player who has struck him, or at one whose boss he wants. */
export function strikeWithHelper(
  world: World,
  room: Room,
  id: number,
  damage: number,
  foe = ownerCovetedBy(world, room, id),
): void {
  // A foe who no longer stands is passed over and the blow goes to the boss. With neither to
  // strike, the resident does nothing.
  const rival = foe !== undefined && standingIn(world, room).includes(foe) ? foe : undefined;
  const boss = pickBoss(world, room, id);
  if (rival === undefined && !boss) return;
  const st = lookOfBlow(personById(world, id));
  const show = (hit: Hit) => pushToRoom(world, room, MapPush.hits, [{ u: id, at: UnitType.Role, st, l: [hit] }]);
  if (rival !== undefined) {
    const striker = { attrs: attributesIn(world, room, id), isboss: false };
    const blow = blowOnPlayer(striker, attributesIn(world, room, rival), () => world.random());
    const l = woundIn(world, room, rival, blow.v, id);
    show({ id: rival, at: UnitType.Role, ...blow, l });
    if (l <= 0) fall(world, room, rival, id);
  } else if (boss) {
    const mode = modeOf({ world }, room.sceneType);
    const wanted = Math.max(damage, rivalBlow(room, boss, id));
    // The cap is taken from the full life, not from what is left: at 1000 a wanted blow of 400
    // becomes 250.
    const v = Math.min(wanted, Math.ceil(boss.attr.hp / FEWEST_HELPER_BLOWS));
    // Read before `land` lowers it, so that `helped` hears what the blow really took.
    const { life } = boss;
    show(land(world, room, boss, id, { id: boss.id, at: UnitType.Node, v }));
    mode.helped?.(personById(world, id), life - boss.life, boss);
    rollForBoss(world, mode, boss);
    if (boss.life <= 0) winFight(world, id, room, [boss]);
  }
}

/** The boss strikes one of those who stand, every few times with its skill. */
export function attackWithBoss(world: World, room: Room, boss: RoomBoss): void {
  // The room is looked at about once a second: keep the beat, but make up for no long gap.
  boss.nextAttackAt = Math.max(boss.nextAttackAt, world.now - ATTACK_INTERVAL / 2) + ATTACK_INTERVAL;
  // The next attack is already scheduled here. If nobody stands, the boss loses this turn, but it
  // does not count towards its skill.
  const target = world.pick(standingIn(world, room));
  if (target === undefined) return;

  boss.attacks++;
  const { id } = boss;
  // The count was just raised and so starts at 1: the skill comes with attacks 4, 8 and 12. Attack
  // 3 already announces it as `nextSkill`.
  const skill = skillOfAttack(boss, boss.attacks);
  const skillRow = skill ? TemplateManager.getRow("skilltemp", skill) : undefined;
  const nextSkill = skillOfAttack(boss, boss.attacks + 1);
  pushToRoom(world, room, MapPush.bossAttack, { id, target, skill, nextSkill });

  const striker = { attrs: boss.attr, isboss: !modeOf({ world }, room.sceneType).areRivals, skillRow };
  const blow = blowOnPlayer(striker, attributesIn(world, room, target), () => world.random());
  const left = woundIn(world, room, target, blow.v);
  const hit = { id: target, at: UnitType.Role, ...blow, l: left };
  pushToRoom(world, room, MapPush.hits, [{ u: id, at: UnitType.Node, st: skill, l: [hit] }]);
  // A blow that did no damage brings no buffs and fells nobody.
  if (blow.v === 0) return;

  const buffs = skillBuffIds(skillRow).map((buff) => ({ id: target, buff, caster: id }));
  if (left > 0 && buffs.length > 0) pushToRoom(world, room, MapPush.buffs, buffs);
  if (left <= 0) fall(world, room, target);
}

/** The others see the buffs too, and a stunned boss puts off its next attack. */
function afflictBoss(caster: Player, room: Room, { id: bossId, b: buffIds = [] }: Hit): void {
  const boss = bossOf(room, bossId);
  // Ids without a row in `bufftemp` drop out here.
  const rows = buffIds.flatMap((id) => TemplateManager.getRow("bufftemp", id) ?? []);
  if (!boss || boss.life <= 0 || rows.length === 0) return;
  // The later time wins, so a stun never brings an attack forward. With 2000 ms of stun, an attack
  // due in 500 ms moves to 2000, and one due in 3000 stays.
  for (const { type, periodValue = 0 } of rows) {
    if (type === BuffEffectType.Dizzy) boss.nextAttackAt = Math.max(boss.nextAttackAt, caster.now + periodValue);
  }
  const buffs = rows.map(({ id }) => ({ id: boss.id, buff: id, caster: caster.id }));
  for (const other of playersIn(caster.world, room)) if (other.id !== caster.id) other.push(MapPush.buffs, buffs);
}

/** The player's client works out what the boss's damage over time does to them. */
function sufferTicks(player: Player, room: Room, ticks: readonly Hit[]): void {
  for (const tick of ticks) {
    const left = woundRole(player, Math.round(tick.v));
    pushToRoom(player.world, room, MapPush.hits, [{ u: player.id, l: [{ ...tick, l: left }] }]);
    // The first tick that leaves no life ends the loop, so one report makes the player fall only
    // once here.
    if (left > 0) continue;
    fall(player.world, room, player.id);
    return;
  }
}

/**
 * The mode decides what a fall means. A `fallen` hook replaces everything else; alone, the player
 * loses at once; on a shared map he is laid low and the fight goes on, unless he was the last of a
 * crew to stand.
 */
function fall(world: World, room: Room, loser: number, victor?: number): void {
  const { shared, crew, fallen } = modeOf({ world }, room.sceneType);
  if (fallen) {
    fallen(world.player(loser));
    return;
  }
  if (!shared) {
    loseFight(world.player(loser), room, "death");
    return;
  }
  layLowIn(world, room, loser);
  dispossess(world, room, loser, victor);
  // Asked only after `layLowIn`, or the last of a crew to fall would still count as standing and
  // the fight would never be lost.
  if (!crew || standingIn(world, room).length > 0) return;
  for (const player of playersIn(world, room)) loseFight(player, room, "death");
}

/** The hit as the room sees it, unless it falls on nobody who can be struck. */
function landHit(world: World, room: Room, striker: number, hit: Hit): Hit | undefined {
  const boss = bossOf(room, hit.id);
  // Hits are taken in order, and each sees the life that the one before it left. Against 100 life,
  // hits of 60, 70 and 50 count as 60 and 40, and the third is dropped.
  if (boss) return boss.life > 0 ? land(world, room, boss, striker, hit) : undefined;
  return hit.id === striker ? undefined : hitRival(world, room, striker, hit);
}

function land(world: World, room: Room, boss: RoomBoss, striker: number, hit: Hit): Hit {
  // Capping at the life left keeps `life` from going below 0 and the tally from crediting more
  // than the boss lost.
  const damage = Math.min(boss.life, damageOf(hit));
  boss.life -= damage;
  boss.damage[striker] = (boss.damage[striker] ?? 0) + damage;
  room.blows++;
  claimIfFree(world, room, boss, striker);
  return { ...hit, l: boss.life };
}

/** A blow between players counts only where they fight over the boss, and never against a guild mate. */
function hitRival(world: World, room: Room, striker: number, hit: Hit): Hit | undefined {
  const { contested, fallen } = modeOf({ world }, room.sceneType);
  if (!contested || !standingIn(world, room).includes(hit.id)) return undefined;
  if (!fallen && areAllies(world, striker, hit.id)) return undefined;
  return { ...hit, l: woundIn(world, room, hit.id, damageOf(hit), striker) };
}

/**
 * Rounded once, after adding: 10.4 and 0.3 give 11, where rounding each part would give 10.
 */
const damageOf = ({ v, wg = 0, cg = 0 }: Hit): number => Math.round(v + wg + cg);

function skillOfAttack({ temp }: RoomBoss, attack: number): number | undefined {
  return attack % ATTACKS_PER_SKILL === 0 ? temp.skill : undefined;
}
