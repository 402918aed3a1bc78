import { type Player, SECOND, type World } from "@sandbox/server/runtime";
import { bossAttributes } from "@/battle/room/rules";
import { DuelPush, DuelStep } from "@/guild/duel/protocol";
import { DUEL_MAP, DUEL_SCENE, DUEL_SWITCH } from "@/guild/duel/rules";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { loseFight } from "../../battle/bossRoom/fight";
import { ensureNotFighting, fightOf } from "../../battle/bossRoom/Room";
import { forgive } from "../../battle/forgive";
import { ensureOpen } from "../../core/switches";
import { refuseEntry, refuseLateEntry } from "../../world/maps";
import { findGuild, guildIdOf } from "../guilds";
import {
  challengesLeft,
  copyAsBoss,
  type Duel,
  type Duellist,
  type DuelSide,
  decideDuel,
  duelOf,
  duels,
  effortOf,
  isBeaten,
  isUp,
  noteChallenge,
  presentDuel,
  strikeFoe,
} from "./duels";
import { sendDamageRank, sendDuel, tellDuel } from "./info";

const FIGHT_TIME = 60 * SECOND;

/** The foes of a player who takes part, while the duel is fought. */
export function foesNow(player: Player): DuelSide | undefined {
  const { duel, own, foes } = duelOf(player) ?? {};
  const isFought = presentDuel(player.world).stage === DuelStep.Fight && duel?.winner === undefined;
  return isFought && own && player.id in own.fighters ? foes : undefined;
}

function targetOf(player: Player, id: number): Duellist | undefined {
  const target = foesNow(player)?.fighters[id];
  return target && isUp(target) ? target : undefined;
}

export function challengeFoe(player: Player, id: number): void {
  ensureOpen(player, DUEL_SWITCH);
  // A fight that is on stays with its foe.
  ensureNotFighting(player, DUEL_SCENE);
  if (!targetOf(player, id) || challengesLeft(player) <= 0) {
    player.push(DuelPush.enter, { res: 0 });
    return;
  }
  Object.assign(effortOf(player), { target: id, damage: 0, endsAt: 0 });
  player.push(DuelPush.enter, { res: 1, p1: String(id) });
}

/** A fight against a foe's copy, whose wounds stay. */
export const challengeMode: BossMode = {
  shared: true,
  areRivals: true,
  // Guild mates who have challenged the same foe meet before him.
  crew: (player) => ({ id: `duel${guildIdOf(player)}:${effortOf(player).target}`, helpers: [] }),
  endsAt: (player) => effortOf(player).endsAt,
  admit(player) {
    const effort = effortOf(player);
    if (!targetOf(player, effort.target)) refuseLateEntry("nobody to be fought");
    // Whoever comes back goes on for the time that is left.
    if (effort.endsAt <= player.now) {
      if (challengesLeft(player) <= 0) refuseEntry("no challenge is left");
      effort.used++;
      effort.endsAt = player.now + FIGHT_TIME;
    }
    player.push(DuelPush.scene, { etime: Math.floor(effort.endsAt / SECOND), uid: effort.target });
    sendDuel(player);
  },
  boss(player) {
    const { target } = effortOf(player);
    const copy = copyAsBoss(player.world, target);
    const attr = bossAttributes(copy);
    // He may have grown since the duel began, and his wounds count against the life that he had then.
    return { ...copy, attr: { ...attr, hp: targetOf(player, target)?.life ?? attr.hp } };
  },
  wounds(player) {
    const target = targetOf(player, effortOf(player).target);
    return target ? target.life - target.left : 0;
  },
  hurt(player, damage) {
    const effort = effortOf(player);
    const { duel, side } = duelOf(player) ?? {};
    const target = targetOf(player, effort.target);
    if (!duel || side === undefined || !target) return;
    effort.damage += damage;
    strikeFoe(duel, side, player, target, damage);
  },
  refund: giveBack,
  settle: endChallenge,
  rewards: () => [],
};

/** Whatever the player has done to his foe has been told of already. */
function giveBack(player: Player): void {
  const effort = effortOf(player);
  effort.used = Math.max(0, effort.used - 1);
  effort.endsAt = 0;
}

/** It is fought out, or the player has left. What he has done by then stays. */
export function endChallenge(player: Player): void {
  const effort = effortOf(player);
  const isNews = effort.endsAt > 0;
  effort.endsAt = 0;
  const { duel, foes } = duelOf(player) ?? {};
  const target = foes?.fighters[effort.target];
  if (!duel || !target || !isNews) return;
  noteChallenge(player.world, duel, player, target, effort.damage);
  endIfDecided(player.world, duel);
  tellDuel(player.world, duel);
  sendDamageRank(player, target.id);
}

/** The player's challenge that still lasts, after he has left it without a result. */
export function unfinishedChallenge(player: Player) {
  const { target, endsAt } = effortOf(player);
  const isOn = endsAt > player.now && targetOf(player, target);
  return isOn ? { mapId: DUEL_MAP, ends: Math.floor(endsAt / SECOND) } : undefined;
}

/** Whoever has come back too late for the challenge in which he lost his link has it back, once a day. */
export function endMissedChallenge(player: Player): void {
  const { endsAt } = effortOf(player);
  if (!endsAt || endsAt > player.now) return;
  endChallenge(player);
  if (forgive(player, "guildDuel")) giveBack(player);
}

export function endIfDecided(world: World, duel: Duel): void {
  if (duel.sides.some(isBeaten)) conclude(world, duel);
}

/** A guild that has dissolved leaves its foes nobody to fight, and the victory. */
export function endDeserted(world: World): void {
  for (const duel of duels.all(world)) {
    const deserted = duel.sides.filter(({ guild }) => !findGuild(world, guild));
    if (deserted.length === 0 || duel.winner !== undefined) continue;
    for (const { fighters } of deserted) for (const fighter of Object.values(fighters)) fighter.left = 0;
    endIfDecided(world, duel);
    tellDuel(world, duel);
  }
}

/** Nobody goes on fighting for a duel that is decided. Whoever has just felled his foe has won. */
export function conclude(world: World, duel: Duel): void {
  if (duel.winner !== undefined) return;
  decideDuel(duel);
  for (const player of world.onlinePlayers()) {
    const room = fightOf(player)?.room;
    const isOn = room?.sceneType === DUEL_SCENE && room.bosses.some(({ life }) => life > 0);
    if (!isOn || duelOf(player)?.duel !== duel) continue;
    if (effortOf(player).damage === 0) giveBack(player);
    loseFight(player, room, "timeout");
  }
}
