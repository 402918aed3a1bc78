import { MINUTE, type Player, SECOND } from "@sandbox/server/runtime";
import { RoomPush } from "@/battle/room/protocol";
import { type BossMode, modeOf } from "./BossMode";
import { type Fight, fightOf, playersIn, type Seat } from "./Room";

export const ATTACK_INTERVAL = 2 * SECOND;
/**
 * Who reads what a boss says, before the fight or in the middle of it, is not struck meanwhile, unless he stands there for
 * ever. The client lets an absent player's story pass before that.
 */
const LONGEST_SPEECH = 5 * MINUTE;
/**
 * Blows that were on their way when the boss began to speak arrive within this time, and do not end its speech. So do those
 * that the player has struck while his link was broken, once it is back.
 */
const LATE_BLOWS = 2 * SECOND;

/** The bosses stand before the player. Those that speak first wait for his first blow. */
export function awaitFight(player: Player, seat: Seat, mode: BossMode): void {
  if (mode.isCalled || mode.speaksFirst) seat.beginsAt = player.now + LONGEST_SPEECH;
  else startClock(player, seat, mode);
}

function startClock(player: Player, seat: Seat, mode: BossMode): void {
  const endsAt = mode.endsAt?.(player) ?? (mode.timeLimit && player.now + mode.timeLimit);
  if (!endsAt) return;
  seat.endsAt = endsAt;
  tellDeadline(player, endsAt, mode);
}

function tellDeadline(player: Player, endsAt: number, { hasMeter }: BossMode): void {
  player.push(RoomPush.deadline, { second: Math.floor(endsAt / SECOND), hasMeter });
}

/** The boss has had its say, or the player strikes it already: from now on it strikes, and the time runs. */
function beginFight(player: Player, { room, seat }: Fight): void {
  if (seat.beginsAt === undefined) return;
  seat.beginsAt = undefined;
  for (const boss of room.bosses) boss.nextAttackAt = player.now + ATTACK_INTERVAL;
  startClock(player, seat, modeOf(player, room.sceneType));
}

/**
 * A boss speaks in the middle of the fight, or the player's link is broken: until he strikes again nobody strikes him, and
 * no time is lost.
 */
export function holdFight(player: Player): void {
  const { seat } = fightOf(player) ?? {};
  if (seat) seat.heldAt = player.now;
}

/** How long the player may still fight, if there is a limit. */
export function timeLeft(player: Player): number {
  const { endsAt = 0, heldAt = player.now } = fightOf(player)?.seat ?? {};
  return Math.max(0, endsAt - heldAt);
}

const isHeld = ({ now }: Player, { heldAt }: Seat, atMost: number): boolean =>
  heldAt !== undefined && now < heldAt + atMost;

/** The time goes on from where it stood, and no skill is announced any more. */
function resumeFight(player: Player, { room, seat }: Fight): void {
  if (seat.heldAt === undefined) return;
  const { now } = player;
  for (const boss of room.bosses) Object.assign(boss, { attacks: 0, nextAttackAt: now + ATTACK_INTERVAL });
  if (seat.endsAt !== undefined) {
    seat.endsAt += now - seat.heldAt;
    tellDeadline(player, seat.endsAt, modeOf(player, room.sceneType));
  }
  seat.heldAt = undefined;
}

/** The player strikes: that ends what a boss says, unless the blow was on its way before. */
export function endSpeech(player: Player, fight: Fight): void {
  beginFight(player, fight);
  if (!isHeld(player, fight.seat, LATE_BLOWS)) resumeFight(player, fight);
}

/** A fight waits for a player whose link is broken, if nobody else is there: others would fight on. */
function awaitLink(player: Player, fight: Fight): void {
  const { room, seat } = fight;
  const { shared, crew, timeLimit } = modeOf(player, room.sceneType);
  const isAlone = crew && timeLimit && playersIn(player.world, room).length === 1;
  if (shared && !isAlone) return;
  seat.cutOffAt = player.now;
  if (seat.beginsAt === undefined && seat.heldAt === undefined) holdFight(player);
}

/** Whether the player has struck while the fight stood still for him: that would be time gained. */
export const wasCutOff = ({ now }: Player, { seat: { cutOffAt } }: Fight): boolean =>
  cutOffAt !== undefined && now < cutOffAt + LATE_BLOWS;

/** Moves a fight on with the time, and answers whether its bosses may strike. */
export function keepTime(player: Player, fight: Fight): boolean {
  const { seat } = fight;
  if (!player.listening) {
    awaitLink(player, fight);
    return false;
  }
  if (seat.beginsAt !== undefined) {
    if (player.now >= seat.beginsAt) beginFight(player, fight);
    return false;
  }
  if (isHeld(player, seat, LONGEST_SPEECH)) return false;
  resumeFight(player, fight);
  return true;
}
