/*
 * Lets guild members wake trial bosses, fight them together and draw their shares afterwards. A
 * challenge only notes the trial in a session record and sends the client to the map; entering
 * that map calls the boss mode, which reads the note, checks again and takes the price. Blows are
 * written to the shared trial, which outlives a single fight, and its lists of fighters and
 * claimants decide who is paid. Shares are claimed by request, and what is left goes out by mail
 * when the day changes, before the dead trial is deleted.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  SECOND,
  sessionRecord,
  type World,
  when,
} from "@sandbox/server/runtime";
import { mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { FamilyBossPush, FamilyBossRequest, TrialOp, TrialsSwitch } from "@/guild/trials/protocol";
import {
  awakeCost,
  CLAIM_ALL,
  campOfKind,
  challengeCost,
  kindRow,
  shareOf,
  TRIAL_TOKEN,
  TrialKind,
} from "@/guild/trials/trialBosses";
import { CampType } from "@/pve/campaign/camps";
import { METER_SECONDS } from "@/pve/modes/meter";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { ensureNotFighting, isFightingIn } from "../../battle/bossRoom/Room";
import { hasPrivilege, meets } from "../../core/conditions";
import { charge, countOf } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { profileOf } from "../../core/player/profile";
import { ensureOpen } from "../../core/switches";
import { dailyTickets } from "../../pve/dailyTickets";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { isResident, personById } from "../../social/people/people";
import { everyWeek } from "../../social/ranks/RankBoard";
import { expel, mapLeft, refuseLateEntry } from "../../world/maps";
import { ensurePosition, guildChanged, guildIdOf } from "../guilds";
import { claimAward, mailAwards, sendCounts, today } from "./trialScores";
import {
  bossOf,
  callForHelp,
  crewOf,
  help,
  isAlive,
  isPaying,
  join,
  leaving,
  ownTrial,
  sendBosses,
  type Trial,
  tell,
  trials,
  wake,
  wound,
} from "./trials";

/** The boss that residents wake while there are fewer than this. */
const MOST_OF_RESIDENTS = 2;
const TICKETS_A_DAY = 6;

/** The boss that the player is on the way to. */
const chosen = sessionRecord("chosenTrialBoss", () => ({ trial: 0 }));

const tickets = dailyTickets(TrialsSwitch.Trial, TRIAL_TOKEN, TICKETS_A_DAY);

function sendAll(player: Player): void {
  sendBosses(player);
  sendCounts(player);
}

/**
 * The checks stand before the charge, and the mark and the boss come after it, so a refusal
 * neither costs nor wakes anything.
 */
function awake(player: Player, kind: number): void {
  ensureOpen(player, TrialsSwitch.Trial);
  const guild = ensurePosition(player);
  const row = found(kindRow(kind), "no such kind");
  const { woken } = today.of(player);
  ensure(!ownTrial(player) && !woken[kind], "has one, or has had this kind");
  // The VIP kind is free but asks for the condition in its row; the other kinds are paid for.
  if (kind === TrialKind.Vip) ensure(meets(player, row), "for VIPs");
  else charge(player, [found(awakeCost(row), "no price")], GoodsReason.Use);
  // A token boss leaves no mark, so another can be woken the same day once the player has none of
  // his own.
  if (kind !== TrialKind.Token) woken[kind] = 1;
  wake(guild, player, kind, profileOf(player).chapter);
  sendCounts(player);
}

/**
 * Yields nothing for an id that is unknown, for a dead boss, for one whose time is up (the very
 * moment of endsAt included) and for one of another guild.
 */
function trialFor(player: Player, id: number): Trial | undefined {
  const trial = trials.get(player.world, id);
  const isThere = trial && isAlive(trial) && trial.endsAt > player.now;
  return isThere && trial.guild === guildIdOf(player) ? trial : undefined;
}

function challenge(player: Player, id: number): void {
  // A fight that is on stays with its boss.
  ensureNotFighting(player, CampType.GuildTrial);
  const trial = trialFor(player, id) ?? refuseWithTip("familyboss52");
  const cost = found(challengeCost(kindRow(trial.kind)), "no price");
  // Only looks at the purse: the price is taken on entry, so whoever turns back before the map has
  // paid nothing.
  ensure(countOf(player, cost.tid) >= cost.count, "cannot pay");
  chosen.of(player).trial = id;
  player.push(FamilyBossPush.trialMap, { map: found(campOfKind(trial.kind), "no such boss").mapid });
}

/**
 * Unlike trialFor it asks neither for life nor for time or guild, so a fight that has begun can go
 * on past endsAt.
 */
const trialOf = (player: Player): Trial | undefined => trials.get(player.world, chosen.of(player).trial);

