/*
 * Puts the palace's shop and its draw page into one tabbed window. The tab keys are the `DrawTab`
 * values, 0 and 1, which callers pass to the opener to choose a page.
 */
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { DrawTab, PALACE_SELL_TYPE } from "../protocol";
import { DRAW_EVENTS, palaceDrawChecks } from "../redPoints";
import { LingXiaoDrawView } from "./LingXiaoDrawView";

/** The sky palace's shop and its treasury. */
export class LingXiaoDrawFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: DrawTab.Shop,
          label: "lx_shop",
          // The general shop page is narrowed to this palace by its sell type.
          page: () => new CurrencyShopView("LingXiaoShopView", PALACE_SELL_TYPE),
        },
        {
          key: DrawTab.Draw,
          label: "lx_draw",
          page: () => new LingXiaoDrawView(),
          redDot: { check: palaceDrawChecks.lingxiaoDrawRedPoint, events: DRAW_EVENTS },
        },
      ],
      { background: sceneryName("sky_treasury") },
    );
  }
}
