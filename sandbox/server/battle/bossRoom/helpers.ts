import { SECOND, type World } from "@sandbox/server/runtime";
import { bossBlow } from "@/battle/formulas/bossBlow";
import { chapterBossAttr } from "@/battle/formulas/foeAttributes";
import { UnitType } from "@/battle/records/UnitType";
import { revivalSeconds } from "@/battle/results/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GMath } from "@/core/utils/GMath";
import { nearest } from "@/core/utils/lists";
import { clamp } from "@/engine/math";
import { MapPush, type RoleRecord } from "@/world/map/protocol";
import { profileOf } from "../../core/player/profile";
import { cardOf, isResident, type Person, personById, residents } from "../../social/people/people";
import { FIRST_RESIDENT, type Resident } from "../../social/people/Resident";
import { modeOf } from "./BossMode";
import { pushToRoom, type Room, type RoomBoss } from "./Room";

/** One beats the boss of the chapter that he has reached in so many blows, and stands twice as long as he needs. */
const BLOWS_TO_WIN = 20;
const SPARE_LIFE = 2;
/** As shares of the boss's chapter: whoever has come further fights with less than his whole strength. */
const MATCH = { least: 0.75, most: 1.15 };
const BLOW_INTERVAL = { least: 1.6 * SECOND, most: 2.6 * SECOND };
const BLOW_SPREAD = { least: 0.7, most: 1.3 };
/**
 * In so many fights one of them is a rival, who does somewhat more than the best player. Without him, whoever is far stronger
 * than his chapter asks would always be the first.
 */
const RIVAL = { chance: 0.2, zeal: 1.4 };
/** Of those near the boss's strength, how many may turn up for each that does. */
const CHOICE = 4;
/** Beyond the boss, where players do not stand. */
const PLACES = [25, -20, 60, -50, 80];
/** On this side of it, for those who have come with the player. */
const CREW_PLACES = [95, 130, 222];
const PLACE_DISTANCE = 165;

/** Of the strongest, as two who stand together may be far apart. */
const bossChapter = (room: Room): number => Math.max(1, ...room.bosses.map(({ temp }) => temp.chapter));

/** Calls residents whom this boss is a match for to a room that has none. */
export function callHelpers(world: World, room: Room, count: number): void {
  const chapter = bossChapter(room);
  const present = residents(world).filter(({ online }) => online);
  const able = nearest(present, count * CHOICE, ({ progress }) => Math.abs(progress.chapter - chapter));
  const called: Resident[] = [];
  while (called.length < count && able.length > 0) called.push(...able.splice(world.randomBelow(able.length), 1));
  bringHelpers(
    world,
    room,
    called.map(({ id }) => id),
  );
  const [rival] = called;
  const helper = rival && room.helpers[rival.id];
  if (helper && rival.chance(`rival ${world.now}`).next() < RIVAL.chance) helper.seen = {};
}

/** The most that one player has done to a boss. */
function bestOfPlayers({ damage }: RoomBoss): number {
  return Math.max(0, ...Object.entries(damage).flatMap(([key, done]) => (Number(key) < FIRST_RESIDENT ? done : [])));
}

/** A rival strikes where the best player does, and the others anywhere. */
export function pickBoss(world: World, { bosses, helpers }: Room, id: number): RoomBoss | undefined {
  const living = bosses.filter(({ life }) => life > 0);
  const { seen } = helpers[id] ?? {};
  if (!seen) return world.pick(living);
  const news = (boss: RoomBoss) => bestOfPlayers(boss) - (seen[boss.id] ?? 0);
  return living.sort((a, b) => news(b) - news(a))[0];
}

/** What a rival does to keep up since his last blow at the boss; nothing for the others. */
export function rivalBlow({ helpers }: Room, boss: RoomBoss, id: number): number {
  const { seen } = helpers[id] ?? {};
  if (!seen) return 0;
  const best = bestOfPlayers(boss);
  const since = best - (seen[boss.id] ?? best);
  seen[boss.id] = best;
  return Math.round(RIVAL.zeal * since);
}

