/*
 * Runs the world bosses of each day: opens each in its own window, records damage, pays for steps
 * and victories, and sends panel, ranking and timetable. The clock alone picks the boss, as
 * `roundOf` numbers them across days and `mapOf` turns that number into a map. A player's record
 * belongs to one round and moves on only when `fightAgainstLatest` is called, so `hurt` and `bin`
 * must be reached through it. The damage done by residents is kept per world instead.
 */
import {
  arg,
  dayOf,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  SECOND,
  secondOfDay,
  startOfDay,
  type World,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PER_MILLE } from "@/core/utils/shares";
import { TimedActivityPush } from "@/guide/timed/protocol";
import { type AdventEntry, AdventPush, AdventRequest, AdventState } from "@/pve/adventKing/protocol";
import { adventPrize, adventSteps, adventWindows, EXIT_WAIT } from "@/pve/adventKing/rules";
import { rewardTier, tierGoods } from "@/pve/bossHall/rules";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { RankType } from "@/social/ranks/RankType";
import type { MapTemp } from "@/world/map/rules";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { fightOf, rankingOf, rooms, sharedRoomKey } from "../battle/bossRoom/Room";
import { rankingFor } from "../battle/bossRoom/ranking";
import { bossWindow } from "../battle/bossRoom/windows";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { rebirth } from "../core/rebirth";
import { auctionFor } from "../guild/bids";
import { guildOf } from "../guild/guilds";
import { giveOrMail, sendMail } from "../social/mail/mail";
import { personById } from "../social/people/people";
import { peopleBoard } from "../social/ranks/RankBoard";
import { mapLeft, refuseEntry, refuseLateEntry } from "../world/maps";
import { lifeOnMap } from "./bossesOn";
import { damageInFight } from "./residentFights";

const TIMES_A_DAY = 4;
const COMPANY = 4;
/** The daily activities that stand for the four. */
const FIRST_ACTIVITY = 201;

/** What a player has done to the latest boss, by its number; bit i of `bin` is set once reward i is claimed. */
const fights = playerRecord("adventKing", () => ({ round: 0, hurt: 0, bin: 0, over: 0, best: 0 }));

/** The most that each resident has done to one boss at a player's side. */
const seenBests = worldRecord("worldBossResidents", (): Record<number, number> => ({}));

const camps = () => campsOfType(CampType.WorldBoss);

/** Each comes at a time of its own, and goes with it. */
const hours = Array.from({ length: TIMES_A_DAY }, (_, index) =>
  bossWindow({
    name: `adventKing${index}`,
    // Window i belongs to camp i, so the windows and the camps must keep the same order. If there
    // is no such window, `slice` gives an empty list instead of failing.
    windows: () => adventWindows().slice(index, index + 1),
    maps: () => camps().flatMap(({ mapid }, place) => (place === index ? mapid : [])),
    announce(world, _isOpen, newcomer) {
      // At login a newcomer gets the panel from `onLogin` itself, and his arrival is no news to
      // the others.
      if (!newcomer) tellAll(world);
    },
  }),
);

/** How many of today's bosses have come so far. */
const begun = (world: World): number => adventWindows().filter(({ start }) => start <= secondOfDay(world.now)).length;

/** Until the day's first boss, the last of yesterday counts. */
const roundOf = (world: World): number => dayOf(world.now) * TIMES_A_DAY + begun(world);

/**
 * Before the first boss of day 100 the round is 400, the very number on which day 99 ended with 4
 * begun, and (400 + 3) % 4 gives camp 3, the last. When the first boss comes, 401 gives camp 0.
 */
const mapOf = (round: number): number => found(camps()[(round + TIMES_A_DAY - 1) % TIMES_A_DAY], "no world boss").mapid;

const latestMap = (world: World): number => mapOf(roundOf(world));

