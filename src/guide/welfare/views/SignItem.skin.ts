/*
 * Lays out one day of the calendar: the goods with a tick and a red dot over them, and the day's
 * label on one line beneath.
 */
import { CENTER, column, group, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { hint, ONE_LINE, redDot, tick } from "@/widgets/theme";

export const signItemSkin = skin("SignItem", () => {
  const item = plainItem({ size: 72 });
  const signedMark = tick({ ...CENTER, width: 40, height: 40 });
  const todayDot = redDot();
  const dayLab = hint(ONE_LINE);
  const root = column(
    { width: 80, gap: 2, touchThrough: false },
    group({ elastic: false }, item, signedMark, todayDot),
    dayLab,
  );
  return { root, parts: { item, signedMark, todayDot, dayLab } };
});
