/*
 * Stacks a reward box over a narrow bar and a caption, in a column as wide as the bar.
 */
import { column, group, type PartsOf, skin } from "@/engine";
import { awardBox } from "../buttons/AwardBoxView";
import { percentBar } from "../progress/BaseProgressBar";
import { caption, ONE_LINE, tick } from "../theme";

export const proBoxSkin = skin("BaseProBoxItem", () => {
  const boxBtn = awardBox();
  // Shares a group with the box, so `right` and `bottom` count from the box's area, not the
  // column's.
  const hasImg = tick({ right: 0, bottom: 0, visible: false });
  const progressImg = percentBar({ tone: "gold", width: 96, height: 12 });
  const proLab = caption(ONE_LINE);
  const root = column({ width: 96, gap: 4 }, group({ elastic: false }, boxBtn, hasImg), progressImg, proLab);
  return { root, parts: { boxBtn, hasImg, progressImg, proLab } };
});

export type ProBoxParts = PartsOf<typeof proBoxSkin>;
