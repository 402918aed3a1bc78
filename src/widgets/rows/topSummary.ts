import { column, FILL } from "@/engine";
import { spacing, stamp } from "../theme";
import { attrComparison } from "./AttrComparison";

/** Takes the place of the tasks once the last grade is reached: what that gives, over a stamp that says so. */
export function topSummary(stampKey: string) {
  const topAttrs = attrComparison();
  const topStamp = stamp(stampKey, "jade", { alignSelf: "center" });
  return { topAttrs, topGroup: column({ ...FILL, gap: spacing.lg, justify: "center" }, topAttrs, topStamp) };
}