export function bringHelpers(world: World, room: Room, ids: readonly number[]): void {
  for (const id of ids) room.helpers[id] = { wounds: 0, nextBlowAt: world.now + world.randomBetween(BLOW_INTERVAL) };
}

/** As the players see them. */
export function helperRoles(world: World, room: Room): RoleRecord[] {
  return Object.entries(room.helpers).map(([key, { wounds }], index) => {
    const helper = personById(world, Number(key));
    const { offlinetime: _absent, on: _online, grade: _level, ...card } = cardOf(helper);
    const { hp, def } = strengthOf(room, helper);
    const attr = { hp, lefthp: Math.max(0, hp - wounds), def };
    return { ...card, id: helper.id, type: UnitType.Role, attr, ...placeOf(world, room, index) };
  });
}

export function helperLife(world: World, room: Room, id: number): { hp: number; lefthp: number } {
  const { hp } = strengthOf(room, personById(world, id));
  return { hp, lefthp: Math.max(0, hp - (room.helpers[id]?.wounds ?? 0)) };
}

export const helperAttributes = (world: World, room: Room, id: number) => strengthOf(room, personById(world, id));

export function woundHelper(world: World, room: Room, id: number, damage: number, foe?: number): number {
  const helper = room.helpers[id];
  if (helper) Object.assign(helper, { wounds: helper.wounds + damage, foe: foe ?? helper.foe });
  return helperLife(world, room, id).lefthp;
}

export function layLow(world: World, room: Room, id: number): void {
  const helper = room.helpers[id];
  if (helper) Object.assign(helper, { revivesAt: world.now + revivalSeconds() * SECOND, foe: undefined });
}

/** Those whose turn it is: the fallen stand up, and the others strike through `strike`. */
export function runHelpers(world: World, room: Room, strike: (id: number, damage: number, foe?: number) => void): void {
  for (const [key, helper] of Object.entries(room.helpers)) {
    const id = Number(key);
    if (helper.revivesAt !== undefined) {
      if (world.now < helper.revivesAt) continue;
      Object.assign(helper, { wounds: 0, revivesAt: undefined, seen: helper.seen && {} });
      pushToRoom(world, room, MapPush.roleHp, [{ id, lefthp: helperLife(world, room, id).hp }]);
    } else if (world.now >= helper.nextBlowAt) {
      helper.nextBlowAt = world.now + world.randomBetween(BLOW_INTERVAL);
      const spread = world.randomBetween(BLOW_SPREAD);
      strike(id, Math.max(1, Math.round(strengthOf(room, personById(world, id)).blow * spread)), helper.foe);
    }
  }
}

/** Whoever comes is a match for the boss, or nearly, and no terror to the players who are. */
function strengthOf(room: Room, helper: Person) {
  const own = isResident(helper) ? helper.progress.chapter : profileOf(helper).chapter;
  const chapter = bossChapter(room);
  const boss = chapterBossAttr(clamp(own, MATCH.least * chapter, MATCH.most * chapter));
  const wound = bossBlow({ atk: boss.atk }, { def: boss.def });
  return {
    hp: Math.round(wound * BLOWS_TO_WIN * SPARE_LIFE),
    def: boss.def,
    hit: boss.hit,
    atk: Math.round(boss.atk / SPARE_LIFE),
    blow: boss.hp / BLOWS_TO_WIN,
  };
}

function placeOf(world: World, room: Room, index: number) {
  const { boss, birth } = TemplateManager.getRow("maptemp", room.mapId) ?? {};
  const { x, y } = boss ?? birth ?? { x: 0, y: 0 };
  const places = modeOf({ world }, room.sceneType).crew ? CREW_PLACES : PLACES;
  const degrees = places[index % places.length] ?? 0;
  return {
    x: Math.round(x + PLACE_DISTANCE * GMath.cos(degrees)),
    y: Math.round(y + PLACE_DISTANCE * GMath.sin(degrees)),
  };
}
