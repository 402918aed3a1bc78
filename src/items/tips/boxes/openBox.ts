import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { GoodsTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { GoodsTemplate } from "@/core/goods/GoodsTemplate";
import { previewGoods } from "@/core/goods/goodsList";
import { isStackable, MAX_USED_AT_ONCE } from "@/core/goods/rules";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Color } from "@/core/utils/Color";
import { sum } from "@/core/utils/lists";
import { ticketExp } from "@/shop/vip/rules";
import { cssColor } from "@/widgets/theme/tokens";
import { passesUseChecks } from "../goods/passesUseChecks";
import { keyCost } from "../rules";

const PREMIUM_PROMPT_KEY = 16;

/** How many of a stack to propose: all of them, or as many as there are keys and room for. */
export function countToOpen({ templateInfo: box, count }: GoodsInfo): number {
  const keys = box && keyCost(box, 1);
  const keyed = keys?.count ? Math.floor(App.goods.getCountByTId(keys.tid) / keys.count) : count;
  const pieces = box ? mostPieces(box) : 0;
  const fitting = pieces > 0 ? Math.floor(App.player.emptyEquipBagSize / pieces) : count;
  return Math.max(1, Math.min(count, keyed, fitting, MAX_USED_AT_ONCE));
}

/** How much equipment a box may hold: all that it promises, and one of what it draws. No other pieces come in boxes. */
function mostPieces({ p9: fixed, p10: random }: GoodsTemp): number {
  const piecesIn = (preview: GoodsTemp["p9"]) =>
    previewGoods(preview).map(({ tid, count }) => (isStackable(tid) ? 0 : count));
  return sum(piecesIn(fixed)) + Math.max(0, ...piecesIn(random));
}

interface Opening {
  /** Runs if a screen follows. */
  onLeave?(): void;
  /** Where no price is in sight, the player is asked even if he wants no more questions. */
  isPriceShown: boolean;
}

/** Opens so many of a held box, asking first when that costs premium currency. */
export function openBox(box: GoodsInfo, count: number, { onLeave, isPriceShown }: Opening): void {
  const open = () => {
    if (!passesUseChecks(box, count)) return;
    GoodsMsgProxy.useGoods(box.btype, box.id, count);
    // A VIP ticket leads to where its experience shows.
    if (!GoodsTemplate.isHasConditionBox(box.tid) || ticketExp(box.tid) === undefined) return;
    onLeave?.();
    SwitchHelps.openVip();
  };
  const keys = box.templateInfo && keyCost(box.templateInfo, count);
  if (keys?.tid === Currency.point) showAlert(keys.count, open, isPriceShown ? PREMIUM_PROMPT_KEY : undefined);
  else open();
}

function showAlert(price: number, pay: () => void, promptKey: number | undefined): void {
  const isAffordable = () => App.goods.checkCostEnough(Currency.point, price);
  Alert.show(Language.getString("goodstip_8", cssColor(isAffordable() ? Color.C : Color.D), price), {
    promptKey,
    confirm: () => (isAffordable() ? pay() : showTip("public017")),
  });
}
