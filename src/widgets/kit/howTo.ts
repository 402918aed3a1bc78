import { column, type DisplayObject, type Group, image, row, scroller } from "@/engine";
import { caption, divider, heading, insetPanel, sectionHeading, spacing } from "../theme";
import { HOW_TO_ICON_SIZE, HOW_TO_STEPS, howToIcon, howToKey } from "./howToArt";

const LEAST_HEIGHT = 290;

function stepRow(topic: string, step: number): Group {
  const key = howToKey(topic, step);
  return row(
    { flex: 1, gap: spacing.lg, padding: [0, spacing.sm] },
    image(howToIcon(topic, step), { width: HOW_TO_ICON_SIZE, height: HOW_TO_ICON_SIZE }),
    column({ flex: 1, gap: spacing.xs }, heading(key, { size: 18 }), caption(`${key}_desc`)),
  );
}

/** How a page works, in three pictured steps. It fills the room that its column has left. */
export function howTo(topic: string): Group {
  return insetPanel(
    { flex: 1, minHeight: LEAST_HEIGHT, gap: spacing.xs },
    sectionHeading(howToKey(topic)),
    ...HOW_TO_STEPS.flatMap((step) => [...(step > 1 ? [divider({ alpha: 0.4 })] : []), stepRow(topic, step)]),
  );
}

/** A list that may be short, followed by the page's steps. The two scroll together once they need more room. */
export function listWithHowTo(list: DisplayObject, topic: string): DisplayObject {
  return scroller({ flex: 1 }, column({ gap: spacing.md }, list, howTo(topic)));
}
