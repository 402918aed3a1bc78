import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  serverEvent,
  when,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { isRowReached } from "@/core/conditions/rules";
import { BagType } from "@/core/goods/BagType";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  FurnaceKind,
  type FurnaceSlot,
  REFINING_SWITCH,
  RefiningGoods,
  RefiningPush,
  RefiningRequest,
  RefiningTask,
  ROLE_FURNACE_KEY,
} from "@/items/refining/protocol";
import { claimAllRow, lotteryTerms, openSlotCount, refiningSeconds } from "@/items/refining/rules";
import { conditionTest } from "../core/conditions";
import { charge, countOf, give, giveConfigured, goodsGained, templateOf } from "../core/goods/inventory";
import { ensureOpen, isOpen } from "../core/switches";
import { countTask } from "../guide/tasks/taskBook";
import { monstersSlain } from "../world/hangup";

const SPEED_UP_SECONDS_PER_KILL = 1;

/** A queue without gaps: the finished slots, the one that is refining, then those that wait. */
export const furnace = playerRecord("furnace", () => ({ slots: [] as FurnaceSlot[] }));

export const materialsPutIn = serverEvent<[materials: number[]]>();
export const materialsRefined = serverEvent<[materials: number[]]>();

const slotDone = playerTimer("furnace", (player) => tend(player));

const currentSlot = (player: Player) => furnace.of(player).slots.find(({ s }) => s === 0);
const slotNumbered = (player: Player, number: number) => found(furnace.of(player).slots[number - 1], "an empty slot");

function pushFurnace(player: Player): void {
  const pis = furnace.of(player).slots;
  const record = { pis, time: countOf(player, RefiningGoods.speedUp), pro: countOf(player, RefiningGoods.essence) };
  player.push(RefiningPush.furnaces, { [FurnaceKind.Role]: record });
}

/** Ends the slot whose time is up, lights the next, and tells the player. */
function tend(player: Player): void {
  const now = player.second;
  const last = currentSlot(player);
  if (last && last.t > 0 && last.t <= now) last.s = 1;
  const current = currentSlot(player);
  if (current) {
    current.t ||= now + refiningSeconds(current.i);
    slotDone.set(player, current.t * SECOND);
  } else {
    slotDone.cancel(player);
  }
  player.beforeCommit(pushFurnace);
}

function putIn(player: Player, items: Record<string, number>): void {
  ensureOpen(player, REFINING_SWITCH);
  const { slots } = furnace.of(player);
  const room = openSlotCount(conditionTest(player));
  const materials = Object.values(items);
  const isFree = (number: number) => number > slots.length && number <= room;
  ensure(materials.length > 0 && Object.keys(items).map(Number).every(isFree), "the slot is taken or locked");
  for (const tid of materials) {
    ensure(templateOf(tid).nbtype === BagType.RoleFurnace, "not a material of this furnace");
    charge(player, [{ tid, count: 1 }], GoodsReason.Use);
    slots.push({ i: tid, t: 0, s: 0 });
  }
  materialsPutIn.emit(player, materials);
  tend(player);
}

function speedUp(player: Player): void {
  const slot = found(currentSlot(player), "nothing is refining");
  const seconds = Math.min(countOf(player, RefiningGoods.speedUp), slot.t - player.second);
  ensure(seconds > 0, "no speed-up time");
  charge(player, [{ tid: RefiningGoods.speedUp, count: seconds }], GoodsReason.Use);
  slot.t -= seconds;
  tend(player);
}

function speedUpMany(player: Player): void {
  do speedUp(player);
  while (currentSlot(player) && countOf(player, RefiningGoods.speedUp) > 0);
}

function yieldOf({ i }: FurnaceSlot): GoodsAmount[] {
  const { p9, p3 = 0 } = templateOf(i);
  return [...previewGoods(p9), { tid: RefiningGoods.essence, count: p3 }];
}

function remove(player: Player, gone: readonly FurnaceSlot[]): void {
  const record = furnace.of(player);
  record.slots = record.slots.filter((slot) => !gone.includes(slot));
  player.beforeCommit(pushFurnace);
}

function claim(player: Player, slots: readonly FurnaceSlot[]): void {
  ensure(slots.length > 0 && slots.every(({ s }) => s === 1), "not finished");
  give(player, mergeGoods(slots.flatMap(yieldOf)), GoodsReason.Reward);
  remove(player, slots);
  const materials = slots.map(({ i }) => i);
  materialsRefined.emit(player, materials);
}

function claimAll(player: Player): void {
  ensure(isRowReached(claimAllRow(), conditionTest(player)), "no privilege");
  const finished = furnace.of(player).slots.filter(({ s }) => s === 1);
  claim(player, finished);
}

function takeBack(player: Player, slot: FurnaceSlot): void {
  ensure(slot.t === 0, "it has begun");
  give(player, [{ tid: slot.i, count: 1 }], GoodsReason.Quiet);
  remove(player, [slot]);
}

function drawLottery(player: Player): void {
  const terms = lotteryTerms();
  const prizes = previewGoods(terms.prizes);
  const goods = [found(player.world.pick(prizes), "no prizes")];
  charge(player, [{ tid: RefiningGoods.essence, count: terms.cost }], GoodsReason.Use);
  give(player, goods, GoodsReason.Quiet);
  player.push(RefiningPush.lottery, { kind: FurnaceKind.Role, goods });
  player.beforeCommit(pushFurnace);
}

const { Role } = FurnaceKind;
const itemsSchema = v.record(v.pipe(v.string(), v.regex(/^[1-9]$/)), arg.count);
const COUNTERS: readonly number[] = Object.values(RefiningGoods);

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_REFINING_GOODS"),
  onLogin: pushFurnace,
  timers: [slotDone],

  requests: [
    on(RefiningRequest.putIn, [Role, null, null, itemsSchema], (player, _kind, _a, _b, items) => putIn(player, items)),
    on(RefiningRequest.speedCurrent, [Role], speedUp),
    on(RefiningRequest.speedMany, [Role], speedUpMany),
    on(RefiningRequest.claim, [Role, arg.count], (player, _kind, slot) => claim(player, [slotNumbered(player, slot)])),
    on(RefiningRequest.claimAll, [Role], claimAll),
    on(RefiningRequest.takeBack, [Role, arg.count], (player, _kind, slot) =>
      takeBack(player, slotNumbered(player, slot)),
    ),
    on(RefiningRequest.lottery, [Role], drawLottery),
    on(RefiningRequest.update, [Role, null, null, ROLE_FURNACE_KEY], tend),
  ],

  listeners: [
    when(materialsPutIn, (player, materials) => countTask(player, RefiningTask.PutIn, materials.length)),
    when(materialsRefined, (player, materials) => countTask(player, RefiningTask.Claim, materials.length)),
    when(goodsGained, (player, goods) => {
      if (goods.some(({ tid }) => COUNTERS.includes(tid))) player.beforeCommit(pushFurnace);
    }),
    when(monstersSlain, (player, kills) => {
      if (!isOpen(player, REFINING_SWITCH)) return;
      give(player, [{ tid: RefiningGoods.speedUp, count: kills * SPEED_UP_SECONDS_PER_KILL }], GoodsReason.Quiet);
    }),
  ],
});
