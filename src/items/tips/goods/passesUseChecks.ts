/*
 * Checks a use in a fixed order, box condition, keys, then `useFault`, and stops at the first
 * failure so that later checks stay silent. Goods that are not consumables pass without any of
 * them.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsTemplate } from "@/core/goods/GoodsTemplate";
import { GoodsMasterType } from "@/core/goods/goodsKinds";
import { useFault } from "@/core/goods/rules";
import { checkCondValue } from "../boxes/boxConditions";
import { keyCost } from "../rules";

const LEVEL_FAULT = "public031";

/** Whether so many of the goods can be used now. If not, the player is told why. */
export function passesUseChecks(goods: GoodsInfo, count: number): boolean {
  const template = goods.templateInfo;
  if (!template) return false;
  if (goods.masterType !== GoodsMasterType.Consumable) return true;
  if (GoodsTemplate.isHasConditionBox(goods.tid) && !checkCondValue(template, goods)) return false;

  const keys = keyCost(template, count);
  // Key boxes alone have a key cost; 3 boxes with a `p3` of 2 need 6 keys at once.
  if (keys && !App.goods.checkCostEnough(keys.tid, keys.count)) {
    const keyName = new GoodsInfo(keys.tid).name;
    showTip(keyName ? "goodstip20" : "public015", keyName);
    return false;
  }

  const fault = useFault(template, App.playerVo.grade, App.clock.serverSecond);
  if (fault) showTip(fault === LEVEL_FAULT ? fault : "goodstip22");
  return !fault;
}
