/*
 * Lays out one row of the activity queue: the icon, then the title above a line of status, then
 * the go button. TaskQueueItem decides which of these parts are visible.
 */
import { DateUtil } from "@/core/utils/DateUtil";
import { column, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, colors, gainText, rowPlate, smallButton, spacing, warningText } from "@/widgets/theme";

export const taskQueueItemSkin = skin("TaskQueueItem", () => {
  const icon = iconView({ width: 72, height: 72 });
  const titleLab = bodyText({ bold: true });
  const descLab = gainText();
  // Created without an end time; TaskQueueItem sets endSecond once it has a row to show.
  const timeLab = countdown(undefined, { format: DateUtil.formatDateBySec5_8, textColor: colors.text });
  const condLab = warningText();
  const gotoBtn = smallButton("task_go");
  // Obstacle, state and countdown share one line. The first two are never visible together, while
  // a countdown may stand beside the state.
  const standing = row({ gap: spacing.sm }, condLab, descLab, timeLab);
  const texts = column({ flex: 1, gap: spacing.xs }, titleLab, standing);
  const root = rowPlate({ touchThrough: false }, icon, texts, gotoBtn);
  return { root, parts: { icon, titleLab, descLab, timeLab, condLab, gotoBtn } };
});
