import { ensure, found, type Player, serverEvent } from "@sandbox/server/runtime";
import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency, currencyField } from "@/core/goods/currencies";
import { type GoodsAmount, mergeGoods, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsPush, GoodsReason, type GoodsTraits } from "@/core/goods/protocol";
import { isStackable } from "@/core/goods/rules";
import { refuseWithTip } from "../notices";
import { profileOf, updateProfile } from "../player/profile";
import { addStack, countIn, freeSlots, type Stack, stacksIn, updateStack } from "./stacks";

/** Goods to hand out; pieces that do not stack may bring their traits. */
export type Gift = GoodsAmount & GoodsTraits;

/** A list, or its text as the tables write it: "100101401,500|100201601,20". */
export type GoodsList<Entry = GoodsAmount> = readonly Entry[] | string;

export const goodsGained = serverEvent<[goods: GoodsAmount[], reason: GoodsReason]>();
export const goodsSpent = serverEvent<[goods: GoodsAmount[], reason: GoodsReason]>();
/** For whatever rewards spending. A deposit could be made over and over. */
export const jadeSpent = serverEvent<[jade: number]>();

/** Refuses an id that has no template. */
export function templateOf(tid: number): GoodsTemp {
  return found(TemplateManager.getGoodsTempsById(tid), `no goods ${tid}`);
}

/** How many the player could spend. What is worn or inlaid does not count. */
export function countOf(player: Player, tid: number): number {
  const field = currencyField(tid);
  if (field) return profileOf(player)[field];
  const homeBag = homeBagOf(tid);
  return homeBag ? countIn(player, homeBag, tid) : 0;
}

export function canAfford(player: Player, cost: GoodsList): boolean {
  return mergeGoods(entriesOf(cost)).every(({ tid, count }) => countOf(player, tid) >= count);
}

/** Takes the whole cost, or refuses the request with a tip that names what is short. */
export function charge(player: Player, cost: GoodsList, reason: GoodsReason): void {
  const amounts = mergeGoods(entriesOf(cost));
  for (const { tid, count } of amounts) {
    const held = countOf(player, tid);
    if (held < count) refuseWithTip("goods_short", { tid });
    const field = currencyField(tid);
    if (field) updateProfile(player, { [field]: held - count });
    else takeFromStacks(player, heldStacks(player, tid), count);
  }
  if (amounts.length > 0) goodsSpent.emit(player, amounts, reason);
  const jade = amounts.find(({ tid }) => tid === Currency.point)?.count ?? 0;
  if (jade > 0 && reason !== GoodsReason.Deposit) jadeSpent.emit(player, jade);
}

/**
 * For a price that rises with each purchase, and of which the client names what the player has seen. A second tap, before
 * the first is answered, is no order for the dearer one.
 */
export function ensureAgreed(price: number, agreed: number): void {
  ensure(price <= agreed, "dearer than the player has agreed to");
}

/** Takes from the very stack that the player chose. */
export function chargeStack(player: Player, stack: Stack, count: number, reason: GoodsReason): void {
  ensureWhole(count);
  if (stack.count < count) refuseWithTip("goods_short", { tid: stack.tid });
  takeFromStacks(player, [stack], count);
  goodsSpent.emit(player, [{ tid: stack.tid, count }], reason);
}

/** Gives all the goods, or refuses the request with a tip when a bag is too full for them. */
export function give(player: Player, goods: GoodsList<Gift>, reason: GoodsReason): void {
  const [leftOver] = giveWhatFits(player, goods, reason);
  if (leftOver) refuseFullBag(leftOver.tid);
}

/** Each kind of goods makes room on a page of its own, so the tip names what finds none. */
export const refuseFullBag = (tid: number): never => refuseWithTip("bag_full", { tid });

/** Quietly gives the goods that a configuration value lists: how the veteran is stocked. */
export function giveConfigured(player: Player, configName: string): void {
  give(player, TemplateManager.getConfigText(configName), GoodsReason.Quiet);
}

/** For loot and other gains that cannot be refused. Returns what found no room. */
export function giveWhatFits(player: Player, goods: GoodsList<Gift>, reason: GoodsReason): Gift[] {
  const given: GoodsAmount[] = [];
  const leftOver: Gift[] = [];
  for (const gift of entriesOf(goods)) {
    const stored = store(player, gift);
    if (stored > 0) given.push({ tid: gift.tid, count: stored });
    if (stored < gift.count) leftOver.push({ ...gift, count: gift.count - stored });
  }
  if (given.length > 0) {
    const gains = mergeGoods(given);
    player.beforeCommit(() => player.push(GoodsPush.gained, { reason, goods: gains }));
    goodsGained.emit(player, gains, reason);
  }
  return leftOver;
}

/** Refuses the request, as `give` would, unless there is room for all the goods. */
export function ensureRoomFor(player: Player, goods: GoodsList): void {
  const slots = new Map<number, number>();
  for (const { tid, count } of mergeGoods(entriesOf(goods))) {
    if (currencyField(tid) || (isStackable(tid) && heldStacks(player, tid).length > 0)) continue;
    const bag = templateOf(tid).nbtype;
    const needed = (slots.get(bag) ?? 0) + (isStackable(tid) ? 1 : count);
    if (needed > freeSlots(player, bag)) refuseFullBag(tid);
    slots.set(bag, needed);
  }
}

/** Returns how many found room. */
function store(player: Player, gift: Gift): number {
  const { tid, count } = gift;
  const field = currencyField(tid);
  if (field) {
    updateProfile(player, { [field]: capped(countOf(player, tid) + count) });
    return count;
  }

  const btype = templateOf(tid).nbtype;
  if (!isStackable(tid)) {
    const pieces = Math.min(count, freeSlots(player, btype));
    for (let piece = 0; piece < pieces; piece++) addStack(player, { ...gift, btype, count: 1 });
    return pieces;
  }

  const [stack] = heldStacks(player, tid);
  if (stack) updateStack(player, stack, { count: capped(stack.count + count) });
  else if (freeSlots(player, btype) > 0) addStack(player, { tid, count, btype });
  else return 0;
  return count;
}

function takeFromStacks(player: Player, stacks: readonly Stack[], count: number): void {
  let owed = count;
  for (const stack of stacks) {
    const taken = Math.min(owed, stack.count);
    if (taken > 0) updateStack(player, stack, { count: stack.count - taken });
    owed -= taken;
  }
}

const homeBagOf = (tid: number): number | undefined => TemplateManager.getGoodsTempsById(tid)?.nbtype;

function heldStacks(player: Player, tid: number): Stack[] {
  const homeBag = homeBagOf(tid);
  return homeBag ? stacksIn(player, homeBag).filter((stack) => stack.tid === tid) : [];
}

function entriesOf(goods: GoodsList<Gift>): readonly Gift[] {
  const entries = typeof goods === "string" ? parseGoodsList(goods) : goods;
  for (const { count } of entries) ensureWhole(count);
  return entries.filter(({ count }) => count > 0);
}

/** A negative cost would be a gift, so no handler's arithmetic is trusted. */
function ensureWhole(count: number): void {
  ensure(Number.isSafeInteger(count) && count >= 0, `${count} is not a count`);
}

const capped = (count: number): number => Math.min(count, Number.MAX_SAFE_INTEGER);
