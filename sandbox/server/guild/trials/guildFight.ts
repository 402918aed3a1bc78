import {
  DAY,
  dailyRecord,
  ensure,
  type Player,
  playerRecord,
  SECOND,
  startOfDay,
  type World,
  when,
} from "@sandbox/server/runtime";
import { chapterBossAttr } from "@/battle/formulas/foeAttributes";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { awardState, type GuildFight, isSettlingAt, opensAt } from "@/guild/trials/rules";
import type { RankType } from "@/social/ranks/RankType";
import { ClaimState } from "@/widgets/kit/claimState";
import { isFightingIn } from "../../battle/bossRoom/Room";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { isOpen } from "../../core/switches";
import { weeklyZeal } from "../../pvp/weeks";
import { mailOwed } from "../../social/groups";
import { giveOrMail } from "../../social/mail/mail";
import type { Person } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { talliedGuildBoard } from "../../social/ranks/guildBoard";
import { everyDays, talliedBoard } from "../../social/ranks/RankBoard";
import { addRankScore } from "../../social/ranks/tally";
import { expel, mapLeft, refuseEntry } from "../../world/maps";
import { allGuilds, type Guild, guildChanged, guildOf, guildOwes, onlineMembers } from "../guilds";

/** What a resident does in one fight, as a share of the life of a boss that is a match for him. */
const SHARE = { least: 0.3, most: 1 };

interface GuildFightMode {
  /** Of its records. */
  name: string;
  fight: GuildFight;
  ranks: { guilds: RankType; players: RankType };
  /** The steps that the guild has passed in this period. */
  passed(world: World, guild: Guild): number;
  /** A guild begins a new period. */
  begin?(world: World, guild: Guild): void;
  send(player: Player): void;
  /** The mail that brings what was not claimed in time. */
  mail: string;
}

