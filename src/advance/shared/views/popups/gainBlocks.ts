import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { attrText } from "../../attrText";
import type { SkillTip } from "./BaseSkillTipPopUI";

/** What something gives now and, unless that is `false` as it can't grow, after its next step. */
export function gainBlocks(now: MaybeAttrs, next: MaybeAttrs | false): SkillTip["blocks"] {
  return [["advance_attr_gain", attrText(now)], next === false ? undefined : ["advance_next_effect", attrText(next)]];
}
