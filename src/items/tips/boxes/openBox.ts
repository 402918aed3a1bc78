import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import { Currency } from "@/core/goods/currencies";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { GoodsTemplate } from "@/core/goods/GoodsTemplate";
import { openByName } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Color } from "@/core/utils/Color";
import { cssColor } from "@/widgets/theme/tokens";
import { passesUseChecks } from "../goods/passesUseChecks";
import { keyCost } from "../rules";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** Each row begins with the id of a condition box that leads to the VIP screen. */
    VIP_TICKET: number[][];
  }
}
ConfigManager.instance.define("VIP_TICKET", asNumberRows, "0");

const PREMIUM_PROMPT_KEY = 16;

/** Opens so many of a held box, asking first when that costs premium currency. `onLeave` runs if a screen follows. */
export function openBox(box: GoodsInfo, count: number, onLeave?: () => void): void {
  const open = () => {
    if (!passesUseChecks(box, count)) return;
    GoodsMsgProxy.useGoods(box.btype, box.id, count);
    if (!checkVipTicket(box.tid)) return;
    onLeave?.();
    openByName("openVip");
  };
  const keys = box.templateInfo && keyCost(box.templateInfo, count);
  if (keys?.tid === Currency.point) showAlert(keys.count, open);
  else open();
}

function showAlert(price: number, pay: () => void): void {
  const isAffordable = () => App.goods.checkCostEnough(Currency.point, price);
  Alert.show(Language.getString("goodstip_8", cssColor(isAffordable() ? Color.C : Color.D), price), {
    promptKey: PREMIUM_PROMPT_KEY,
    confirm: () => (isAffordable() ? pay() : showTip("public017")),
  });
}

function checkVipTicket(tid: number): boolean {
  if (!GoodsTemplate.isHasConditionBox(tid)) return false;
  return ConfigManager.instance.getDataByName(ConfigConst.VIP_TICKET)?.some(([ticket]) => ticket === tid) ?? false;
}
