/*
 * Turns a line of the depot's log into an event with its goods. Damaged input throws no error:
 * missing fields become 0 or empty.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsRecord } from "@/core/goods/protocol";

export interface DepotEvent {
  second: number;
  name: string;
  kind: number;
  goods?: GoodsInfo;
}

/** Whatever follows the third "|" is the goods. One that can't be read is left out. */
const LINE = /^([^|]*)\|([^|]*)\|([^|]*)(?:\|(.*))?$/s;

function readGoods(text: string | undefined): GoodsInfo | undefined {
  if (!text) return undefined;
  try {
    const record: Partial<GoodsRecord> | null = JSON.parse(text);
    // JSON can also hold null or goods without a tid; both count as no goods, and the rest of the
    // line is still shown.
    return record?.tid ? Object.assign(new GoodsInfo(), record) : undefined;
  } catch {
    return undefined;
  }
}

export function readRecordLine(line: string): DepotEvent {
  const [, second = "", name = "", kind = "", goods] = LINE.exec(line) ?? [];
  return { second: Number(second), name, kind: Number(kind), goods: readGoods(goods) };
}
