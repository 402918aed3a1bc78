import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  HOUR,
  MINUTE,
  on,
  type Player,
  playerRecord,
  SECOND,
  sessionMemory,
  type World,
  weekOf,
  when,
  worldCollection,
  worldTimer,
} from "@sandbox/server/runtime";
import { type BossTemp, bossAttributes } from "@/battle/room/rules";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { isRowReached } from "@/core/conditions/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PER_MILLE } from "@/core/utils/shares";
import { FamilyBossPush, FamilyBossRequest, type TrialBoss, TrialOp, TrialsSwitch } from "@/guild/trials/protocol";
import {
  awakeCost,
  CLAIM_ALL,
  campOfKind,
  challengeCost,
  kindRow,
  scoreAwards,
  shareOf,
  TRIAL_TOKEN,
  TrialKind,
} from "@/guild/trials/trialBosses";
import { CampType } from "@/pve/campaign/camps";
import { METER_SECONDS } from "@/pve/modes/meter";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { RankType } from "@/social/ranks/RankType";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { fightOf } from "../../battle/bossRoom/Room";
import { conditionTest } from "../../core/conditions";
import { charge, countOf } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { profileOf } from "../../core/player/profile";
import { ensureOpen } from "../../core/switches";
import { dailyTickets } from "../../pve/dailyTickets";
import { endOfWeek } from "../../pvp/weeks";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { isResident, type Person, personById } from "../../social/people/people";
import { everyWeek } from "../../social/ranks/RankBoard";
import { addRankScore } from "../../social/ranks/tally";
import { expel, mapLeft, refuseLateEntry } from "../../world/maps";
import { ensurePosition, findGuild, type Guild, guildChanged, guildOf, membersOf, onlineMembers } from "../guilds";

/** A boss that a member has woken. */
interface Trial {
  id: number;
  guild: number;
  owner: number;
  kind: number;
  /** Its strength is the owner's. */
  chapter: number;
  wounds: number;
  endsAt: number;
  /** The players who are paid for it: the owner, and whoever has hurt it. */
  fighters: number[];
  claimed: number[];
}

const STAYS = 6 * HOUR;
/** How soon a boss that is kept from leaving by a fight looks round again. */
const LAST_FIGHT_PAUSE = 5 * SECOND;
/** How long residents take to turn up, unasked and after a call. */
const HELP_PAUSE = 8 * MINUTE;
const HELP_AFTER_CALL = 20 * SECOND;
/** What one of them does, as a share of the boss's life. */
const HELP = { least: 0.08, most: 0.2 };
/** The boss that residents wake while there are fewer than this. */
const MOST_OF_RESIDENTS = 2;
const TICKETS_A_DAY = 6;

const trials = worldCollection<Trial>("guildTrials");
const today = dailyRecord("guildTrialToday", () => ({ woken: {} as Record<number, number> }));
const scores = playerRecord("guildTrialScores", () => ({ week: 0, score: 0, taken: 0 }));
/** The boss that the player is on the way to. */
const chosen = sessionMemory(() => ({ trial: 0 }));

const tickets = dailyTickets(TrialsSwitch.Trial, TRIAL_TOKEN, TICKETS_A_DAY);

function bossOf({ kind, chapter }: Trial): BossTemp | undefined {
  const row = TemplateManager.getRow("bosstemp", campOfKind(kind)?.mapid ?? 0);
  return row && { ...row, chapter };
}

function lifeOf(trial: Trial): { full: number; left: number } {
  const boss = bossOf(trial);
  const full = boss ? bossAttributes(boss).hp : 0;
  return { full, left: Math.max(0, full - trial.wounds) };
}

const isAlive = (trial: Trial): boolean => lifeOf(trial).left > 0;
const isPaying = (trial: Trial, { id }: Player): boolean =>
  !isAlive(trial) && trial.fighters.includes(id) && !trial.claimed.includes(id);

/** Whoever has changed guilds has left his boss to the old one. */
const ownTrial = (person: Person): Trial | undefined =>
  trials
    .all(person.world)
    .find((trial) => trial.owner === person.id && trial.guild === guildOf(person)?.id && isAlive(trial));

function recordOf(world: World, trial: Trial): TrialBoss {
  const { full, left } = lifeOf(trial);
  const { id: onId, owner: u, kind: bt, endsAt } = trial;
  const h = Math.ceil((left * PER_MILLE) / full);
  return { u, pn: personById(world, u).name, onId, bt, h, t: endsAt / SECOND };
}

/** A guild sees its living bosses, and each fighter those that still pay him. */
function sendBosses(player: Player): void {
  const guild = guildOf(player)?.id;
  const seen = trials
    .all(player.world)
    .filter((trial) => (isAlive(trial) ? trial.guild === guild : isPaying(trial, player)));
  player.push(
    FamilyBossPush.trialBosses,
    seen.map((trial) => recordOf(player.world, trial)),
  );
}

