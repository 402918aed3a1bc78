import { type DisplayObject, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { arrowRight, bodyText, hint, spacing } from "@/widgets/theme";
import { legendCard } from "./LegendSkgmCardItem";

/** A legend card as it is and as it will be, the tasks between the two, and the button that leads there. */
export const legendPopSkin = <B extends DisplayObject>(
  id: string,
  titleKey: string,
  hintKey: string,
  button: () => B,
) =>
  skin(id, () => {
    const [nowItem, nextItem] = [legendCard(), legendCard({ isToCome: true })];
    const skillLab = bodyText({ textAlign: "center", visible: false });
    const taskList = claimList();
    const upBtn = button();
    const frameGroup = popGroup(
      titleKey,
      { width: 510, height: 740 },
      row({ gap: spacing.lg, justify: "center" }, nowItem, arrowRight(), nextItem),
      skillLab,
      hint(hintKey, { textAlign: "center" }),
      taskList,
      row({ justify: "center" }, upBtn),
    );
    return { root: frameGroup, parts: { frameGroup, nowItem, nextItem, skillLab, taskList, upBtn } };
  });
