import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { FairyTrack, type FindFairyRecord, isHarmony } from "../protocol";
import { fairyFormulas, stepOf } from "./curves";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The least and the most progress that a draw brings: with the ordinary fairies, and with those of harmony. */
    FAIRY_PROCESS_VALUE: number[][];
  }
}
ConfigManager.instance.define("FAIRY_PROCESS_VALUE", asNumberRows);

type Gained = Pick<FindFairyRecord, "fairies">;

export const fairyRows = (): UpgradeTemp[] => rowsOf(FairyTrack.Fairies);
export const fairyRow = (fairy: number): UpgradeTemp | undefined => rowOf(FairyTrack.Fairies, fairy);

export const starOf = ({ fairies }: Gained, fairy: number): number => fairies?.[fairy]?.star ?? 0;

/** The harmony fairies can be found once all ordinary ones are gained. */
export const isHarmonyOpen = (record: Gained): boolean =>
  fairyRows().every(({ sonType, hide }) => hide || isHarmony(sonType) || starOf(record, sonType) > 0);

/** The fairies that draws can lead to. */
export function collectableFairies(record: Gained): number[] {
  const withHarmony = isHarmonyOpen(record);
  return fairyRows().flatMap(({ sonType, hide }) => (hide || (isHarmony(sonType) && !withHarmony) ? [] : sonType));
}

/** The fairy whose turn it is after another, among those that are still missing. */
export function nextFairy(record: Gained, after: number): number | undefined {
  const missing = collectableFairies(record).filter((fairy) => starOf(record, fairy) === 0);
  return missing.find((fairy) => fairy > after) ?? missing[0];
}

/** Whom draws lead to. Once the fairy on show is gained, they count for the next, whose turn comes at midnight. */
export const soughtFairy = (record: Gained, shown: number): number | undefined =>
  starOf(record, shown) > 0 ? nextFairy(record, shown) : shown;

/** The progress that gains a fairy. */
export const progressOf = (fairy: number): number => Number(fairyRow(fairy)?.p5 ?? 0);

export function progressOfDraw(fairy: number): { least: number; most: number } {
  const [least = 1, most = least] =
    ConfigManager.instance.getDataByName("FAIRY_PROCESS_VALUE")?.[Number(isHarmony(fairy))] ?? [];
  return { least, most };
}

/** What a fairy gives at a star. */
export function fairyAttrs(fairy: number, star: number): MaybeAttrs {
  const { attrid } = fairyRow(fairy) ?? {};
  const record = attrid && star > 0 ? TemplateManager.getAttriTempsById(attrid + 1) : undefined;
  if (!record) return undefined;
  const grown = AttributeUtil.computeAttrByFun(record, fairyFormulas.getFindFairyUpAttr, star, fairy);
  grown.god_force = (record.god_force ?? 0) + fairyFormulas.getFindFairyGodAttr(stepOf(star), fairy);
  return grown;
}

/** The item that raises a fairy. */
export const fairyFood = (fairy: number): number => Number(fairyRow(fairy)?.cost ?? 0);

/** How many of her items a fairy needs for her next star; 0 at the last. */
export function itemsToNextStar(record: Gained, fairy: number): number {
  const { star = 0, exp = 0 } = record.fairies?.[fairy] ?? {};
  if (star === 0 || star >= (fairyRow(fairy)?.maxgrade ?? 0)) return 0;
  return Math.ceil((fairyFormulas.getFindFariyExp(star + 1, fairy) - exp) / EXP_PER_ITEM);
}

/** The star exp of one item. */
export const EXP_PER_ITEM = 10;