function scoresOf(player: Player) {
  const record = scores.of(player);
  const week = weekOf(player.now);
  if (record.week !== week) Object.assign(record, { week, score: 0, taken: 0 });
  return record;
}

function sendCounts(player: Player): void {
  const { score, taken } = scoresOf(player);
  player.push(FamilyBossPush.trial, {
    mcc: today.of(player).woken,
    cscore: score,
    sas: taken,
    stime: endOfWeek(player.now),
  });
}

function sendAll(player: Player): void {
  sendBosses(player);
  sendCounts(player);
}

/** The members, and the fighters who have left the guild since. */
function tell(world: World, trial: Trial): void {
  for (const player of world.onlinePlayers()) {
    if (guildOf(player)?.id === trial.guild || trial.fighters.includes(player.id)) player.beforeCommit(sendBosses);
  }
}

/** Tells the members, other than whoever calls, that a boss waits for them. */
function callMembers({ world, id: caller }: Person, { guild: id, kind: bt }: Trial): void {
  const guild = findGuild(world, id);
  if (!guild) return;
  for (const member of onlineMembers(world, guild)) {
    if (member.id !== caller) member.push(FamilyBossPush.trialAwake, { bt });
  }
}

const isFought = (world: World, { id }: Trial): boolean =>
  world.onlinePlayers().some((player) => fightOf(player)?.room.key.startsWith(`${crewName(id)} `));

/** The boss leaves, unless it has been killed. Whoever stands before it then may finish his fight. */
const leaving = worldTimer("guildTrialLeaves", (world, id) => {
  const trial = trials.get(world, id);
  if (!trial || !isAlive(trial)) return;
  if (isFought(world, trial)) {
    leaving.set(world, world.now + LAST_FIGHT_PAUSE, id);
    return;
  }
  trials.delete(world, id);
  tell(world, trial);
});

/** A resident of the guild lends a hand, unless players stand before the boss. */
const help = worldTimer("guildTrialHelp", (world, id) => {
  const trial = trials.get(world, id);
  const guild = trial && findGuild(world, trial.guild);
  if (!trial || !guild || !isAlive(trial)) return;
  const helper = world.pick(
    membersOf(world, guild).filter((person) => isResident(person) && person.id !== trial.owner),
  );
  if (helper && !isFought(world, trial)) {
    const share = HELP.least + world.random() * (HELP.most - HELP.least);
    wound(world, trial, Math.ceil(share * lifeOf(trial).full));
    tell(world, trial);
  }
  if (isAlive(trial)) help.set(world, world.now + HELP_PAUSE, id);
});

function wound(world: World, trial: Trial, damage: number): void {
  if (!isAlive(trial)) return;
  trial.wounds += damage;
  if (isAlive(trial)) return;
  const score = Number(kindRow(trial.kind)?.reward ?? 0);
  for (const id of trial.fighters) {
    const fighter = personById(world, id);
    addRankScore(fighter, RankType.FAMILYTRAIL_RANK, score);
    addRankScore({ world, id: trial.guild }, RankType.FAMILYTRAIL_C_RANK, score);
    if (isResident(fighter)) continue;
    scoresOf(fighter).score += score;
    fighter.beforeCommit(sendCounts);
  }
}

function wake(guild: Guild, owner: Person, kind: number, chapter: number): void {
  const { world, id: uid } = owner;
  const id = trials.nextId(world);
  const endsAt = world.now + STAYS;
  const trial = { id, guild: guild.id, owner: uid, kind, chapter, wounds: 0, endsAt, fighters: [uid], claimed: [] };
  trials.set(world, id, trial);
  leaving.set(world, endsAt, id);
  help.set(world, world.now + HELP_PAUSE, id);
  callMembers(owner, trial);
  tell(world, trial);
}

function awake(player: Player, kind: number): void {
  ensureOpen(player, TrialsSwitch.Trial);
  const guild = ensurePosition(player);
  const row = found(kindRow(kind), "no such kind");
  const { woken } = today.of(player);
  ensure(!ownTrial(player) && !woken[kind], "has one, or has had this kind");
  if (kind === TrialKind.Vip) ensure(isRowReached(row, conditionTest(player)), "for VIPs");
  else charge(player, [found(awakeCost(row), "no price")], GoodsReason.Use);
  if (kind !== TrialKind.Token) woken[kind] = 1;
  wake(guild, player, kind, profileOf(player).chapter);
  sendCounts(player);
}

/** Calls for help with the player's own boss, or else with the guild's first. */
function callForHelp(player: Player): void {
  const { world } = player;
  const guild = ensurePosition(player);
  const trial = ownTrial(player) ?? trials.all(world).find((each) => each.guild === guild.id && isAlive(each));
  if (!trial) refuseWithTip("familyboss52");
  callMembers(player, trial);
  help.set(world, world.now + HELP_AFTER_CALL, trial.id);
}

