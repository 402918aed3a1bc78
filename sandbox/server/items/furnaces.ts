import {
  arg,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  type ServerFeature,
  when,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import {
  type FurnaceKind,
  type FurnaceRecord,
  type FurnaceSlot,
  RefiningPush,
  RefiningRequest,
} from "@/items/refining/protocol";
import { openSlotCount, refiningSeconds } from "@/items/refining/rules";
import { conditionTest } from "../core/conditions";
import { charge, countOf, give, goodsGained, templateOf } from "../core/goods/inventory";

/** What sets one furnace apart from the others. */
export interface FurnaceRules {
  kind: FurnaceKind;
  /** What its record and its timer are called. */
  name: string;
  /** The bag of its materials. */
  bag: number;
  /** The goods of which each is a second of speed-up time. */
  speedUp: number;
  /** The family of privilege rows that unlock its slots. */
  slots: number;
  /** Each material keeps the place that it was put in, where otherwise the queue closes up. */
  fixedPlaces?: boolean;
  /** Refuses a player who can't put anything in. */
  ensureUsable(player: Player): void;
  /** Refuses a player who may take one yield at a time only. */
  ensureClaimsAll?(player: Player): void;
  /** What a material yields beside its goods. */
  extraYield?(material: number): readonly GoodsAmount[];
  /** What the player is told besides. */
  extraInfo?(player: Player): Partial<FurnaceRecord>;
  /** Goods that the furnace's record shows. */
  counters?: readonly number[];
  onPutIn?(player: Player, materials: number[]): void;
  onTakenBack?(player: Player): void;
  onRefined?(player: Player, materials: number[]): void;
}

/** The slots as they lie, with gaps. */
function byPlace(slots: readonly FurnaceSlot[]): (FurnaceSlot | null)[] {
  const last = Math.max(0, ...slots.map(({ p = 0 }) => p));
  return sequence(last, 1).map((place) => slots.find(({ p }) => p === place) ?? null);
}

const itemsSchema = v.record(v.pipe(v.string(), v.regex(/^[1-9]$/)), arg.count);

/** A furnace as a feature of the server, with its record and what moves it on. */
export function defineFurnace(rules: FurnaceRules) {
  const { kind, speedUp, fixedPlaces = false, counters = [speedUp] } = rules;

  /** A queue without gaps: the finished slots, the one that is refining, then those that wait. */
  const furnace = playerRecord(rules.name, () => ({ slots: [] as FurnaceSlot[] }));
  const slotDone = playerTimer(rules.name, (player) => tend(player));

  const currentSlot = (player: Player) => furnace.of(player).slots.find(({ s }) => s === 0);
  const slotAt = ({ slots }: { slots: readonly FurnaceSlot[] }, number: number) =>
    fixedPlaces ? slots.find(({ p }) => p === number) : slots[number - 1];
  const slotNumbered = (player: Player, number: number) => found(slotAt(furnace.of(player), number), "an empty slot");

  function pushFurnace(player: Player): void {
    const { slots } = furnace.of(player);
    const record = {
      pis: fixedPlaces ? byPlace(slots) : slots,
      time: countOf(player, speedUp),
      ...rules.extraInfo?.(player),
    };
    player.push(RefiningPush.furnaces, { [kind]: record });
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
    rules.ensureUsable(player);
    const record = furnace.of(player);
    const room = openSlotCount(conditionTest(player), rules.slots);
    const materials = Object.values(items);
    const isFree = (number: number) => number <= room && !slotAt(record, number);
    ensure(materials.length > 0 && Object.keys(items).map(Number).every(isFree), "the slot is taken or locked");
    for (const [place, tid] of Object.entries(items)) {
      ensure(templateOf(tid).nbtype === rules.bag, "not a material of this furnace");
      charge(player, [{ tid, count: 1 }], GoodsReason.Use);
      record.slots.push({ i: tid, t: 0, s: 0, ...(fixedPlaces && { p: Number(place) }) });
    }
    rules.onPutIn?.(player, materials);
    tend(player);
  }

  function speedUpOne(player: Player): void {
    const slot = found(currentSlot(player), "nothing is refining");
    const seconds = Math.min(countOf(player, speedUp), slot.t - player.second);
    ensure(seconds > 0, "no speed-up time");
    charge(player, [{ tid: speedUp, count: seconds }], GoodsReason.Use);
    slot.t -= seconds;
    tend(player);
  }

  function speedUpMany(player: Player): void {
    do speedUpOne(player);
    while (currentSlot(player) && countOf(player, speedUp) > 0);
  }

  const yieldOf = ({ i }: FurnaceSlot): GoodsAmount[] => [
    ...previewGoods(templateOf(i).p9),
    ...(rules.extraYield?.(i) ?? []),
  ];

  function remove(player: Player, gone: readonly FurnaceSlot[]): void {
    const record = furnace.of(player);
    record.slots = record.slots.filter((slot) => !gone.includes(slot));
    player.beforeCommit(pushFurnace);
  }

  function claim(player: Player, slots: readonly FurnaceSlot[]): void {
    ensure(slots.length > 0 && slots.every(({ s }) => s === 1), "not finished");
    give(player, mergeGoods(slots.flatMap(yieldOf)), GoodsReason.Reward);
    remove(player, slots);
    rules.onRefined?.(
      player,
      slots.map(({ i }) => i),
    );
  }

  function claimAll(player: Player): void {
    rules.ensureClaimsAll?.(player);
    const finished = furnace.of(player).slots.filter(({ s }) => s === 1);
    claim(player, finished);
  }

  function takeBack(player: Player, slot: FurnaceSlot): void {
    ensure(slot.t === 0, "it has begun");
    give(player, [{ tid: slot.i, count: 1 }], GoodsReason.Quiet);
    remove(player, [slot]);
    rules.onTakenBack?.(player);
  }

  const feature = {
    onLogin: pushFurnace,
    timers: [slotDone],
    requests: [
      on(RefiningRequest.putIn, [kind, null, null, itemsSchema], (player, _kind, _a, _b, items) =>
        putIn(player, items),
      ),
      on(RefiningRequest.speedCurrent, [kind], speedUpOne),
      on(RefiningRequest.speedMany, [kind], speedUpMany),
      on(RefiningRequest.claim, [kind, arg.count], (player, _kind, slot) =>
        claim(player, [slotNumbered(player, slot)]),
      ),
      on(RefiningRequest.claimAll, [kind], claimAll),
      on(RefiningRequest.takeBack, [kind, arg.count], (player, _kind, slot) =>
        takeBack(player, slotNumbered(player, slot)),
      ),
    ],
    listeners: [
      when(goodsGained, (player, goods) => {
        if (goods.some(({ tid }) => counters.includes(tid))) player.beforeCommit(pushFurnace);
      }),
    ],
  } satisfies ServerFeature;
  return { furnace, pushFurnace, tend, feature };
}
