import { type Player, SECOND, serverEvent } from "@sandbox/server/runtime";
import { type ResultPlayer, RoomPush } from "@/battle/room/protocol";
import { type BossTemp, bossAttributes } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { MapOutcome, MapPush, type MapResult } from "@/world/map/protocol";
import { giveWhatFits } from "../../core/goods/inventory";
import { profileOf } from "../../core/player/profile";
import { refuseEntry } from "../../world/maps";
import { type FightEnd, modeOf } from "./BossMode";
import { fightersIn, fightOf, nodeOf, pushToRoom, type Room, rooms, seating, sharedRoomKey } from "./Room";

export const ATTACK_INTERVAL = 2 * SECOND;

export const bossFightEnded = serverEvent<[sceneType: number, end: FightEnd]>();

/** Seats the player before the boss of a map. A mode with several bosses in a row calls it again after a win. */
export function joinFight(player: Player, sceneType: number, mapId: number): void {
  const { world, now } = player;
  const mode = modeOf(player, sceneType);
  leaveFight(player);
  mode.admit?.(player, mapId);
  const boss = mode.boss ? mode.boss(player, mapId) : TemplateManager.getRow("bosstemp", mapId);
  if (!boss) refuseEntry("no boss here");

  const key = mode.shared ? sharedRoomKey(mapId) : `player ${player.id}`;
  const running = mode.shared ? rooms.get(world, key) : undefined;
  const room = running ?? { key, mapId, sceneType, ...freshFight(boss, now, mode.wounds?.(player, mapId)) };
  if (room.life <= 0 && now >= (room.respawnAt ?? 0)) respawn(player, room);
  if (fightersIn(world, room).length === 0) room.nextAttackAt = now + ATTACK_INTERVAL;
  rooms.set(world, key, room);

  const endsAt = mode.timeLimit && now + mode.timeLimit;
  seating.of(player).seat = { roomKey: key, endsAt };
  if (room.life > 0) player.push(MapPush.nodes, [nodeOf(room)]);
  if (endsAt) player.push(RoomPush.deadline, { second: Math.floor(endsAt / SECOND) });
}

/** Takes the player out without a result. A shared boss keeps its wounds. */
export function leaveFight(player: Player): void {
  const room = fightOf(player)?.room;
  seating.reset(player);
  if (room && !modeOf(player, room.sceneType).shared) rooms.delete(player.world, room.key);
}

export function respawn(player: Player, room: Room): void {
  Object.assign(room, freshFight(room.boss, player.now));
  pushToRoom(player.world, room, MapPush.nodes, [nodeOf(room)]);
}

/** The boss has fallen to this player's blow: everybody there who has hurt it wins. */
export function winFight(slayer: Player, room: Room): void {
  const { world } = slayer;
  const { shared, respawn: delay = 0 } = modeOf(slayer, room.sceneType);
  room.respawnAt = slayer.now + delay;
  pushToRoom(world, room, MapPush.nodes, [nodeOf(room)]);

  const [bestId = slayer.id] = rankingOf(room);
  const honours = shared ? { no1_player: describe(world.player(bestId)), lase_player: describe(slayer) } : {};
  for (const player of fightersIn(world, room)) {
    if (room.damage[player.id]) endFight(player, room, { r: MapOutcome.Win, ...honours });
  }
}

export function loseFight(player: Player, room: Room, cause: "death" | "timeout"): void {
  endFight(player, room, { r: MapOutcome.Loss, timeout: cause === "timeout" });
}

function endFight(player: Player, room: Room, outcome: Omit<MapResult, "stype">): void {
  const { mapId, boss, sceneType } = room;
  const mode = modeOf(player, sceneType);
  const won = outcome.r === MapOutcome.Win;
  const damage = room.damage[player.id] ?? 0;
  const ranking = rankingOf(room);
  const end = { mapId, boss, won, damage, rank: ranking.indexOf(player.id) + 1 || ranking.length + 1 };
  leaveFight(player);

  const rewards = mode.rewards?.(player, end) ?? parseGoodsList(won ? boss.reward : "");
  const awards = rewards.flatMap((goods) => {
    const [noRoomFor] = giveWhatFits(player, [goods], GoodsReason.Quiet);
    const count = goods.count - (noRoomFor?.count ?? 0);
    return count > 0 ? [{ ...goods, count }] : [];
  });
  const result = { stype: sceneType, ...outcome, awards, damage, nhp: room.life, mhp: room.attr.hp };
  player.push(MapPush.result, { ...result, ...mode.settle?.(player, end) });
  bossFightEnded.emit(player, sceneType, end);
}

function freshFight(boss: BossTemp, now: number, wounds = 0) {
  const attr = bossAttributes(boss);
  return {
    boss,
    attr,
    life: Math.max(1, attr.hp - wounds),
    damage: {},
    attacks: 0,
    nextAttackAt: now + ATTACK_INTERVAL,
    respawnAt: undefined,
  };
}

/** Player ids, the greatest damage first. */
function rankingOf(room: Room): number[] {
  return Object.entries(room.damage)
    .sort(([, a], [, b]) => b - a)
    .map(([id]) => Number(id));
}

function describe(player: Player): ResultPlayer {
  const { currentFrame: hfrm, currentHead: head, vip, svip } = profileOf(player);
  return { name: player.name, sex: player.account.sex, hfrm, head, vip, svip };
}
