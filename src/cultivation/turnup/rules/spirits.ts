import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TurnupTrack } from "../protocol";

export const spiritRows = (): UpgradeTemp[] => rowsOf(TurnupTrack.StarSpirit);

/** Of those spirits that can still rise, a further copy raises one. */
export const risingSpirits = (grades: Readonly<Record<number, number>>): UpgradeTemp[] =>
  spiritRows().filter(({ sonType, maxgrade }) => (grades[sonType] ?? 0) < maxgrade);

export const spiritAttributes = (grades: Readonly<Record<number, number>>): MaybeAttrs[] =>
  spiritRows().map(({ sonType, attrid }) =>
    attrid ? AttributeUtil.getAttrTempByAttrId(attrid + 1, grades[sonType] ?? 0) : undefined,
  );