function trialFor(player: Player, id: number): Trial | undefined {
  const trial = trials.get(player.world, id);
  const isThere = trial && isAlive(trial) && trial.endsAt > player.now;
  return isThere && trial.guild === guildOf(player)?.id ? trial : undefined;
}

function challenge(player: Player, id: number): void {
  const trial = trialFor(player, id) ?? refuseWithTip("familyboss52");
  const cost = found(challengeCost(kindRow(trial.kind)), "no price");
  ensure(countOf(player, cost.tid) >= cost.count, "cannot pay");
  chosen.of(player).trial = id;
  player.push(FamilyBossPush.trialMap, { map: found(campOfKind(trial.kind), "no such boss").mapid });
}

const crewName = (trial: number): string => `crew trial${trial}`;
const trialOf = (player: Player): Trial | undefined => trials.get(player.world, chosen.of(player).trial);

const mode: BossMode = {
  shared: true,
  crew: (player) => ({ id: `trial${chosen.of(player).trial}`, helpers: [] }),
  timeLimit: METER_SECONDS * SECOND,
  hasMeter: true,
  admit(player) {
    const trial = trialFor(player, chosen.of(player).trial) ?? refuseLateEntry("the boss has left");
    charge(player, [found(challengeCost(kindRow(trial.kind)), "no price")], GoodsReason.Use);
  },
  boss(player) {
    const trial = trialOf(player);
    return trial && bossOf(trial);
  },
  wounds: (player) => trialOf(player)?.wounds ?? 0,
  hurt(player, _mapId, damage) {
    const trial = trialOf(player);
    if (!trial || !isAlive(trial)) return;
    if (!trial.fighters.includes(player.id)) trial.fighters.push(player.id);
    wound(player.world, trial, damage);
  },
  // Whoever has fought it is paid from the list.
  rewards: () => [],
  settle(player) {
    tellOfFight(player);
  },
};

function tellOfFight(player: Player): void {
  const trial = trialOf(player);
  if (trial) tell(player.world, trial);
}

function claim(player: Player, ids: readonly number[]): void {
  const paying = [...new Set(ids)]
    .flatMap((id) => trials.get(player.world, id) ?? [])
    .filter((trial) => isPaying(trial, player));
  ensure(paying.length > 0, "nothing to claim");
  for (const trial of paying) trial.claimed.push(player.id);
  const goods = mergeGoods(paying.flatMap(({ kind, owner }) => shareOf(kind, owner === player.id)));
  giveOrMail(player, goods, GoodsReason.Reward);
  sendBosses(player);
}

function claimAward(player: Player, target: number): void {
  const awards = scoreAwards();
  const index = awards.findIndex((award) => award.target === target);
  const record = scoresOf(player);
  ensure(awards[index] && record.score >= target && !isStepClaimed(record.taken, index), "nothing to claim");
  record.taken |= 1 << index;
  giveOrMail(player, previewGoods(awards[index].goods), GoodsReason.Reward);
  sendCounts(player);
}

/** What the killed bosses of the last day still owe, and on Mondays the awards of the last week, follow by mail. */
function beginDay(world: World): void {
  for (const trial of trials.all(world).filter((each) => !isAlive(each))) {
    for (const id of trial.fighters.filter((fighter) => !trial.claimed.includes(fighter))) {
      const fighter = personById(world, id);
      if (!isResident(fighter))
        sendMail(fighter, { key: "guild_trial_share", goods: shareOf(trial.kind, trial.owner === id) });
    }
    trials.delete(world, trial.id);
  }
  if (!everyWeek(world)) return;
  for (const player of world.allPlayers()) {
    const { week, score, taken } = scores.of(player);
    const goods = scoreAwards().flatMap((award, index) =>
      score >= award.target && !isStepClaimed(taken, index) ? previewGoods(award.goods) : [],
    );
    if (week === weekOf(world.now - 1) && goods.length > 0)
      sendMail(player, { key: "guild_trial_awards", goods: mergeGoods(goods) });
    scores.reset(player);
  }
}

const mayClaimAll = (player: Player): boolean =>
  isRowReached(
    PrivilegeTempCate.instance.getTempByMasAndSonType(CLAIM_ALL.masterType, CLAIM_ALL.sonType)[0],
    conditionTest(player),
  );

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
      ensure(mayClaimAll(player), "one by one");
      claim(player, ids);
    }),
  ],
  listeners: [
    ...tickets.listeners,
    when(mapLeft, (player, map) => {
      if (map?.type === CampType.GuildTrial) tellOfFight(player);
    }),
    when(guildChanged, (player) => {
      if (fightOf(player)?.room.sceneType === CampType.GuildTrial) expel(player);
      player.beforeCommit(sendBosses);
    }),
  ],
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
