/*
 * Keeps what each player has done with each gift pack, and tells the client about it by master
 * type. Reads go through `packState`, which compares the stored period with the present one and
 * answers with a blank state when they differ, without writing it. `updatePack` is what stores a
 * state, and it then pushes the whole entry of that master type. A finished period can therefore
 * still be read by `countIn` until the next update overwrites it.
 */
import { dayOf, type Player, playerRecord } from "@sandbox/server/runtime";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { boughtKey, entryKey, type PackEntry, PackPush } from "@/shop/packs/protocol";
import { PERIODS } from "./periods";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By master type, a number that changes whenever its packs can be had anew, such as the edition of an event. */
    packPeriods?: Readonly<Record<number, (player: Player, pack: GiftPackTemp) => number>>;
  }
}

interface PackState {
  /** Purchases made in the period. */
  count: number;
  period: number;
  /** A paid reward outlasts the period. */
  unclaimed?: boolean;
  /** In server seconds. */
  endTime?: number;
  poppedDay?: number;
}

const stored = playerRecord("packs", (): Record<number, PackState> => ({}));

/** The player's state in a pack, renewed when its period has passed. */
export function packState(player: Player, pack: GiftPackTemp): Readonly<PackState> {
  const period = periodOf(player, pack);
  const state = stored.of(player)[pack.tid];
  // On a change of period the count, timer and popped day are dropped; only `unclaimed` survives,
  // so a paid reward is not lost.
  return state?.period === period ? state : { count: 0, period, unclaimed: state?.unclaimed };
}

/** How often a pack was had in a period that may be over. */
export function countIn(player: Player, { tid }: GiftPackTemp, period: number): number {
  const state = stored.of(player)[tid];
  return state?.period === period ? state.count : 0;
}

function periodOf(player: Player, pack: GiftPackTemp): number {
  const { renews, mastype } = pack;
  if (renews) return PERIODS[renews](dayOf(player.now));
  // Only the first feature that names the master type is asked, and only for packs without
  // `renews`. With neither, the period stays 0 and the state never lapses.
  const owner = player.world.features.having("packPeriods").find(({ packPeriods }) => packPeriods[mastype]);
  return owner?.packPeriods[mastype]?.(player, pack) ?? 0;
}

export function updatePack(player: Player, pack: GiftPackTemp, changes: Partial<PackState>): void {
  // The changes are laid over the renewed state, so a count from an old period cannot leak into
  // the new one.
  stored.of(player)[pack.tid] = { ...packState(player, pack), ...changes };
  sendEntries(player, [pack.mastype]);
}

export function sendAllPacks(player: Player): void {
  const touched = Object.keys(stored.of(player));
  // A stored id whose row has left the table is skipped.
  const mastypes = touched.flatMap((tid) => TemplateManager.getRow("indulgencegifttemp", tid)?.mastype ?? []);
  sendEntries(player, [...new Set(mastypes)]);
}

function sendEntries(player: Player, mastypes: readonly number[]): void {
  const entries = mastypes.map((mastype) => [entryKey(mastype), entryOf(player, mastype)]);
  player.push(PackPush.states, Object.fromEntries(entries));
}

function entryOf(player: Player, mastype: number): PackEntry {
  const packs = IndulgenceGiftCate.instance.getMasTypeTempByMas(mastype);
  const states = packs.map((pack) => ({ tid: pack.tid, ...packState(player, pack) }));
  const idsWhere = (test: (state: PackState) => unknown) => states.filter(test).map(({ tid }) => tid);
  // Zero and unset values are left out, so an absent id means none.
  const byId = (field: "count" | "endTime") =>
    Object.fromEntries(states.flatMap(({ tid, [field]: value }) => (value ? [[tid, value]] : [])));

  const entry: PackEntry = {
    counts: byId("count"),
    bgt: byId("endTime"),
    unclaimed: idsWhere(({ unclaimed }) => unclaimed),
    popped: idsWhere(({ poppedDay }) => poppedDay === dayOf(player.now)),
  };
  entry[boughtKey(mastype)] = idsWhere(({ count }) => count > 0);
  return entry;
}
