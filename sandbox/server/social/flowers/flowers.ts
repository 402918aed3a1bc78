/*
 * Runs the flower event: friends send each other flowers, which earn points on one list for the
 * sender and on another for the receiver. A sending is charged, delivered to both sides, and then
 * counted for the place gift and the other activities. Residents score along with the clock, on
 * top of what players really exchange with them, and return a flower later by a timer. The round
 * from the schedule decides whether sending is open and which partners are remembered.
 */
import {
  arg,
  defineServerFeature,
  found,
  MINUTE,
  on,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  startOfDay,
  type World,
  worldRecord,
} from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityDefinition, TierDefinition } from "@/activity/model/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { clamp } from "@/engine/math";
import { type FlowerGift, FlowerPush, FlowerRequest } from "@/social/flowers/protocol";
import { FLOWER_REWARDS, flowerOf } from "@/social/flowers/rules";
import type { Contributor } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import type { ActivityKind } from "../../activity/ActivityKind";
import { ActivityRun, type RunState } from "../../activity/ActivityRun";
import { countActivity } from "../../activity/activities";
import { roundOf } from "../../activity/schedule";
import { nothing, notice, unclaimed, unclaimedBy } from "../../activity/unclaimed";
import { charge, give } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { hasFriend } from "../friends/circle";
import { whenNextOnline } from "../friends/residentAnswers";
import { cardOf, isResident, type Person, personById } from "../people/people";
import { FIRST_RESIDENT, RESIDENTS, type Resident } from "../people/Resident";
import { peopleBoard } from "../ranks/RankBoard";
import { placeOf, standingsOf } from "../ranks/standings";
import { addRankScore, rankScoreOf } from "../ranks/tally";

const MOST_GIFTS = 20;
const CONTRIBUTORS = 2;
const RETURN = 3 * MINUTE;
/** What the two closest residents have of a resident's flowers. */
const SHARES = [0.4, 0.2];
/** What the keenest resident reaches by the end: a little less than who turns all the essence of six days into flowers. */
const KEENEST = 1000;

/**
 * The gifts are those not yet seen, by a running number. `last` is not reset when they are
 * cleared, so a number never comes twice.
 */
const received = playerRecord("flowers", () => ({ last: 0, gifts: {} as Record<string, FlowerGift> }));
/** Who has given flowers to whom in this round, by list and person. */
const partners = worldRecord("flowerPartners", () => ({
  round: 0,
  of: {} as Record<string, Record<number, number>>,
}));

const eventRow = () => TemplateManager.getRows("funnytemp").find(({ type }) => type === ActivityType.Flowers);

/** The round that is present, which includes the day after it. */
function eventOf(world: World): ActivityDefinition | undefined {
  const row = eventRow();
  const round = row && roundOf(world, row);
  return round?.isExist ? round : undefined;
}

/**
 * showEnd is in seconds and the world's clock in milliseconds. This holds for the whole day that
 * begins at showEnd.
 */
const endsNow = (world: World): boolean => eventOf(world)?.showEnd === startOfDay(world.now) / SECOND;
/**
 * Without an event the end counts as 0, so the event is over.
 */
const isOver = (world: World): boolean => world.now / SECOND >= (eventOf(world)?.showEnd ?? 0);

function partnersOf({ world, id }: Person, type: string): Record<number, number> {
  const record = partners.of(world);
  const round = eventOf(world)?.round ?? 0;
  // A new round empties both lists for everybody at the first look, whoever takes it. Without an
  // event the round is 0, which clears them too.
  if (record.round !== round) Object.assign(record, { round, of: {} });
  record.of[`${type}_${id}`] ??= {};
  return record.of[`${type}_${id}`] ?? {};
}

/**
 * The partner's share and the person's own score grow by the same points, so that the contributors
 * shown agree with the list.
 */
function count(person: Person, partner: Person, type: string, points: number): void {
  const shares = partnersOf(person, type);
  shares[partner.id] = (shares[partner.id] ?? 0) + points;
  addRankScore(person, type, points);
}

