/*
 * Lays out a panel with a heading, a countdown figure and a button. The figure starts hidden;
 * `RevivalView.show` then makes one of the two visible.
 */
import { skin } from "@/engine";
import { figure, glassPanel, heading, primaryButton, spacing } from "@/widgets/theme";

export const revivalSkin = skin("RevivalView", () => {
  const countTxt = figure({ size: 44, textAlign: "center", visible: false });
  const revivalBtn = primaryButton({ minWidth: 200 });
  const root = glassPanel(
    { horizontalCenter: 0, bottom: 420, width: 280, padding: spacing.lg, gap: spacing.md },
    heading("revival_title", { textAlign: "center" }),
    countTxt,
    revivalBtn,
  );
  return { root, parts: { countTxt, revivalBtn } };
});
