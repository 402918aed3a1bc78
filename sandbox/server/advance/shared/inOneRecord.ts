import { powerOf } from "@/advance/shared/rules/cardAttrs";
import type { AttributeTemplate } from "@/core/attributes/AttributeTemplate";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";

/** What a feature gives the player. The power counts the god force too, as the feature's pages do. */
export function inOneRecord(records: Iterable<MaybeAttrs>): AttributeTemplate {
  const total = sumAttrs(records);
  return { ...total, attrcap: powerOf(total) };
}
