import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  Order,
  on,
  type Player,
  SECOND,
  type World,
  when,
  worldRecord,
  worldTimer,
} from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { DuelOp, DuelOutcome, DuelPush, DuelRequest, DuelStep } from "@/guild/duel/protocol";
import { DUEL_MAP, DUEL_RANK_REWARDS, DUEL_SCENE, DUEL_SWITCH, duelPrices } from "@/guild/duel/rules";
import { Position } from "@/guild/model/positions";
import { RankType } from "@/social/ranks/RankType";
import { MapPush } from "@/world/map/protocol";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { loseFight } from "../../battle/bossRoom/fight";
import { ensureNotFighting, fightOf, playersIn } from "../../battle/bossRoom/Room";
import { charge } from "../../core/goods/inventory";
import { refuseOutdated, refuseWithTip } from "../../core/notices";
import { ensureOpen } from "../../core/switches";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { cardOf, isResident, personById } from "../../social/people/people";
import { everyWeek, talliedBoard } from "../../social/ranks/RankBoard";
import { expel, mapLeft, refuseEntry, refuseLateEntry } from "../../world/maps";
import { badgeOf } from "../badge";
import { allGuilds, ensurePosition, findGuild, guildChanged, guildOf, leaderOf } from "../guilds";
import { pairGuilds } from "../war/pairing";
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
  entryOf,
  felledOf,
  isUp,
  lifeLeft,
  matchDuel,
  noteChallenge,
  presentDuel,
  prizeOf,
  strikeFoe,
  unpaid,
} from "./duels";

const FIGHT_TIME = 60 * SECOND;
/** A resident of each guild challenges somebody this often. */
const RESIDENT_PAUSE = 4 * MINUTE;
/** What he takes of a foe's life. */
const RESIDENT_SHARE = { least: 0.15, most: 0.45 };
const LISTED_PLACES = 20;

const progress = worldRecord("guildDuelProgress", () => ({ event: 0, step: 0 }));

function foesFor(world: World, { fighters }: DuelSide) {
  return Object.values(fighters).map((foe) => {
    const { uid, name, sex, head, hfrm, vip, svip, cap, b, w, wing } = cardOf(personById(world, foe.id));
    return { uid, name, sex, head, hfrm, vip, svip, cap, b, w, wing, l: lifeLeft(foe) };
  });
}

/** Sent whole, as the client keeps what a push leaves out. A player without a guild hears only when it takes place. */
function sendDuel(player: Player): void {
  const { world } = player;
  player.push(DuelPush.count, { left: challengesLeft(player), bought: effortOf(player).bought });
  const { stage: step, endsAt } = presentDuel(world);
  const time = endsAt / SECOND;
  const guild = guildOf(player);
  if (!guild) {
    player.push(DuelPush.info, { step, time });
    return;
  }
  const found = duelOf(player);
  const isIn = found !== undefined && player.id in found.own.fighters;
  const foe = found && findGuild(world, found.foes.guild);
  const { winner } = found?.duel ?? {};
  player.push(DuelPush.info, {
    step,
    time,
    join: entryOf(world, guild).hasSigned,
    myjoin: isIn ? 1 : 0,
    win: winner === undefined ? DuelOutcome.Open : winner === found?.side ? DuelOutcome.Won : DuelOutcome.Lost,
    state: found?.own.claimed.includes(player.id) ? 1 : 0,
    felled: found ? [felledOf(found.foes), felledOf(found.own)] : [0, 0],
    other:
      foe && found ? { id: foe.id, n: foe.name, badge: badgeOf(world, foe), list: foesFor(world, found.foes) } : {},
  });
}

function tellDuel(world: World, duel: Duel): void {
  for (const player of world.onlinePlayers()) if (duelOf(player)?.duel === duel) player.beforeCommit(sendDuel);
}

const turn = worldTimer("guildDuelTurn", (world) => {
  takeTurn(world);
  for (const player of world.onlinePlayers()) player.beforeCommit(sendDuel);
});

function takeTurn(world: World): void {
  const { event, stage, endsAt } = presentDuel(world);
  const record = progress.of(world);
  if (record.event !== event) {
    for (const duel of duels.all(world)) closeDuel(world, duel);
    Object.assign(record, { event, step: 0 });
  }
  const comesTo = (step: number) => stage >= step && stage < DuelStep.Over && record.step < step;
  if (comesTo(DuelStep.Paired)) match(world, event);
  if (comesTo(DuelStep.Fight)) residentTurn.set(world, world.now + RESIDENT_PAUSE);
  if (stage === DuelStep.Over) for (const duel of duels.all(world)) conclude(world, duel);
  record.step = stage;
  turn.set(world, endsAt);
}

