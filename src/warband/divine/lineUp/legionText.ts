import type { MiniAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { LEGION_KEYS } from "../miniGame";

/** A line for each attribute of a legion. */
export const legionText = (attrs: MiniAttrs): string =>
  LEGION_KEYS.map((key, index) => Language.getString(`divineExp3_${index + 1}`, Math.round(attrs[key] ?? 0))).join(
    "\n",
  );