/** The player's fight against the latest boss. What the one before still owed comes by mail. */
function fightAgainstLatest(player: Player) {
  const fight = fights.of(player);
  const round = roundOf(player.world);
  if (fight.round === round) return fight;
  // The steps come from the map of the old round, because each boss's life sets its own targets.
  const unclaimed = stepsOf(player.world, fight.round).filter(
    ({ target }, step) => fight.hurt >= target && !isStepClaimed(fight.bin, step),
  );
  const goods = mergeGoods(unclaimed.flatMap((step) => previewGoods(step.goods)));
  if (goods.length > 0) sendMail(player, { key: "world_boss_steps", goods });
  // Storing the new round keeps the mail from going out twice. `over` and `best` are left alone
  // and so outlast the boss, and since the stored object itself is returned, callers can change it
  // in place.
  return Object.assign(fight, { round, hurt: 0, bin: 0 });
}

/**
 * Targets derive from the boss's full life, not from what is left of it, so they stand still
 * during the fight.
 */
const stepsOf = (world: World, round = roundOf(world)) => adventSteps(lifeOnMap(world, mapOf(round)).mhp);

function listOf(world: World): AdventEntry[] {
  const midnight = startOfDay(world.now) / SECOND;
  return adventWindows().map(({ start }, index) => {
    // An open window is not enough: a boss that has been killed shows as `Over` although its
    // window still runs.
    const isHere = hours[index]?.isOpen(world) && lifeOnMap(world, camps()[index]?.mapid ?? 0).hp > 0;
    const isDue = start <= secondOfDay(world.now);
    return { open: midnight + start, state: isHere ? AdventState.Here : isDue ? AdventState.Over : AdventState.Waits };
  });
}

function send(player: Player): void {
  const { world } = player;
  // Moves the record on to the latest boss first, so that `hurt` and `bin` match the boss in the
  // panel.
  const { hurt, bin, over } = fightAgainstLatest(player);
  const { hp, mhp } = lifeOnMap(world, latestMap(world));
  const list = listOf(world);
  // This is -1 before the day's first boss; the lookup below then finds nothing and the boss
  // counts as absent.
  const index = begun(world) - 1;
  const isHere = list[index]?.state === AdventState.Here;
  // The hour of a boss already killed is passed as not open, even while its window lasts.
  const turns = hours.map((hour) => hour.nextTurn(world, isHere && hour.isOpen(world)));
  // Life goes out in thousandths, rounded up: 1 of 5000 would be 0.2 and is sent as 1, so 0 is
  // left for a dead boss.
  player.push(AdventPush.panel, {
    hp: Math.ceil((PER_MILLE * hp) / mhp),
    mhp,
    list,
    index,
    hurt,
    time: Math.min(...turns),
    nowstate: Number(isHere),
  });
  player.push(AdventPush.fight, { bin, over });
}

function tellAll(world: World): void {
  for (const player of world.onlinePlayers()) send(player);
}

/** Of those who have hurt the boss, the best brings its treasures to the bids of his guild. */
const treasures = () => TemplateManager.getConfigText("WORLD_BOSS_LOTS");

const worldBoss: BossMode = {
  shared: true,
  residents: COMPANY,
  admit(player, mapId) {
    const index = camps().findIndex(({ mapid }) => mapid === mapId);
    if (!isCampOpen(player, campOfMap(mapId))) refuseEntry("the boss is out of reach");
    // A map that is not among the camps has index -1 and therefore no hour, which refuses entry
    // here as well.
    if (!hours[index]?.isOpen(player.world) || lifeOnMap(player.world, mapId).hp <= 0)
      refuseLateEntry("no boss is here");
    // `over` is the second at which the player last left such a map. It is not reset with the
    // round, so the wait also holds from one boss to the next.
    if (fights.of(player).over + EXIT_WAIT > player.second) refuseEntry("too soon");
  },
  rewards(player, { won, rank, mapId }): GoodsAmount[] {
    if (!won) return [];
    const prize = previewGoods(adventPrize(rebirth.of(player).grade));
    // The first part depends on the player's rebirth grade, the second on his rank and the boss's
    // map.
    return mergeGoods([...prize, ...tierGoods(campOfMap(mapId).pre, rewardTier(rank))]);
  },
  hurt(player, damage) {
    const fight = fightAgainstLatest(player);
    // A function, because it is evaluated before and after the damage. The panel goes out only
    // when a step is crossed, not at each hit: with targets of 100 and 200, going from 90 to 210
    // crosses two steps and sends once.
    const reached = () => stepsOf(player.world).filter(({ target }) => fight.hurt >= target).length;
    const before = reached();
    fight.hurt += damage;
    // The most done to a single boss, since `hurt` starts at 0 with each round; the rank board
    // reads it.
    fight.best = Math.max(fight.best, fight.hurt);
    if (reached() > before) send(player);
  },
  helped({ world, id }, _damage, boss) {
    const bests = seenBests.of(world);
    // `boss.damage` holds a running total for the fight, so the larger value is kept rather than
    // the sum.
    bests[id] = Math.max(bests[id] ?? 0, boss.damage[id] ?? 0);
  },
  changed: tellAll,
  felled(world, _room, boss) {
    // `best` is undefined if nobody is ranked; in that case, or if the best has no guild, there is
    // no auction.
    const [best] = rankingOf(boss);
    const guild = best === undefined ? undefined : guildOf(personById(world, best));
    if (guild) auctionFor(world, guild, treasures());
  },
};

