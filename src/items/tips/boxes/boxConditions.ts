/*
 * Checks the condition that keeps a box shut and puts it into words. Both functions read the
 * condition from `p2` and its threshold from `p3`, and the check uses the wording for the message
 * it shows on failure.
 */
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { GoodsTemp } from "@/core/config/rows";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsTemplate } from "@/core/goods/GoodsTemplate";
import { realmRow } from "@/core/player/realm";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { equipLevelName } from "../equipment/equipLevelName";
import { BoxCondition, daysHeld, isBoxConditionMet } from "../rules";

/** Whether the goods is a condition box whose condition holds. */
export function checkCondValue(template: GoodsTemp, goods: GoodsInfo, withTip = true): boolean {
  // False here means that the goods has no such condition, and no message appears.
  if (!GoodsTemplate.isHasConditionBox(template.tid)) return false;
  const holder = { reached: checkReachByCondType, daysPlayed: App.playerVo.days, second: App.clock.serverSecond };
  if (isBoxConditionMet(template, goods.time, holder)) return true;
  // A box that counts days but carries no time yet fails silently.
  const isUndated = template.p2 === BoxCondition.DaysHeld && !goods.time;
  const unmet = getCondValueStr(goods);
  if (withTip && unmet && !isUndated) msgTip(unmet);
  return false;
}

/** The condition of a box in words; nothing for goods that have none. */
export function getCondValueStr(goods: GoodsInfo, short = false): string | undefined {
  const template = goods.templateInfo;
  if (!template?.p2 || !GoodsTemplate.isHasConditionBox(goods.tid)) return undefined;
  const { p2: condition, p3: threshold = 0 } = template;
  if (condition === BoxCondition.DaysHeld) {
    // With a threshold of 7 and 3 days held, 4 are left; without a time, the full 7.
    const daysLeft = goods.time ? threshold - daysHeld(goods.time, App.clock.serverSecond) : threshold;
    // The short form, and a wait that is over, name the threshold instead of the days left.
    if (short || daysLeft <= 0) return Language.getString("goodstip09_1", threshold);
    return Language.getString("goodstip09_2", daysLeft);
  }
  const value = thresholdName(condition, threshold);
  if (value === undefined) return undefined;
  // The condition's number is part of the text key: 3 looks up "goodstip03".
  return Language.find(`goodstip0${condition}`, value, short ? "" : Language.getString("goodstip21"));
}

function thresholdName(condition: number, threshold: number): string | number | undefined {
  if (condition === BoxCondition.Rebirth) return equipLevelName({ step: threshold });
  if (condition !== BoxCondition.Realm) return threshold;
  // A realm without a row gives undefined, and so no wording at all.
  return realmRow(threshold)?.name;
}
