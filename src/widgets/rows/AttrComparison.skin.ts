import { row, skin } from "@/engine";
import { arrowRight, bodyText, colors, gainText, ONE_LINE, spacing } from "../theme";

export const attrChangeSkin = skin("AttrChangeRow", () => {
  const nameLab = bodyText({ ...ONE_LINE, flex: 1, textColor: colors.textSoft });
  const nowLab = bodyText({ ...ONE_LINE, flex: 1 });
  const arrow = arrowRight();
  const nextLab = gainText({ ...ONE_LINE, flex: 1 });
  return {
    root: row({ height: 32, gap: spacing.sm }, nameLab, nowLab, arrow, nextLab),
    parts: { nameLab, nowLab, arrow, nextLab },
  };
});
