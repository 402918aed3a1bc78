/*
 * Builds the one layout that both master pop-ups use: emblem, grade, need and progress bar on top,
 * the attribute comparison and a single button below.
 */
import { column, image, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { caption, footer, heading, insetPanel, primaryButton, progressBar, spacing } from "@/widgets/theme";

export const masterFrameSkin = skin("MasterFrame", () => {
  const emblemImg = image({ width: 84, height: 84 });
  const gradeTxt = heading();
  const needTxt = caption();
  const needBar = progressBar({ width: 310 });
  const attrs = attrComparison();
  // Created without a label, because the view sets it on each update, depending on whether a next
  // grade exists.
  const upBtn = primaryButton();
  const head = row({ gap: spacing.lg }, emblemImg, column({ flex: 1, gap: spacing.sm }, gradeTxt, needTxt, needBar));
  const frameGroup = popGroup(undefined, head, insetPanel(attrs), footer(upBtn));
  return { root: frameGroup, parts: { frameGroup, emblemImg, gradeTxt, needTxt, needBar, attrs, upBtn } };
});
