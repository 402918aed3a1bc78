import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import type { RedDot } from "@/core/redpoint/RedDot";
import { PackType } from "../packs/rules";

/** The war band's targets are a master type of their own, and a line of the view. */
export const EUDEMON_LINE = 126;

/** The banner of each line. */
export const TARGET_BANNERS: Readonly<Record<number, number>> = {
  1: 101,
  2: 102,
  3: 103,
  4: 104,
  5: 105,
  6: 106,
  7: 107,
  8: 109,
  9: 129,
  11: 111,
  [EUDEMON_LINE]: 128,
};

/** Over the rewards for the grades of the guardian beast. */
export const BEAST_GRADES_BANNER = 126;

export function targetPacks(line: number): readonly GiftPackTemp[] {
  const packs = IndulgenceGiftCate.instance;
  return line === EUDEMON_LINE
    ? packs.getMasTypeTempByMas(EUDEMON_LINE)
    : packs.getTempByMasAndsontype(PackType.Target, line);
}

/** Whether a pack of a line can be claimed, or bought with what the player has. */
export function checkIndulRedPoint(mastype: number, sontype: number): boolean {
  return IndulgenceGiftCate.instance
    .getTempByMasAndsontype(mastype, sontype)
    .some((pack) => App.directBuy.callsBuyer(pack));
}

export const checkModelTargetRed = (line: number): boolean => checkIndulRedPoint(PackType.Target, line);

/** The dot of every way to a line. */
export const targetsDot = (line: number): RedDot => ({
  check: () => checkModelTargetRed(line),
  events: ["GOODPACKAGE_UPDATE", "GOODS_UPDATE", "POINT_CHANGE"],
});
