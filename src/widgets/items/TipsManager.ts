import { App } from "@/core/App";
import { Registry } from "@/core/features/Registry";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { singleton } from "@/core/utils/singleton";

/** In the place of `canUse`: shows a piece of equipment whose extra attributes are not rolled yet. */
export const UNROLLED_PREVIEW = 1;
export type TipFlag = boolean | typeof UNROLLED_PREVIEW;

/** The `tipType` of goods that somebody else has found, behind a link in the news. */
export const FOUND_BY_OTHERS = 100;

/** What every goods tip is opened with. `canUse` offers the tip's action; `uid` names another player's piece. */
export type TipParams = [goods: GoodsInfo, canUse?: TipFlag, tipType?: number, uid?: number];

export interface TipRoute {
  serves(...params: TipParams): boolean;
  /** Of several routes that serve a goods the highest is taken: 0 for a whole kind of goods, more for exceptions. */
  priority?: number;
}

/** The pop-ups that show goods, by pop-up id. A feature with a tip of its own registers it here. */
export const tipRoutes = new Registry<string, TipRoute>("goods tip routes");

/** Serves the goods that no route claims. */
const ORDINARY_TIP = "GoodsDetailsTipFrame";

/** Opens the right tip for a goods. */
export class TipsManager {
  static get instance(): TipsManager {
    return singleton(TipsManager);
  }

  show(goods: GoodsInfo | null | undefined, canUse: TipFlag = false, tipType?: number, uid?: number): void {
    if (!goods?.templateInfo) return;
    const params: TipParams = [goods, canUse, tipType, uid];
    void App.ui.showPopupByName(popupFor(params), params);
  }
}

function popupFor(params: TipParams): string {
  const serving = tipRoutes.entries().filter(([, route]) => route.serves(...params));
  const [best] = serving.sort(([, a], [, b]) => (b.priority ?? 0) - (a.priority ?? 0));
  return best?.[0] ?? ORDINARY_TIP;
}
