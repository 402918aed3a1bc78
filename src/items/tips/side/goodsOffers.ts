import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { SpecialTipsBar } from "@/mainui/sideTips/SpecialTipsBar";
import { equipTipType, SpecialTipType } from "@/mainui/sideTips/SpecialTipType";
import { CanUseBoxTip } from "./CanUseBoxTip";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** Side tips offer goods from this chapter on. */
    SPECIAL_TIP_CH: number;
    /** They offer god-suit parts beyond this one. */
    EQUIP_TIP_CH: number;
  }
}

/** Offers what a change of the bags has brought: stronger equipment, and boxes that can be opened. */
export function checkGoods(changedIds: readonly number[]): void {
  const bar = SpecialTipsBar.instance;
  if (!App.common.showsChanges) return;
  if (bar.pauseCheck || bar.isStop || !hasReached(StaticData.SPECIAL_TIP_CH)) return;

  const changed = changedIds.flatMap((id) => App.goods.getGoodsInfoByGoodsId(id) ?? []);
  const pieces = changed.filter(({ btype }) => btype === BagType.Equipment);
  const parts = pieces.filter(isStronger).map(({ sonType }) => sonType);
  for (const part of new Set(parts)) offerBest(part);
  if (pieces.some(({ isGodSuit }) => isGodSuit)) checkBetterColorEquipped();
  checkCanUseBox(changed);
  bar.recheck();
}

/** The boxes that the player comes in with, and could open, are no news. */
export function passOverHeldBoxes(): void {
  const boxes = App.goods.getGoodsListByBagType(BagType.Props).filter(CanUseBoxTip.checkBoxGoodsCanUse);
  for (const box of boxes) CanUseBoxTip.passOver(box);
}

export function checkBetterColorEquipped(): void {
  if (!hasReached(StaticData.EQUIP_TIP_CH + 1)) return;
  const { equip } = App;
  for (const part of equip.god.family.parts) if (!equip.whyPartClosed(part)) offerBest(part, true);
}

/** Offers the boxes among the changed goods, or without any, those of the whole bag. */
export function checkCanUseBox(changed: readonly GoodsInfo[] = []): void {
  const bar = SpecialTipsBar.instance;
  const tipType = SpecialTipType.TYPE_USE_BOX;
  if (!hasReached(StaticData.SPECIAL_TIP_CH) || bar.existType(tipType)) return;
  const props = changed.filter(({ btype }) => btype === BagType.Props);
  const candidates = props.length > 0 ? props : App.goods.getGoodsListByBagType(BagType.Props);
  for (const data of candidates.filter(CanUseBoxTip.checkBoxGoodsCanUse)) bar.showTips({ tipType, data }, true, true);
}

function isStronger(piece: GoodsInfo): boolean {
  const isPlain = GoodsSonTypeArray.EQUIP_TYPE_ARRAY.includes(piece.sonType);
  return isPlain && App.goods.compareWearEquip(piece);
}

/** The best of the bag rather than the newest, so that a lesser drop never replaces a better offer. */
function offerBest(part: number, anyStep = false): void {
  const piece = App.goods.searchMoreEquip(part, anyStep);
  if (piece) SpecialTipsBar.instance.showTips({ tipType: equipTipType(piece.subType), data: piece });
}

function hasReached(chapter: number): boolean {
  return Boolean(App.playerVo.newbie) && App.playerVo.chapter >= chapter;
}