/** The server's half of a fight that a whole guild carries on for some days: challenges, claims, lists and the period. */
export function guildFight({ name, fight, ranks, passed, begin, send, mail }: GuildFightMode) {
  /** It belongs to the player and the period: another guild renews nothing. */
  const efforts = playerRecord(name, () => ({ bought: 0, extra: 0, made: 0, best: 0, award: 0, box: 0 }));
  const today = dailyRecord(`${name}Today`, () => ({ used: 0 }));

  const left = (player: Player): number =>
    Math.max(0, fight.limits().challenges - today.of(player).used) + efforts.of(player).extra;

  /** When the period ends, in milliseconds. */
  function endOf({ openedAt, openDay }: World): number {
    const days = fight.days();
    return startOfDay(openedAt) + Math.ceil(openDay / days) * days * DAY;
  }

  const isFoughtNow = (world: World): boolean =>
    world.now / SECOND >= opensAt(fight.switchId) &&
    !isSettlingAt(endOf(world) / SECOND, world.now / SECOND, fight.days());

  function spend(player: Player): void {
    const [effort, day] = [efforts.of(player), today.of(player)];
    ensure(left(player) > 0, "no challenge is left");
    if (day.used < fight.limits().challenges) day.used++;
    else effort.extra--;
    effort.made++;
  }

  /** What is given back stays until it is used, as the day may be another by now. */
  function giveBack(player: Player): void {
    const effort = efforts.of(player);
    effort.extra++;
    effort.made = Math.max(0, effort.made - 1);
  }

  function tellGuild(world: World, guild: Guild): void {
    for (const member of onlineMembers(world, guild)) member.beforeCommit(send);
  }

  function tellGuildOf(player: Player): void {
    const guild = guildOf(player);
    if (guild) tellGuild(player.world, guild);
  }

  const isFighting = (player: Player): boolean => isFightingIn(player, fight.type);

  const awardGoods = (award: number) => previewGoods(`${fight.awardPreview}_${award}`);
  const boxGoods = (boxes: readonly number[]) => boxes.flatMap((box) => previewGoods(`${fight.boxPreview}_${box}`));

  /** The boxes that wait, up to one of them. */
  const boxesOf = ({ made, box }: { made: number; box: number }, upTo = made) =>
    fight.boxes().filter((target) => target > box && target <= Math.min(made, upTo));

  /** Takes the awards that the player's guild has reached and he has not claimed. */
  function takeAwards(player: Player): GoodsAmount[] {
    const effort = efforts.of(player);
    const guild = guildOf(player);
    const left = Math.max(0, (guild ? passed(player.world, guild) : 0) - effort.award);
    const awards = sequence(left, effort.award + 1);
    effort.award += left;
    return awards.flatMap(awardGoods);
  }

  // The boxes are the player's own, and wait for the period's end.
  guildOwes((player) => [{ key: mail, goods: takeAwards(player) }]);

  /** Whatever somebody has earned and not claimed follows by mail. Bought challenges stay until they are used. */
  function endFor(player: Player): void {
    const effort = efforts.of(player);
    mailOwed(player, [{ key: mail, goods: [...takeAwards(player), ...boxGoods(boxesOf(effort))] }]);
    efforts.reset(player);
    if (effort.extra > 0) efforts.of(player).extra = effort.extra;
  }

  return {
    effortOf: (player: Player) => ({ ...efforts.of(player), left: left(player) }),
    endOf,
    isFoughtNow,
    isFighting,
    spend,
    giveBack,
    tellGuild,
    tellGuildOf,

    admit(player: Player): Guild {
      const guild = guildOf(player) ?? refuseEntry("not in a guild");
      if (!isOpen(player, fight.switchId) || !isFoughtNow(player.world)) refuseEntry("not to be fought now");
      if (left(player) <= 0) refuseEntry("no challenge is left");
      spend(player);
      return guild;
    },

    /** A member, player or resident, has done so much. */
    count(guild: Guild, person: Person, damage: number): void {
      addRankScore(person, ranks.players, damage);
      addRankScore({ world: person.world, id: guild.id }, ranks.guilds, damage);
    },

    noteBest(player: Player, damage: number): void {
      const effort = efforts.of(player);
      effort.best = Math.max(effort.best, damage);
    },

    buy(player: Player): void {
      const { challenges, purchases, price } = fight.limits();
      const effort = efforts.of(player);
      if (!isFoughtNow(player.world)) refuseWithTip("familyboss69");
      ensure(guildOf(player) && isOpen(player, fight.switchId), "not open to this player");
      ensure(left(player) < challenges && effort.bought < purchases, "no more to be bought");
      charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
      effort.bought++;
      effort.extra++;
      send(player);
    },

    claimBox(player: Player, target: number): void {
      const effort = efforts.of(player);
      const boxes = boxesOf(effort, target);
      ensure(boxes.includes(target), "no such box waits");
      effort.box = target;
      giveOrMail(player, boxGoods(boxes), GoodsReason.Reward);
      send(player);
    },

    /** Claims the award after the last one that was taken. */
    claimAward(player: Player): void {
      const effort = efforts.of(player);
      const guild = guildOf(player) ?? refuseWithTip("family330");
      const award = effort.award + 1;
      ensure(
        awardState(award, passed(player.world, guild), effort.award) === ClaimState.Claimable,
        "no award to be claimed",
      );
      effort.award = award;
      giveOrMail(player, awardGoods(award), GoodsReason.Reward);
      send(player);
    },

    /** The fights of the residents who take part this time, each with what he does. */
    blows: (present: readonly Resident[]): { resident: Resident; damage: number }[] =>
      sequence(fight.limits().challenges)
        .flatMap(() => present)
        .filter((resident) => resident.world.random() < weeklyZeal(resident, "guildFights", 2))
        .map((resident) => {
          const share = resident.world.randomBetween(SHARE);
          return { resident, damage: Math.round(chapterBossAttr(resident.progress.chapter).hp * share) };
        }),

    /** At midnight: ends the period that is over. */
    endPeriod(world: World): void {
      if (!everyDays(fight.days())(world)) return;
      for (const player of world.allPlayers()) endFor(player);
      for (const guild of allGuilds(world)) begin?.(world, guild);
    },

    listeners: [
      when(mapLeft, (player, map) => {
        if (map?.type === fight.type) tellGuildOf(player);
      }),
      when(guildChanged, (player) => {
        if (isFighting(player)) {
          // Put out in the middle of it, he gets nothing for this fight.
          giveBack(player);
          expel(player);
        }
        player.beforeCommit(send);
      }),
    ],

    rankBoards: {
      [ranks.players]: talliedBoard(ranks.players, {
        rewards: fight.ranks.players,
        period: (world) => everyDays(fight.days())(world),
      }),
      [ranks.guilds]: talliedGuildBoard(ranks.guilds, {
        rewards: fight.ranks.guilds,
        period: (world) => everyDays(fight.days())(world),
        isFor: (player) => isOpen(player, fight.switchId),
      }),
    },
  };
}
