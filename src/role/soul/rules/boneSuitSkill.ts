import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";

/** What a suit of bones gives from its first grade on, besides the attributes of that grade. */
export function boneSuitSkill({ attrext }: UpgradeTemp): MaybeAttrs {
  return attrext ? TemplateManager.getAttriTempsById(attrext + 1) : undefined;
}