/** The guilds that residents lead never miss a duel. */
function match(world: World, event: number): void {
  const signed = allGuilds(world).filter((guild) => {
    const entry = entryOf(world, guild, event);
    entry.hasSigned ||= isResident(leaderOf(world, guild));
    return entry.hasSigned;
  });
  for (const pair of pairGuilds(world, signed)) matchDuel(world, event, pair);
}

/** What nobody has claimed follows by mail. */
function closeDuel(world: World, duel: Duel): void {
  decideDuel(duel);
  for (const side of [0, 1] as const) {
    for (const player of unpaid(world, duel.sides[side])) {
      sendMail(player, { key: "guild_duel", goods: prizeOf(duel, side, player.id) });
    }
  }
  duels.delete(world, duel.id);
}

const residentTurn = worldTimer("guildDuelResidents", (world) => {
  if (presentDuel(world).stage !== DuelStep.Fight) return;
  for (const duel of duels.all(world)) for (const side of [0, 1] as const) sendResident(world, duel, side);
  residentTurn.set(world, world.now + RESIDENT_PAUSE);
});

const isBeingFought = (world: World, id: number): boolean =>
  world
    .onlinePlayers()
    .some((player) => fightOf(player)?.room.sceneType === DUEL_SCENE && effortOf(player).target === id);

/** He takes on whoever has been hurt already, so that the fallen add up, but takes no foe from a player. */
function sendResident(world: World, duel: Duel, side: 0 | 1): void {
  const own = Object.values(duel.sides[side].fighters).map(({ id }) => personById(world, id));
  const striker = world.pick(own.filter(isResident));
  const foes = Object.values(duel.sides[side === 0 ? 1 : 0].fighters).filter(
    (foe) => isUp(foe) && !isBeingFought(world, foe.id),
  );
  const target = [...foes].sort((a, b) => lifeLeft(a) - lifeLeft(b) || a.id - b.id)[0];
  if (!striker || !target || duel.winner !== undefined) return;
  const share = RESIDENT_SHARE.least + world.random() * (RESIDENT_SHARE.most - RESIDENT_SHARE.least);
  const damage = Math.round(share * target.life);
  strikeFoe(duel, side, striker, target, damage);
  noteChallenge(world, duel, striker, target, damage);
  endIfDecided(world, duel);
  tellDuel(world, duel);
}

/** A guild that has no one left has lost. */
function endIfDecided(world: World, duel: Duel): void {
  if (duel.sides.some(({ fighters }) => !Object.values(fighters).some(isUp))) conclude(world, duel);
}

