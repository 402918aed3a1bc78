import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { GodsPlane } from "../GodsPlane";
import { PlaneTrack } from "../protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What a blessing may bring: attribute records, and how likely each is against the others. */
    GOLD_CLOTHES_BLESSINGS: number[][];
  }
}
ConfigManager.instance.define("GOLD_CLOTHES_BLESSINGS", asNumberRows);

/** The suit of Athena's. */
export const CLOTHES_SUIT = 1;

export const clothesSuitRow = (): UpgradeTemp | undefined => rowOf(PlaneTrack.ClothesSuit, CLOTHES_SUIT);

export const clothesParts = (): UpgradeTemp[] =>
  numbersOf(clothesSuitRow()?.p5).flatMap((part) => rowOf(PlaneTrack.ClothesPart, part) ?? []);

/** The favour that the next grade of a part asks for, and what it takes. */
export function clothesPartNeed(part: UpgradeTemp, grade: number): { favour: number; cost: GoodsAmount } | undefined {
  const favour = numbersOf(part.p8)[grade];
  const count = numbersOf(part.p9)[grade];
  if (grade >= part.maxgrade || favour === undefined || count === undefined) return undefined;
  return { favour, cost: { tid: Number(part.cost), count } };
}

export function clothesPartVerdict(plane: GodsPlane, part: UpgradeTemp | undefined, countOf: CountOf): Verdict {
  if (!part) return NO_SUCH_THING;
  const need = clothesPartNeed(part, plane.getGoldClothesPartGrade(part.sonType));
  if (!need) return AT_THE_TOP;
  if (plane.getAthenaGrade(Number(part.p1)) < need.favour) return refused("athena_9", need.favour);
  return priced(need.cost, countOf);
}

/** The suit rises for nothing, once every part is ahead of it. */
export function clothesSuitVerdict(plane: GodsPlane): Verdict {
  const row = clothesSuitRow();
  const grade = plane.getGoldClothesGrade(CLOTHES_SUIT);
  if (!row) return NO_SUCH_THING;
  if (grade >= row.maxgrade) return AT_THE_TOP;
  const isReady = plane.getGoldClothesPro(CLOTHES_SUIT) >= clothesParts().length;
  return isReady ? allowed() : refused("athena_suit_need", grade + 1);
}

// Blessings

/** The favour that unlocks each blessing of a part. */
export const blessingGrades = ({ p5 }: UpgradeTemp): number[] => numbersOf(p5);

/** @param slot From 1. */
export const isBlessingOpen = (plane: GodsPlane, part: UpgradeTemp, slot: number): boolean =>
  plane.getAthenaGrade(Number(part.p1)) >= (blessingGrades(part)[slot - 1] ?? Number.POSITIVE_INFINITY);

export function blessingCost({ p6 }: UpgradeTemp): GoodsAmount {
  const [tid = 0, count = 0] = numbersOf(p6);
  return { tid, count };
}

/** Whether new blessings can be asked for in a slot. */
export function blessingVerdict(
  plane: GodsPlane,
  part: UpgradeTemp | undefined,
  slot: number,
  countOf: CountOf,
): Verdict {
  if (!part) return NO_SUCH_THING;
  if (plane.getGoldClothesPartGrade(part.sonType) === 0) return refused("athena_bless_inactive");
  if (!isBlessingOpen(plane, part, slot)) return refused("athena_27", blessingGrades(part)[slot - 1] ?? 0);
  return priced(blessingCost(part), countOf);
}

export const blessingPool = (): number[][] => ConfigManager.instance.getDataByName("GOLD_CLOTHES_BLESSINGS") ?? [];

/** All that the gold clothes add to the player. */
export function clothesAttrs(plane: GodsPlane): MaybeAttrs[] {
  const parts = clothesParts();
  const blessings = Object.values(plane.goldClothesInfo.ce).flatMap(({ attrs }) => Object.values(attrs));
  return [
    ...parts.map((part) => levelAttrs(part, plane.getGoldClothesPartGrade(part.sonType))),
    ...blessings.map((id) => TemplateManager.getAttriTempsById(id)),
    levelAttrs(clothesSuitRow(), plane.getGoldClothesGrade(CLOTHES_SUIT)),
  ];
}