const mode: BossMode = {
  shared: true,
  // The crew follows from the trial and not from the player, which brings those who chose the same
  // boss together.
  crew: (player) => ({ id: crewOf(chosen.of(player).trial), helpers: [] }),
  timeLimit: METER_SECONDS * SECOND,
  hasMeter: true,
  admit(player) {
    // Asked again, as the boss may have died or left, or the player changed guilds, since the
    // challenge. Before any challenge the noted id is 0.
    const trial = trialFor(player, chosen.of(player).trial) ?? refuseLateEntry("the boss has left");
    charge(player, [found(challengeCost(kindRow(trial.kind)), "no price")], GoodsReason.Use);
  },
  boss(player) {
    const trial = trialOf(player);
    return trial && bossOf(trial);
  },
  wounds: (player) => trialOf(player)?.wounds ?? 0,
  hurt(player, damage) {
    const trial = trialOf(player);
    if (!trial || !isAlive(trial)) return;
    // He is listed before the wound counts, so whoever deals the last blow is already among the
    // fighters when the boss dies.
    join(trial, player);
    wound(player.world, trial, damage);
  },
  // Whoever has fought it is paid from the list.
  rewards: () => [],
  refund(player) {
    // The price is worked out anew from the kind; if the trial has gone the kind falls back to 0,
    // and without a price nothing is returned.
    const cost = challengeCost(kindRow(trialOf(player)?.kind ?? 0));
    if (cost) giveOrMail(player, [cost], GoodsReason.Quiet);
  },
  settle: tellOfFight,
};

function tellOfFight(player: Player): void {
  const trial = trialOf(player);
  if (trial) tell(player.world, trial);
}

function claim(player: Player, ids: readonly number[]): void {
  // Repeated ids must go first: isPaying is asked of the whole list before anyone is marked, so
  // [7, 7] would otherwise pay trial 7 twice. Unknown ids drop out.
  const paying = [...new Set(ids)]
    .flatMap((id) => trials.get(player.world, id) ?? [])
    .filter((trial) => isPaying(trial, player));
  ensure(paying.length > 0, "nothing to claim");
  for (const trial of paying) trial.claimed.push(player.id);
  const goods = mergeGoods(paying.flatMap(({ kind, owner }) => shareOf(kind, owner === player.id)));
  giveOrMail(player, goods, GoodsReason.Reward);
  sendBosses(player);
}

/** What the killed bosses of the last day still owe follows by mail. */
function beginDay(world: World): void {
  // Living bosses are left alone and carry over midnight.
  for (const trial of trials.all(world).filter((each) => !isAlive(each))) {
    for (const id of trial.fighters.filter((fighter) => !trial.claimed.includes(fighter))) {
      const fighter = personById(world, id);
      if (!isResident(fighter))
        sendMail(fighter, { key: "guild_trial_share", goods: shareOf(trial.kind, trial.owner === id) });
    }
    trials.delete(world, trial.id);
  }
  if (everyWeek(world)) mailAwards(world);
}

const { trial: request } = FamilyBossRequest;

export default defineServerFeature({
  bossModes: { [CampType.GuildTrial]: mode },
  timers: [leaving, help],
  requests: [
    on(request, [TrialOp.Awake, arg.oneOf(Object.values(TrialKind)), null, null], (player, _op, kind) =>
      awake(player, kind),
    ),
    on(request, [TrialOp.Award, arg.count, null, null], (player, _op, target) => claimAward(player, target)),
    on(request, [TrialOp.Help, null, null, null], callForHelp),
    on(request, [TrialOp.Ask, null, null, null], sendAll),
    on(request, [TrialOp.Challenge, null, null, arg.count], (player, _op, _value, _empty, id) => challenge(player, id)),
    on(request, [TrialOp.Claim, null, null, arg.count], (player, _op, _value, _empty, id) => claim(player, [id])),
    on(request, [TrialOp.ClaimAll, null, null, arg.list(arg.count)], (player, _op, _value, _empty, ids) => {
      ensure(hasPrivilege(player, CLAIM_ALL.masterType, CLAIM_ALL.sonType), "one by one");
      claim(player, ids);
    }),
  ],
  listeners: [
    ...tickets.listeners,
    when(mapLeft, (player, map) => {
      if (map?.type === CampType.GuildTrial) tellOfFight(player);
    }),
    when(guildChanged, (player) => {
      if (isFightingIn(player, CampType.GuildTrial)) expel(player);
      player.beforeCommit(sendBosses);
    }),
  ],
  // Residents pay nothing and get no mark for the day, and one who already has a boss is passed
  // over. Bosses woken by players count towards the limit as well.
  guildDeeds(world, guild, present) {
    const living = trials.all(world).filter((trial) => trial.guild === guild.id && isAlive(trial));
    const owner = world.pick(present.filter((resident) => !ownTrial(resident)));
    if (!owner || living.length >= MOST_OF_RESIDENTS) return;
    wake(guild, owner, world.pick(Object.values(TrialKind)) ?? TrialKind.Token, owner.progress.chapter);
  },
  onWorldNewDay: beginDay,
  onNewDay(player) {
    tickets.onNewDay(player);
    sendAll(player);
  },
  seedVeteran: tickets.seedVeteran,
  onLogin: sendAll,
  onClockSet: sendAll,
});
