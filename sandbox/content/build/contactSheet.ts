/*
 * Places exhibits from left to right in a first pass, and draws them in a second. The page's
 * height is known only once the last row is placed, so the first pass yields a drawing function
 * for each cell.
 */
import { colors } from "@/widgets/theme/tokens";
import { type Picture, picture, place } from "../art/picture";
import { clipped, group, rect } from "../art/svg";
import { text, textWidth } from "../art/text";

export interface Exhibit {
  label: string;
  picture: Picture;
}

const WIDTH = 1400;
const GAP = 10;
const LABEL_HEIGHT = 18;
const LABEL_STYLE = { size: 12, font: "regular", fill: colors.textSoft, align: "left" } as const;

/** Lays pictures out in rows on the colour of a page, each above its label. */
export function contactSheet(exhibits: readonly Exhibit[]): Picture {
  let [x, y, rowHeight] = [GAP, GAP, 0];
  const cells = exhibits.map(({ label, picture: shown }) => {
    // Pictures are shrunk to the page but never enlarged: one 2760 wide gets a scale of 0.5.
    const scale = Math.min(1, (WIDTH - 2 * GAP) / shown.width);
    const [width, height] = [shown.width * scale, shown.height * scale];
    const cellWidth = Math.ceil(Math.max(width, textWidth(label, LABEL_STYLE)));
    // A cell that ends exactly at the margin still fits: 10 + 1380 + 10 is not above 1400.
    if (x + cellWidth + GAP > WIDTH) [x, y, rowHeight] = [GAP, y + rowHeight + GAP, 0];
    const transform = `translate(${x} ${y})`;
    x += cellWidth + GAP;
    rowHeight = Math.max(rowHeight, Math.ceil(height) + LABEL_HEIGHT);
    return () =>
      group(
        { transform },
        clipped(rect(0, 0, width, height, {}), place(shown, width / 2, height / 2, scale)),
        label && text(label, 0, height + LABEL_HEIGHT / 2, LABEL_STYLE),
      );
  });
  const height = y + rowHeight + GAP;
  return picture(WIDTH, height, () => [
    rect(0, 0, WIDTH, height, { fill: colors.pageTop }),
    cells.map((draw) => draw()),
  ]);
}
