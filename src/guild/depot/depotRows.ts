import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsRecord } from "@/core/goods/protocol";
import { groupBy } from "@/core/utils/lists";
import { DEPOT_GIFTS, depotRoom, GUILD_CHEST } from "./rules";

/** A chest that the guild's level opens, with the gift packs that bring it. */
export interface BoxRow {
  tid: number;
  indulTids: readonly number[];
}

/** Null for an empty slot. */
export type DepotRow = BoxRow | GoodsInfo | null;

/** A piece of the depot for display. */
export const asGoods = (record: GoodsRecord): GoodsInfo => Object.assign(new GoodsInfo(record.tid), record);

export function boxRows(level: number): BoxRow[] {
  const gifts = IndulgenceGiftCate.instance.getMasTypeTempByMas(DEPOT_GIFTS);
  const open = gifts.filter(({ value1 = 0 }) => value1 <= level);
  const orderOf = ({ indulTids: [first = 0] }: BoxRow) =>
    Number(IndulgenceGiftCate.instance.getTempById(first)?.p5 ?? Number.POSITIVE_INFINITY);
  return Object.entries(groupBy(open, ({ p6 }) => Number(p6)))
    .map(([tid, packs]) => ({ tid: Number(tid), indulTids: packs.map((pack) => pack.tid) }))
    .sort((a, b) => orderOf(a) - orderOf(b));
}

/** The chests that guilds earn lie in one slot, with their number. */
function stackChests(slots: readonly (GoodsInfo | null)[]): (GoodsInfo | null)[] {
  const [first, ...others] = slots.filter((goods) => goods?.tid === GUILD_CHEST);
  if (first) first.count += others.length;
  return slots.filter((goods) => !goods || !others.includes(goods));
}

/** The slots of a guild's depot; with `suitsOnly`, those for the player's present rebirth alone. */
export function depotSlots(level: number, suitsOnly: boolean): (GoodsInfo | null)[] {
  const { fdepot, player, turnup } = App;
  const goods = fdepot.depotInfo.map(asGoods);
  const shown = suitsOnly
    ? goods.filter(
        ({ templateInfo: row }) => row && turnup.getZhuanGrade(row.step ?? 0) === player.revolveLifeInfo.turnupNum,
      )
    : goods;
  const slots = Array.from({ length: depotRoom(level) ?? 0 }, (_, index) => shown[index] ?? null);
  return (suitsOnly ? slots : stackChests(slots)).sort(fdepot.sectEqSort);
}

export function depotRows(level: number, suitsOnly: boolean): DepotRow[] {
  return [...(suitsOnly ? [] : boxRows(level)), ...depotSlots(level, suitsOnly)];
}
