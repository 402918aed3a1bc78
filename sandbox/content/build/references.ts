import type { Tables } from "@/core/config/Tables";
import { parseGoodsList } from "@/core/goods/goodsList";

type Target = string | number | null | undefined;

/** Something that a table row points at. An empty target (nothing, 0 or "") points nowhere and passes. */
export type Reference = { kind: "row"; table: string; target: Target } | { kind: "resource" | "text"; target: Target };

export function toRow(table: keyof Tables, id: Target): Reference {
  return { kind: "row", table, target: id };
}

/** The goods of a list such as "id,count|id,count". */
export function toGoods(list: string | undefined): Reference[] {
  return parseGoodsList(list).map(({ tid }) => toRow("goodstemp", tid));
}

/** A picture or any other resource, by path ("icons/goods/1.png"), by name or as "sheet_json.frame_png". */
export function toResource(pathOrName: Target): Reference {
  return { kind: "resource", target: pathOrName };
}

export function toText(key: Target): Reference {
  return { kind: "text", target: key };
}
