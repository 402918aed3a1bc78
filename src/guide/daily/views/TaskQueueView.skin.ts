import { list, scroller, skin } from "@/engine";
import { page, spacing } from "@/widgets/theme";
import { TaskQueueItem } from "./TaskQueueItem";

export const taskQueueSkin = skin("TaskQueueView", () => {
  const queueList = list({ renderer: TaskQueueItem, gap: spacing.sm });
  return { root: page(scroller({ flex: 1 }, queueList)), parts: { queueList } };
});
