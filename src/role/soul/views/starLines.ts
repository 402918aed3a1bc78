import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { greenIf } from "./metColor";

/** What each star of a body or of a suit of bones gives, in green once it is reached. */
export function starLines(row: UpgradeTemp, reached: number): string {
  const lineOf = (star: number) =>
    [Language.getString("advance_stars", star), ...AttributeUtil.getAttrArrByTemp(levelAttrs(row, star))].join(" ");
  return sequence(row.maxgrade, 1)
    .map((star) => greenIf(reached >= star, lineOf(star)))
    .join("\n");
}
