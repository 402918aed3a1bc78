import { type DisplayObject, FILL, group } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import { caption, glassPanel, ONE_LINE, spacing } from "@/widgets/theme";
import { foeStage } from "./FoeStage";

/** A floor's guard, and beside him the box of a great reward with how near it is; for the top of a camp's column. */
export function campStage(boxKey: string, ...titles: readonly DisplayObject[]) {
  const stage = foeStage(FILL);
  const itemView = awardBox();
  const proBar = percentBar({ width: 96, height: 14 });
  const proLab = caption(ONE_LINE);
  const boxGroup = glassPanel(
    { right: 0, top: 0, width: 132, padding: spacing.sm, align: "center" },
    caption(boxKey, ONE_LINE),
    itemView,
    proBar,
    proLab,
  );
  const scene = group({ flex: 1, alignSelf: "stretch" }, stage, ...titles, boxGroup);
  return { scene, parts: { stage, itemView, proBar, proLab, boxGroup } };
}
