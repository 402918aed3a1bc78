/*
 * Keeps a pool for each guild that its members fill by worship and its leader raises. The more
 * members own a sword, the more experience a worship brings; the level then grants each member a
 * share of the attributes of his own swords. Level and experience lie in `pools`, the daily
 * worship of players in `worship`, and that of residents in the pool's own list. Whatever changes
 * a pool ends in `tellPool`, which has `sendPool` run for the members online before the commit.
 */
import {
  arg,
  dailyRecord,
  dayOf,
  defineServerFeature,
  ensure,
  on,
  type Player,
  type World,
  when,
} from "@sandbox/server/runtime";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { scaleAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { PERCENT } from "@/core/utils/shares";
import { Position } from "@/guild/model/positions";
import { GuildRequest } from "@/guild/model/protocol";
import {
  type PoolSword,
  SWORD_POOL_PAGE,
  SWORD_POOL_SWITCH,
  SwordPoolPush,
  SwordPoolRequest,
} from "@/guild/swordPool/protocol";
import {
  canWorship,
  getSwordPoolUpCost,
  getSwordPoolUpExp,
  isPoolReady,
  POOL_RANK_REWARDS,
  poolBonus,
  SWORDS_PER_PAGE,
  worshipExperience,
} from "@/guild/swordPool/rules";
import { RankType } from "@/social/ranks/RankType";
import { starRaised } from "../advance/shared/cardOperations";
import { nineSwordsOf, swordsOf } from "../collection/nineSwords";
import { charge } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { refreshPower } from "../core/player/power";
import { ensureOpen, isOpen } from "../core/switches";
import { endOfWeek } from "../pvp/weeks";
import { nothing } from "../social/groups";
import { isResident, type Person } from "../social/people/people";
import { weeklyGuildBoards } from "../social/ranks/guildBoard";
import { addRankScore } from "../social/ranks/tally";
import {
  ensurePosition,
  type Guild,
  guildChanged,
  guildOf,
  guildRecord,
  leaderOf,
  membersOf,
  onlineMembers,
} from "./guilds";

/**
 * `exp` is what has gathered since the last raise, not a total, as `raise` takes the price of the
 * level out of it.
 */
export const pools = guildRecord("swordPool", nothing, () => ({
  level: 0,
  exp: 0,
  /** The residents who have worshipped on the latest day. */
  day: 0,
  residents: [] as number[],
}));
const worship = dailyRecord("swordPoolWorship", () => ({ isDone: false }));

/** The finest sword of every member who has one. */
function swordsIn(world: World, guild: Guild): PoolSword[] {
  // A member's swords are sorted by grade from the highest down and the first is taken. Members
  // without a sword drop out, so the length of the list is the number of owners that worship
  // reckons with.
  return membersOf(world, guild).flatMap((member) => {
    const [finest] = Object.entries(swordsOf(member)).sort(([, a], [, b]) => b - a);
    return finest ? [{ uid: member.id, name: member.name, sword: Number(finest[0]), grade: finest[1] }] : [];
  });
}

function poolFor(player: Player, guild: Guild) {
  const { level, exp } = pools.of(player.world, guild);
  const num = swordsIn(player.world, guild).length;
  return { num, level, exp, worship: worship.of(player).isDone };
}

function sendPool(player: Player): void {
  const guild = guildOf(player);
  // No sword list goes along here; that is sent only when a page is asked for. Without a guild
  // nothing is sent.
  if (guild) player.push(SwordPoolPush.info, { ...poolFor(player, guild), endtime: endOfWeek(player.now) });
}

function tellPool(world: World, guild: Guild): void {
  // Waiting for `beforeCommit` lets `sendPool` read the pool after the other changes of the same
  // step.
  for (const member of onlineMembers(world, guild)) member.beforeCommit(sendPool);
}

/**
 * The same experience goes to three places: the pool, the person's own rank and the guild's rank.
 * `swords` is the number of owners in the guild, not of the person's swords.
 */
function strengthen(guild: Guild, person: Person, swords: number): void {
  const { world } = person;
  const experience = worshipExperience(swords);
  pools.of(world, guild).exp += experience;
  addRankScore(person, RankType.SWORD_POOL_RANK_1, experience);
  addRankScore({ world, id: guild.id }, RankType.SWORD_POOL_RANK_2, experience);
}

function raise(world: World, guild: Guild): void {
  // Both the leader's request and the residents come through here, so readiness is checked in this
  // one place.
  const pool = pools.of(world, guild);
  ensure(isPoolReady(pool), "the pool is not ready");
  // The level goes up first because `getSwordPoolUpExp` is asked for the level reached: from 2 to
  // 3 it takes the price of 3. Experience beyond that stays in the pool.
  pool.level++;
  pool.exp -= getSwordPoolUpExp(pool.level);
  // The level feeds `attributes`, so the power of those online would be out of date without this.
  for (const member of onlineMembers(world, guild)) refreshPower(member);
  tellPool(world, guild);
}

/** Those who are there worship once a day. A resident who leads the guild raises the pool as soon as it is ready. */
function residentsWorship(world: World, guild: Guild, present: readonly Person[]): void {
  const pool = pools.of(world, guild);
  const day = dayOf(world.now);
  const num = swordsIn(world, guild).length;
  // The list counts for one day only, so the first call on a new day empties it.
  if (pool.day !== day) Object.assign(pool, { day, residents: [] });
  for (const person of present) {
    // Asked anew for each person, as the worship before has changed `exp`. Whoever is turned away
    // isn't put on the list and may still worship later that day.
    if (pool.residents.includes(person.id) || !canWorship({ ...pool, num })) continue;
    pool.residents.push(person.id);
    strengthen(guild, person, num);
  }
  // `raise` tells the members itself, hence the `else`.
  if (isResident(leaderOf(world, guild)) && isPoolReady(pool)) raise(world, guild);
  else tellPool(world, guild);
}

export default defineServerFeature({
  requests: [
    on(GuildRequest.operate, [SWORD_POOL_PAGE, arg.count], (player, _op, page) => {
      const guild = ensurePosition(player);
      const list = swordsIn(player.world, guild);
      // Pages count from one: page 1 starts at index 0, page 2 at SWORDS_PER_PAGE. A page past the
      // end gives an empty list.
      const first = (page - 1) * SWORDS_PER_PAGE;
      player.push(SwordPoolPush.info, { ...poolFor(player, guild), list: list.slice(first, first + SWORDS_PER_PAGE) });
    }),
    on(SwordPoolRequest.worship, [], (player) => {
      ensureOpen(player, SWORD_POOL_SWITCH);
      const guild = ensurePosition(player);
      // The snapshot carries today's `worship` flag along with the pool, so `canWorship` can judge
      // both. It has to be taken before the flag is set.
      const pool = poolFor(player, guild);
      if (!canWorship(pool)) refuseWithTip("swordpool_not_now");
      worship.of(player).isDone = true;
      strengthen(guild, player, pool.num);
      tellPool(player.world, guild);
    }),
    on(SwordPoolRequest.raise, [], (player) => {
      ensureOpen(player, SWORD_POOL_SWITCH);
      const guild = ensurePosition(player, Position.Leader);
      // The price is that of the next level, the same one for which `raise` then takes the
      // experience.
      const price = getSwordPoolUpCost(pools.of(player.world, guild).level + 1);
      charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Upgrade);
      raise(player.world, guild);
    }),
  ],
  attributes(player) {
    const guild = guildOf(player);
    const level = guild ? pools.of(player.world, guild).level : 0;
    // A guild at level 0 is treated like no guild at all: no entry, rather than an entry of zeros.
    if (level === 0) return [];
    const swords = sumAttrs(nineSwordsOf(player).allAttrs());
    // `poolBonus` is in percent, so a bonus of 5 grants five hundredths of what the player's own
    // swords give. A better sword therefore raises the bonus, too.
    const bonus = scaleAttrs(swords, poolBonus(level) / PERCENT);
    return [{ ...bonus, attrcap: powerOf(bonus) }];
  },
  rankBoards: weeklyGuildBoards(RankType.SWORD_POOL_RANK_1, RankType.SWORD_POOL_RANK_2, {
    rewards: POOL_RANK_REWARDS,
    isFor: (player) => isOpen(player, SWORD_POOL_SWITCH),
  }),
  guildDeeds: residentsWorship,
  onLogin: sendPool,
  onNewDay: sendPool,
  listeners: [
    when(guildChanged, (player) => {
      // The new guild's pool may have another level, or there is no guild any more, so the bonus
      // has to be reckoned again.
      refreshPower(player);
      // His sword has left the pool of one guild, or joined that of another.
      for (const member of player.world.onlinePlayers()) member.beforeCommit(sendPool);
    }),
    // A member's first sword joins the others, and the very first opens the pool.
    when(starRaised, (player, cardType) => {
      // Other kinds of cards leave `guild` false and a player without a guild leaves it undefined;
      // both end here.
      const guild = cardType === NINE_SWORDS && guildOf(player);
      if (guild) tellPool(player.world, guild);
    }),
  ],
});