/** The residents with whom a resident has shared the most flowers. */
function companyOf(resident: Resident, type: string): Record<number, number> {
  const score = residentScore(resident, type);
  // The first distance stops short of RESIDENTS by the number of shares, so that neither neighbour
  // wraps round to the resident himself.
  const first = resident.chance(`company ${type}`).int(1, RESIDENTS - SHARES.length);
  const neighbour = (distance: number) => FIRST_RESIDENT + ((resident.id - FIRST_RESIDENT + distance) % RESIDENTS);
  // A score of 500 gives the two neighbours 200 and 100.
  return Object.fromEntries(SHARES.map((share, index) => [neighbour(first + index), Math.floor(score * share)]));
}

function contributorsOf(person: Person, type: string): Contributor[] {
  const company = isResident(person) ? companyOf(person, type) : {};
  // What was really exchanged comes second and so replaces the made-up share of the same person.
  return Object.entries({ ...company, ...partnersOf(person, type) })
    .filter(([, score]) => score > 0)
    .sort(([, a], [, b]) => b - a)
    .slice(0, CONTRIBUTORS)
    .map(([id, score]) => ({ ...cardOf(personById(person.world, Number(id))), score }));
}

/**
 * Residents give and get flowers among themselves, most of them early: the first place, for which there is a gift at any
 * time, must not be had for the first day's flowers.
 */
function residentScore(resident: Resident, type: string): number {
  const event = eventOf(resident.world);
  if (!event) return 0;
  const { startTime, showEnd, round } = event;
  // Clamped, so that scores neither start below zero nor grow during the closing day.
  const passed = clamp((resident.world.now / SECOND - startTime) / (showEnd - startTime), 0, 1);
  const keenness = resident.zeal(`flowers ${type} ${round}`, 3);
  // The root makes the scores rise early: after a quarter of the time half is reached, so a
  // keenness of 1 gives 500 points of 1000. Flowers exchanged with players come on top.
  return rankScoreOf(resident, type) + KEENEST * keenness * Math.sqrt(passed);
}

const flowerBoard = (type: keyof typeof FLOWER_REWARDS) =>
  peopleBoard({
    score: (player) => rankScoreOf(player, type),
    residentScore: (resident) => residentScore(resident, type),
    entry: (person) => ({ rankBoss: contributorsOf(person, type) }),
    rewards: FLOWER_REWARDS[type],
    period: endsNow,
    rests: isOver,
  });

const boards = {
  [RankType.FLOWER_SP_RANK]: flowerBoard(RankType.FLOWER_SP_RANK),
  [RankType.FLOWER_LT_RANK]: flowerBoard(RankType.FLOWER_LT_RANK),
};

/** Only sending brings a player up the list, so the best place is known then. */
function notePlace(player: Player): void {
  const place = placeOf(standingsOf(player.world, boards[RankType.FLOWER_SP_RANK]), player.id);
  for (const { state } of ActivityRun.ofType(player, ActivityType.FlowerGiftRank)) {
    // A p1 of 0 means no place yet and must not win as the smallest. From 0, place 7 gives 7; a
    // later place 9 leaves it at 7, so a gift once earned is not lost by falling back.
    state.actData.p1 = Math.min(state.actData.p1 || place, place);
  }
}

/** The condition's `value` is the lowest place that earns the gift. */
const placed = ({ conditionList: [condition] }: TierDefinition, { actData: { p1: place } }: RunState): number =>
  Number(place > 0 && place <= (condition?.value ?? 0));
/**
 * Progress is 1 or 0. With a value of 6, places 1 to 6 earn the gift and 0, for no place, does
 * not.
 */
const placeGifts: ActivityKind = { progress: ({ state }, tier) => placed(tier, state), untaken: unclaimedBy(placed) };

const sendGifts = (player: Player) => player.push(FlowerPush.gifts, received.of(player).gifts);

