import type { GoodsAmount } from "@/core/goods/goodsList";
import type { TextArgument } from "@/core/text/Language";

/** Whether something can be done now. A button, its red dot and the server all act on the same one. */
export type Verdict =
  { ok: true; cost: GoodsAmount[] } | { ok: false; tip: string; args: TextArgument[]; missing?: GoodsAmount };

export type CountOf = (tid: number) => number;

export function allowed(...cost: GoodsAmount[]): Verdict {
  return { ok: true, cost: cost.filter(({ count }) => count > 0) };
}

export function refused(tip: string, ...args: TextArgument[]): Verdict {
  return { ok: false, tip, args };
}

export function lacking(missing?: GoodsAmount): Verdict {
  return { ok: false, tip: "public015", args: [], missing };
}

export function priced({ tid, count }: GoodsAmount, countOf: CountOf): Verdict {
  const short = count - countOf(tid);
  return short > 0 ? lacking({ tid, count: short }) : allowed({ tid, count });
}

export const NO_SUCH_THING = refused("advance_unknown");
export const AT_THE_TOP = refused("public014");
