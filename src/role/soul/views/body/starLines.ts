/*
 * Turns a body's config row into one text with a line for each star, comparing every line with the
 * star that App.soul holds for the body's sonType.
 */
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { greenIf } from "../metColor";

/** What each star of a body gives, in green once it is reached. */
export function starLines(body: UpgradeTemp): string {
  const lineOf = (star: number) =>
    [Language.getString("advance_stars", star), ...AttributeUtil.getAttrArrByTemp(levelAttrs(body, star))].join(" ");
  // With star 2 reached, the lines of stars 1 and 2 pass the test and the line of star 3 does not.
  return sequence(body.maxgrade, 1)
    .map((star) => greenIf(App.soul.getSoulBodyStar(body.sonType) >= star, lineOf(star)))
    .join("\n");
}