function receive(player: Player, gift: FlowerGift): void {
  const record = received.of(player);
  // Keeps the newest 19, which makes 20 with the one added next. Whole numbers as keys are listed
  // in rising order, so the oldest come first and drop out.
  const kept = Object.entries(record.gifts).slice(1 - MOST_GIFTS);
  record.gifts = Object.fromEntries([...kept, [String(++record.last), gift]]);
  sendGifts(player);
}

/**
 * Both lists are counted here, for players and residents alike, but only a player has a list of
 * gifts to be told of.
 */
function deliver(from: Person, to: Person, { tid, points }: ReturnType<typeof flowerOf>, amount: number): void {
  count(from, to, RankType.FLOWER_SP_RANK, points * amount);
  count(to, from, RankType.FLOWER_LT_RANK, points * amount);
  if (!isResident(to)) receive(to, { uid: from.id, name: from.name, tid, count: amount });
}

/** A resident returns a single flower, while the event lasts. */
const returned = playerTimer("flowersReturned", (player, uid) => {
  // The event may have closed since the timer was set. On the closing day eventOf still finds it,
  // hence the look at showEnd as well.
  const event = eventOf(player.world);
  const flower = player.world.pick(event?.bagList.map(flowerOf) ?? []);
  if (event && flower && player.second < event.showEnd) {
    deliver(personById(player.world, Number(uid)), player, flower, 1);
  }
});

function send(player: Player, uid: number, tid: number, amount: number): void {
  const event = eventOf(player.world);
  // The round remains present for a day after showEnd so that lists and gifts can be seen, but
  // sending stops at showEnd.
  if (!event || player.second >= event.showEnd) refuseWithTip("public035");
  if (!hasFriend(player, uid)) refuseWithTip("flowerrank_9");
  const flower = found(
    event.bagList.map(flowerOf).find((kind) => kind.tid === tid),
    "no flower",
  );
  const friend = personById(player.world, uid);
  // Comes after the checks, so that a refused sending costs nothing, and before the delivery, so
  // that no points are given for unpaid flowers.
  charge(player, [{ tid, count: amount }], GoodsReason.Upgrade);
  deliver(player, friend, flower, amount);
  // Must follow the delivery, because the place is read from the scores that it has just raised.
  notePlace(player);
  // The friend's uid goes along as the timer's key, from which the returned flower finds its
  // sender.
  if (isResident(friend)) returned.set(player, whenNextOnline(friend, player.now + RETURN), uid);
  // These activities count flowers and not points: ten roses count as 10, though they score 50.
  countActivity(player, ActivityType.FlowerTargets, amount);
  countActivity(player, ActivityType.FlowerTasks, amount);
}

export default defineServerFeature({
  activityKinds: {
    [ActivityType.FlowerDayGift]: { progress: (_run, { totalFinish }) => totalFinish, untaken: nothing },
    [ActivityType.FlowerGiftRank]: placeGifts,
    [ActivityType.FlowerTargets]: { untaken: unclaimed },
    [ActivityType.FlowerTasks]: { untaken: unclaimed },
    [ActivityType.Flowers]: notice,
    [ActivityType.FlowerSendRank]: notice,
    [ActivityType.FlowerReceiveRank]: notice,
  },
  rankBoards: boards,
  requests: [
    on(FlowerRequest.send, [arg.count, arg.count, arg.count], send),
    on(FlowerRequest.seen, [], (player) => {
      // The empty list is pushed back as well, so that the client drops what it has shown.
      received.of(player).gifts = {};
      sendGifts(player);
    }),
  ],
  timers: [returned],
  onLogin: sendGifts,
  // Reads the row of the event and not its present round, so that flowers are given even when no
  // event is on.
  seedVeteran: (player) =>
    give(
      player,
      (eventRow()?.bagList ?? []).map((tier) => ({ tid: flowerOf(tier).tid, count: 99 })),
      GoodsReason.Quiet,
    ),
});
