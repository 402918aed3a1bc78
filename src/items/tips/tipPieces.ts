import { column, type DisplayObject, type Group, type Label } from "@/engine";
import { heading, popupCloseButton, popupPanel, spacing } from "@/widgets/theme";

const TIP_WIDTH = 440;
const TRIM = 3;

/** A tip's window: its head from edge to edge, and a column beneath it. */
export function tipWindow(head: DisplayObject, ...content: DisplayObject[]) {
  const closeBtn = popupCloseButton();
  const padding = { top: TRIM, left: TRIM, right: TRIM, bottom: 24 };
  const body = column({ padding: [0, spacing.lg], gap: 14 }, ...content);
  return { root: popupPanel({ width: TIP_WIDTH, padding, gap: 14, close: closeBtn }, head, body), closeBtn };
}

export const tipTitle = (key?: string): Label => heading(key, { size: 18 });

/** Content under a gold title, which is a text key or a label to fill later. */
export function tipSection(title: string | Label, ...content: DisplayObject[]): Group {
  const indented = column({ gap: 6, padding: [0, spacing.sm] }, ...content);
  return column({ gap: spacing.sm }, typeof title === "string" ? tipTitle(title) : title, indented);
}
