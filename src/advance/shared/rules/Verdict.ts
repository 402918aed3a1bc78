import type { GoodsAmount } from "@/core/goods/goodsList";
import type { TextArgument } from "@/core/text/Language";
import { clamp } from "@/engine/math";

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

/** As many as are held and have room. With none held, one is lacking. */
export function asManyAsFit(tid: number, room: number, countOf: CountOf): Verdict {
  return priced({ tid, count: clamp(countOf(tid), 1, room) }, countOf);
}

export const NO_SUCH_THING = refused("advance_unknown");
export const AT_THE_TOP = refused("public014");
