/*
 * Keeps for one day a share of the goods that a player missed the day before, and pays it out on
 * request. Features put their goods in through `offerRetrieval`, one list for each type, and the
 * listener here does so for day tasks and activity boxes. `sendRetrievable` must run after these
 * offers on a new day, or the player would be shown too little.
 */
import { arg, dailyRecord, defineServerFeature, ensure, Order, on, type Player, when } from "@sandbox/server/runtime";
import { countsByGoods, type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { ALL_TYPES, RETRIEVE_SWITCH, RetrievePush, RetrieveRequest, RetrieveType } from "@/guide/retrieve/protocol";
import { give } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { ensureMayEarn } from "../platform/indulge";
import { dayMissed } from "./daily";

/** Retrieving costs nothing, so it must pay less than playing would have. */
const SHARE = 0.5;

const retrievable = dailyRecord("retrieve", (): Record<number, GoodsAmount[]> => ({}));

/** For a feature's `onNewDay`: what the player missed yesterday can be retrieved until midnight. */
export function offerRetrieval(player: Player, type: number, missed: readonly GoodsAmount[]): void {
  // Merging comes before rounding, so each kind of goods is rounded up once: two entries of 3
  // become 6 and then 3, where halving them apart would give 4. A second offer of the same type
  // replaces the first.
  retrievable.of(player)[type] = mergeGoods(missed).map(({ tid, count }) => ({ tid, count: Math.ceil(count * SHARE) }));
}

function sendRetrievable(player: Player): void {
  const types = Object.entries(retrievable.of(player)).map(([type, goods]) => [type, countsByGoods(goods)]);
  player.push(RetrievePush.info, { open: 1 });
  if (types.length > 0) player.push(RetrievePush.info, Object.fromEntries(types));
}

function retrieve(player: Player, wanted: number): void {
  ensureOpen(player, RETRIEVE_SWITCH);
  ensureMayEarn(player);
  const record = retrievable.of(player);
  const types = wanted === ALL_TYPES ? Object.keys(record).map(Number) : [wanted];
  const goods = types.flatMap((type) => record[type] ?? []);
  ensure(goods.length > 0, "nothing to retrieve");
  // With the types gone from the record, a repeated request finds no goods and is refused.
  for (const type of types) delete record[type];
  give(player, mergeGoods(goods), GoodsReason.Reward);
  // An empty object for each type tells the client that nothing is left there.
  player.push(RetrievePush.info, Object.fromEntries(types.map((type) => [type, {}])));
}

export default defineServerFeature({
  // The other features report what was missed first.
  order: Order.Late,
  requests: [on(RetrieveRequest.retrieve, [arg.natural], retrieve)],
  listeners: [
    when(dayMissed, (player, { tasks, boxes }) => {
      offerRetrieval(player, RetrieveType.DayTasks, tasks);
      offerRetrieval(player, RetrieveType.ActivityBoxes, boxes);
    }),
  ],
  onLogin: sendRetrievable,
  onNewDay: sendRetrievable,
});
