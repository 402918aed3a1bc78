/*
 * Decides whether a consumable gets a red dot. A chain of refusals comes first, then the first
 * matching rule answers: the condition for condition boxes, the keys for boxes that need them, and
 * the tip's button for the rest.
 */
import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { ConsumableType, GoodsMasterType, PillKind, TipButton } from "@/core/goods/goodsKinds";
import { useFault } from "@/core/goods/rules";
import { canLevelUp } from "@/core/player/rules";
import { CHOICE_BOX_TYPES, keyCost } from "../rules";
import { usableNow } from "../tipSlots";
import { checkCondValue } from "./boxConditions";

/**
 * The type is refused at once; the tid counts in the last test alone.
 */
const UNDOTTED = { sonType: 5014, tid: 500401500 } as const;
/** Beyond this chapter, everyday boxes are too common to be news. */
const LAST_EARLY_CHAPTER = 35;
const EVERYDAY_BOX_TYPES: readonly number[] = [ConsumableType.Box, ConsumableType.ConditionBox];

/** The red dot of a consumable in the bag. */
export function checkBoxGoodsCanUse(goods: GoodsInfo): boolean {
  const { templateInfo: template, masterType, sonType } = goods;
  const { grade, chapter } = App.playerVo;
  if (!template || masterType !== GoodsMasterType.Consumable) return false;
  if (sonType === UNDOTTED.sonType || CHOICE_BOX_TYPES.includes(sonType)) return false;
  if (useFault(template, grade, App.clock.serverSecond)) return false;
  // Only an explicit false refuses; goods without an entry go on to the next tests.
  if (usableNow.find(goods.tid)?.() === false) return false;
  // Experience calls nobody who has come to the top level.
  if (sonType === ConsumableType.Pill && template.p1 === PillKind.Experience && !canLevelUp(grade)) return false;
  // Chapter 35 still passes; from 36 on, condition boxes stop here and their condition is not
  // looked at.
  if (chapter > LAST_EARLY_CHAPTER && EVERYDAY_BOX_TYPES.includes(sonType)) return false;
  if (sonType === ConsumableType.ConditionBox) return checkCondValue(template, goods, false);
  // Enough keys for a single box will do.
  const keys = keyCost(template, 1);
  if (keys) return App.goods.checkCostEnough(keys.tid, keys.count);
  return template.p8 === TipButton.Use && goods.tid !== UNDOTTED.tid;
}
