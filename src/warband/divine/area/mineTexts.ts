/*
 * Words a mine's demand from its quality, element and number of companions, choosing the text by
 * which of the two are set; with neither there is no text, even if a number is given.
 */
import type { TriggerEventTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";

/** Whom a mine wants. */
export function conditionText({ p2: quality, p5: count = 0, p6: element }: TriggerEventTemp): string {
  const qualityName = quality ? Language.getString(`quality${quality}`) : "";
  const elementName = element ? Language.getString(`dexp_49_${element}`) : "";
  if (quality && element) return Language.getString("dexp_48_3", count, qualityName, elementName);
  if (element) return Language.getString("dexp_48_2", count, elementName);
  return quality ? Language.getString("dexp_48_1", count, qualityName) : "";
}
