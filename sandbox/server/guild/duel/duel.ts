/*
 * Ties guild duels into the server. The stages of the event pair the guilds that have signed up,
 * open the fighting, decide what is still undecided and at last pay and delete the duels, while
 * requests let players sign up, challenge, buy and claim. The stored duels and their rules are in
 * duels, the fights in challengeMode. Logins, leaving the map and changes of guild also come in
 * here, as each may end a challenge or a duel early.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  type World,
  when,
} from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { DuelOp, DuelRequest, DuelStep } from "@/guild/duel/protocol";
import { DUEL_RANK_REWARDS, DUEL_SCENE, DUEL_SWITCH, duelPrices } from "@/guild/duel/rules";
import { Position } from "@/guild/model/positions";
import { RankType } from "@/social/ranks/RankType";
import { fightOf, isFightingIn, playersIn } from "../../battle/bossRoom/Room";
import { charge, ensureAgreed } from "../../core/goods/inventory";
import { refuseOutdated, refuseWithTip } from "../../core/notices";
import { ensureOpen } from "../../core/switches";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { isResident } from "../../social/people/people";
import { everyWeek, talliedBoard } from "../../social/ranks/RankBoard";
import { expel, mapLeft } from "../../world/maps";
import { allGuilds, ensurePosition, guildChanged, guildOf, leaderOf } from "../guilds";
import { SIDES } from "../sides";
import { pairGuilds } from "../war/pairing";
import { DUEL_DAYS } from "../war/schedule";
import { stagedEvent } from "../war/stagedEvent";
import {
  challengeFoe,
  challengeMode,
  conclude,
  endChallenge,
  endDeserted,
  endMissedChallenge,
  foesNow,
  unfinishedChallenge,
} from "./challenges";
import {
  type Duel,
  decideDuel,
  duelOf,
  duels,
  effortOf,
  entryOf,
  matchDuel,
  presentDuel,
  prizeOf,
  unpaid,
} from "./duels";
import { sendDamageRank, sendDuel, sendRecords, tellDuel } from "./info";
import { awaitResidents, residentTurn } from "./residents";

const stages = stagedEvent({
  name: "guildDuel",
  days: DUEL_DAYS,
  clear(world) {
    for (const duel of duels.all(world)) closeDuel(world, duel);
  },
  advance(world, { event, stage }, isDue) {
    // conclude passes over duels that have a winner, so coming here more than once changes
    // nothing.
    if (stage === DuelStep.Over) {
      for (const duel of duels.all(world)) conclude(world, duel);
      return;
    }
    if (isDue(DuelStep.Paired)) match(world, event);
    if (isDue(DuelStep.Fight)) awaitResidents(world);
  },
  send: sendDuel,
});

/** The guilds that residents lead never miss a duel. */
function match(world: World, event: number): void {
  // The filter also writes: it signs up the guilds that residents lead. A guild that has a duel
  // for this event already is left out, so a second run does not pair it again.
  const signed = allGuilds(world).filter((guild) => {
    const entry = entryOf(world, guild, event);
    entry.hasSigned ||= isResident(leaderOf(world, guild));
    return entry.hasSigned && entry.duel === 0;
  });
  for (const pair of pairGuilds(world, signed)) matchDuel(world, event, pair);
}

/** What nobody has claimed follows by mail. */
function closeDuel(world: World, duel: Duel): void {
  // Has to come first: prizeOf pays a side as the loser unless it is the winner, so an undecided
  // duel would pay both as losers.
  decideDuel(duel);
  for (const side of SIDES) {
    for (const player of unpaid(world, duel.sides[side])) {
      sendMail(player, { key: "guild_duel", goods: prizeOf(duel, side, player.id) });
    }
  }
  duels.delete(world, duel.id);
}

function signUp(player: Player): void {
  ensureOpen(player, DUEL_SWITCH);
  const guild = ensurePosition(player, Position.Deputy);
  ensure(presentDuel(player.world).stage === DuelStep.SignUp, "sign-up is over");
  entryOf(player.world, guild).hasSigned = true;
  for (const other of player.world.onlinePlayers()) if (guildOf(other) === guild) other.beforeCommit(sendDuel);
}

function claim(player: Player): void {
  const { duel, own, side } = found(duelOf(player), "no duel");
  ensure(duel.winner !== undefined && player.id in own.fighters, "nothing to claim");
  // unpaid and prizesLeft read this same list, so one mark rules out a second claim, the letter at
  // the close and the letter for whoever leaves his guild.
  ensure(!own.claimed.includes(player.id), "claimed already");
  own.claimed.push(player.id);
  giveOrMail(player, prizeOf(duel, side, player.id), GoodsReason.Reward);
  sendDuel(player);
}

function buy(player: Player, agreedPrice: number): void {
  // The duel may have been decided while the player made up his mind.
  if (!foesNow(player)) refuseOutdated("fd_decided", sendDuel);
  const effort = effortOf(player);
  // The number bought so far picks the price: 0 the first, 1 the second. Past the last price the
  // purchase is refused.
  const price = duelPrices()[effort.bought] ?? refuseWithTip("campaign5");
  ensureAgreed(price, agreedPrice);
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  effort.bought++;
  sendDuel(player);
}

export default defineServerFeature({
  // After the guilds of the residents have been founded.
  order: Order.Early,
  bossModes: { [DUEL_SCENE]: challengeMode },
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
    on(DuelRequest.act, [DuelOp.Records], sendRecords),
    on(DuelRequest.act, [DuelOp.Claim], claim),
    on(DuelRequest.act, [DuelOp.Buy, arg.natural], (player, _op, price) => buy(player, price)),
  ],
  rankBoards: {
    [RankType.FAMILY_DUEL]: talliedBoard(RankType.FAMILY_DUEL, {
      rewards: DUEL_RANK_REWARDS,
      period: everyWeek,
    }),
  },
  unfinishedFight: unfinishedChallenge,
  timers: [stages.timer, residentTurn],
  listeners: [
    when(mapLeft, (player, map, hasLostLink) => {
      if (map?.type !== DUEL_SCENE) return;
      // After a lost link the challenge stays open: unfinishedChallenge offers it while its time
      // lasts, and endMissedChallenge settles it at a login after that.
      if (!hasLostLink) endChallenge(player);
      const { duel } = duelOf(player) ?? {};
      if (duel) tellDuel(player.world, duel);
    }),
    when(guildChanged, (player) => {
      if (isFightingIn(player, DUEL_SCENE)) expel(player);
      // The change may have dissolved a guild, so the duels are searched for sides whose guild is
      // gone.
      endDeserted(player.world);
      player.beforeCommit(sendDuel);
    }),
  ],
  onLogin(player) {
    // Comes first, so that whatever is sent after it already counts a challenge that was settled
    // or given back here.
    endMissedChallenge(player);
    stages.onLogin(player);
  },
  onClockSet: stages.onClockSet,
});
