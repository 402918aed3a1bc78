import { list, scroller, skin } from "@/engine";
import { page, pageBanner, spacing } from "@/widgets/theme";
import { TaskQueueItem } from "./TaskQueueItem";

export const taskQueueSkin = skin("TaskQueueView", () => {
  const queueList = list({ renderer: TaskQueueItem, gap: spacing.sm });
  const root = page(pageBanner("daily_json.queue_banner_png"), scroller({ flex: 1 }, queueList));
  return { root, parts: { queueList } };
});