/** Nobody goes on fighting for a duel that is decided. Whoever has just felled his foe has won. */
function conclude(world: World, duel: Duel): void {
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

function signUp(player: Player): void {
  ensureOpen(player, DUEL_SWITCH);
  const guild = ensurePosition(player, Position.Deputy);
  ensure(presentDuel(player.world).stage === DuelStep.SignUp, "sign-up is over");
  entryOf(player.world, guild).hasSigned = true;
  for (const other of player.world.onlinePlayers()) if (guildOf(other) === guild) other.beforeCommit(sendDuel);
}

/** The foes of a player who takes part, while the duel is fought. */
function foesNow(player: Player): DuelSide | undefined {
  const { duel, own, foes } = duelOf(player) ?? {};
  const isFought = presentDuel(player.world).stage === DuelStep.Fight && duel?.winner === undefined;
  return isFought && own && player.id in own.fighters ? foes : undefined;
}

function targetOf(player: Player, id: number): Duellist | undefined {
  const target = foesNow(player)?.fighters[id];
  return target && isUp(target) ? target : undefined;
}

function challengeFoe(player: Player, id: number): void {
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

const mode: BossMode = {
  shared: true,
  // Guild mates who have challenged the same foe meet before him.
  crew: (player) => ({ id: `duel${guildOf(player)?.id}:${effortOf(player).target}`, helpers: [] }),
  endsAt: (player) => effortOf(player).endsAt,
  admit(player) {
    const effort = effortOf(player);
    const returns = effort.endsAt > player.now;
    if (!targetOf(player, effort.target)) refuseLateEntry("nobody to be fought");
    if (!returns && challengesLeft(player) <= 0) refuseEntry("no challenge is left");
    if (!returns) {
      effort.used++;
      effort.endsAt = player.now + FIGHT_TIME;
    }
    player.push(DuelPush.scene, { etime: Math.floor(effort.endsAt / SECOND), uid: effort.target });
    sendDuel(player);
  },
  boss: (player) => copyAsBoss(player.world, effortOf(player).target),
  wounds(player) {
    const target = targetOf(player, effortOf(player).target);
    return target ? target.life - target.left : 0;
  },
  hurt(player, _mapId, damage) {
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

/** The player has struck nobody, so there is nothing to tell of either. */
function giveBack(player: Player): void {
  const effort = effortOf(player);
  effort.used = Math.max(0, effort.used - 1);
  effort.endsAt = 0;
}

/** It is fought out, or the player has left. What he has done by then stays. */
function endChallenge(player: Player): void {
  const effort = effortOf(player);
  const isNews = effort.endsAt > 0;
  effort.endsAt = 0;
  const { duel, foes } = duelOf(player) ?? {};
  const target = foes?.fighters[effort.target];
  if (!duel || !target || !isNews) return;
  noteChallenge(player.world, duel, player, target, effort.damage);
  endIfDecided(player.world, duel);
  tellDuel(player.world, duel);
}

function sendDamageRank(player: Player, id: number): void {
  const { own, foes } = duelOf(player) ?? {};
  const { damage } = found(foes?.fighters[id] ?? own?.fighters[id], "not in this duel");
  const places = Object.entries(damage).sort(([, a], [, b]) => b - a);
  const rank = places.slice(0, LISTED_PLACES).map(([key, s]) => {
    const { uid: u, name: n, sex, head: h, hfrm: f, svip: v, cap: c } = cardOf(personById(player.world, Number(key)));
    return { u, n, s, sex, h, f, v, c };
  });
  player.push(MapPush.damageRank, { [id]: { rank } });
}

function claim(player: Player): void {
  const { duel, own, side } = found(duelOf(player), "no duel");
  ensure(duel.winner !== undefined && player.id in own.fighters, "nothing to claim");
  ensure(!own.claimed.includes(player.id), "claimed already");
  own.claimed.push(player.id);
  giveOrMail(player, prizeOf(duel, side, player.id), GoodsReason.Reward);
  sendDuel(player);
}

function buy(player: Player): void {
  // The duel may have been decided while the player made up his mind.
  if (!foesNow(player)) refuseOutdated("fd_decided", sendDuel);
  const effort = effortOf(player);
  const price = duelPrices()[effort.bought] ?? refuseWithTip("campaign5");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  effort.bought++;
  sendDuel(player);
}

export default defineServerFeature({
  // After the guilds of the residents have been founded.
  order: Order.Early,
  bossModes: { [DUEL_SCENE]: mode },
  mapChats: {
    [DUEL_SCENE](player) {
      const { room } = fightOf(player) ?? {};
      return room && { key: room.key, members: playersIn(player.world, room) };
    },
  },
  requests: [
    on(DuelRequest.act, [DuelOp.Info, arg.natural], sendDuel),
    on(DuelRequest.act, [DuelOp.SignUp], signUp),
    on(DuelRequest.act, [DuelOp.Challenge, arg.count], (player, _op, id) => challengeFoe(player, id)),
    on(DuelRequest.act, [DuelOp.DamageRank, arg.count], (player, _op, id) => sendDamageRank(player, id)),
    on(DuelRequest.act, [DuelOp.Records], (player) => {
      const { duel, side } = duelOf(player) ?? {};
      player.push(
        DuelPush.records,
        (duel?.news ?? []).map((news) => ({ ...news, own: news.own === (side === 0) })),
      );
    }),
    on(DuelRequest.act, [DuelOp.Claim], claim),
    on(DuelRequest.act, [DuelOp.Buy], buy),
  ],
  rankBoards: {
    [RankType.FAMILY_DUEL]: talliedBoard(RankType.FAMILY_DUEL, {
      rewards: DUEL_RANK_REWARDS,
      period: everyWeek,
    }),
  },
  unfinishedFight(player) {
    const { target, endsAt } = effortOf(player);
    const isOn = endsAt > player.now && targetOf(player, target);
    return isOn ? { mapId: DUEL_MAP, ends: Math.floor(endsAt / SECOND) } : undefined;
  },
  timers: [turn, residentTurn],
  listeners: [
    when(mapLeft, (player, map, hasLostLink) => {
      if (map?.type !== DUEL_SCENE) return;
      if (!hasLostLink) endChallenge(player);
      const { duel } = duelOf(player) ?? {};
      if (duel) tellDuel(player.world, duel);
    }),
    when(guildChanged, (player) => {
      if (fightOf(player)?.room.sceneType === DUEL_SCENE) expel(player);
      player.beforeCommit(sendDuel);
    }),
  ],
  onLogin(player) {
    takeTurn(player.world);
    sendDuel(player);
  },
  onClockSet(player) {
    takeTurn(player.world);
    sendDuel(player);
  },
});
