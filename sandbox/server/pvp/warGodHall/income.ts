import { HOUR, type Player, playerRecord, SECOND } from "@sandbox/server/runtime";
import { type GoodsAmount, goodsByCounts, previewGoods } from "@/core/goods/goodsList";
import { RoadGoods } from "@/fairy/road/protocol";
import { Hall } from "@/pvp/warGodHall/protocol";
import { periodSeconds, RANKS_CLOSE, seatIncome, stepOf } from "@/pvp/warGodHall/rules";
import { withRoadPrivilege } from "../../fairy/road";
import { residents } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { endOfWeek, startOfWeek } from "../weeks";
import { positionOf } from "./seats";

/** What a period on a seat of all servers adds to the player's score, by position. */
const SCORES = [100, 80, 60, 50, 40];

/** The most that a resident scores in a period. */
const KEENEST = 80;

const nothing = () => ({
  /** When the seat began to gather what it has not counted yet. */
  since: 0,
  periods: 0,
  item: {} as Record<number, number>,
  score: 0,
});

const incomes = playerRecord("warGodIncome", () => ({
  [Hall.Own]: nothing(),
  [Hall.Cross]: nothing(),
  /** The coins that both halls have handed over, without what the road's privilege adds. */
  coinsPaid: 0,
}));

const periodsBy = (player: Player, hall: Hall, time: number): number =>
  Math.max(0, Math.floor((time - incomes.of(player)[hall].since) / (periodSeconds() * SECOND)));

/** Until when time counts: the list closes before the week does. A week that has just ended is still to be settled. */
const countedUntil = (now: number): number => Math.min(now, endOfWeek(now - 1) - RANKS_CLOSE * SECOND);

/** The score of this week. */
export function hallScore(player: Player): number {
  const { score } = incomes.of(player)[Hall.Cross];
  const position = positionOf(player.world, Hall.Cross, player.id);
  const worth = SCORES[position - 1];
  return worth ? score + worth * periodsBy(player, Hall.Cross, countedUntil(player.now)) : score;
}

/** Residents do as well as somebody who has held a seat since Monday at ten: the stronger, the higher and the longer. */
export function residentScore(resident: Resident): number {
  const { now } = resident.world;
  const monday = startOfWeek(now - 1);
  const periods = (countedUntil(now) - monday - 10 * HOUR) / (periodSeconds() * SECOND);
  const others = residents(resident.world);
  const weaker = others.filter(({ progress }) => progress.power < resident.progress.power);
  return (Math.max(0, periods) * KEENEST * weaker.length) / others.length;
}

/** Counts what the seat has gathered until now. */
export function gatherIncome(player: Player, hall: Hall) {
  const income = incomes.of(player)[hall];
  const position = positionOf(player.world, hall, player.id);
  const periods = position > 0 ? periodsBy(player, hall, player.now) : 0;
  if (periods === 0) return income;
  if (hall === Hall.Cross) income.score = hallScore(player);
  for (const { tid, count } of previewGoods(seatIncome(stepOf(hall, position)))) {
    income.item[tid] = (income.item[tid] ?? 0) + count * periods;
  }
  income.periods += periods;
  income.since += periods * periodSeconds() * SECOND;
  return income;
}

/** The player has come to another seat: what the last one gathered stays, and the new one begins. */
export function beginIncome(player: Player, hall: Hall): void {
  incomes.of(player)[hall].since = player.now;
}

/** What has been gathered, as it is paid. */
export function incomeOf(player: Player, hall: Hall): { goods: GoodsAmount[]; since: number; periods: number } {
  const { item, since, periods } = gatherIncome(player, hall);
  return { goods: withRoadPrivilege(player, goodsByCounts(item), incomes.of(player).coinsPaid), since, periods };
}

/** Hands over all that has been gathered. */
export function takeIncome(player: Player, hall: Hall): { goods: GoodsAmount[]; periods: number } {
  const { goods, periods } = incomeOf(player, hall);
  const record = incomes.of(player);
  record.coinsPaid += record[hall].item[RoadGoods.coin] ?? 0;
  Object.assign(record[hall], { item: {}, periods: 0 });
  return { goods, periods };
}

export function clearIncome(player: Player): void {
  Object.assign(incomes.of(player), { [Hall.Own]: nothing(), [Hall.Cross]: nothing() });
}
