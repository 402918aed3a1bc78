/*
 * Lays out the queue page: a banner above the list of activities with its how-to. TaskQueueItem
 * draws the rows of the list.
 */
import { list, skin } from "@/engine";
import { listWithHowTo } from "@/widgets/kit/howTo";
import { page, pageBanner, spacing } from "@/widgets/theme";
import { TaskQueueItem } from "./TaskQueueItem";

export const taskQueueSkin = skin("TaskQueueView", () => {
  const queueList = list({ renderer: TaskQueueItem, gap: spacing.sm });
  const root = page(pageBanner("daily_json.queue_banner_png"), listWithHowTo(queueList, "queue"));
  return { root, parts: { queueList } };
});
