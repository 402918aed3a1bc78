/*
 * Lays out the day's tasks page: the activity heading, the reset hint and the box track in a gold
 * panel, with the task list below. The track starts empty, and TaskEveryDayFrame adds its boxes.
 */
import { row, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { goldPanel, heading, hint, page, spacing } from "@/widgets/theme";

export const taskEveryDaySkin = skin("TaskEveryDayFrame", () => {
  const activeLab = heading({ flex: 1 });
  const boxList = row({ justify: "center" });
  const taskList = claimList();
  const root = page(
    goldPanel(
      { padding: [spacing.md, spacing.sm] },
      row({ padding: [0, spacing.sm] }, activeLab, hint("daily_resets")),
      boxList,
    ),
    taskList,
  );
  return { root, parts: { activeLab, boxList, taskList } };
});