function claim(player: Player, step: number): void {
  const fight = fightAgainstLatest(player);
  const { target, goods } = found(stepsOf(player.world)[step], "no such reward");
  ensure(fight.hurt >= target && !isStepClaimed(fight.bin, step), "nothing to claim");
  // Each step has its own bit: with reward 0 claimed `bin` is 1, and claiming reward 2 adds 1 << 2
  // = 4, which makes 5.
  fight.bin |= 1 << step;
  giveOrMail(player, previewGoods(goods), GoodsReason.Reward);
  send(player);
}

/** Of the boss that the player fights, or else of the latest world boss. */
function sendRanking(player: Player): void {
  const room = fightOf(player)?.room ?? rooms.get(player.world, sharedRoomKey(latestMap(player.world)));
  const boss = room?.bosses[0];
  const { o = 0, ...ranking } = boss ? rankingFor(player, boss) : {};
  // `o` goes out one lower than `rankingFor` gives it, so 3 is sent as 2 and 1 as 0. If it is 0 or
  // missing the field is left out, which keeps that case apart from a sent 0.
  player.push(AdventPush.ranking, { ...ranking, ...(o > 0 && { o: o - 1 }) });
}

function onMapLeft(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
  // A lost link does not count as leaving, so it does not start the wait before the next entry.
  if (map?.type !== CampType.WorldBoss || hasLostLink) return;
  fights.of(player).over = player.second;
  send(player);
}

/** The client announces each boss as it comes, if it has not been there at the login. */
function sendTimes(player: Player): void {
  // `listOf` knows only when each boss comes, so the end is its start plus the length of the
  // window at the same index.
  const length = adventWindows().map(({ start, end }) => end - start);
  const time = listOf(player.world).map(({ open }, index) => ({
    id: FIRST_ACTIVITY + index,
    start: open,
    end: open + (length[index] ?? 0),
  }));
  player.push(TimedActivityPush.list, { time });
}

export default defineServerFeature({
  bossModes: { [CampType.WorldBoss]: worldBoss },
  timers: hours.map(({ timer }) => timer),
  listeners: [when(mapLeft, onMapLeft)],
  rankBoards: {
    [RankType.crossboss]: peopleBoard({
      // A resident scores the larger of what players have seen him do and what `damageInFight`
      // gives, so a fight seen can raise his place but never lower it.
      score: (player) => fights.of(player).best,
      residentScore: (resident) =>
        Math.max(
          seenBests.of(resident.world)[resident.id] ?? 0,
          damageInFight(resident, CampType.WorldBoss, resident.chance("worldBoss")),
        ),
    }),
  },
  requests: [
    on(AdventRequest.claim, [null, arg.natural], (player, _empty, step) => claim(player, step)),
    on(AdventRequest.panel, [null], send),
    on(AdventRequest.ranking, [null, CampType.WorldBoss], sendRanking),
  ],
  // The timetable holds absolute times built on midnight, so yesterday's no longer fits and is
  // sent anew.
  onNewDay(player) {
    sendTimes(player);
    send(player);
  },
  onLogin(player) {
    for (const hour of hours) hour.onLogin(player);
    sendTimes(player);
    send(player);
  },
  onClockSet(player) {
    for (const hour of hours) hour.onClockSet(player);
  },
});
