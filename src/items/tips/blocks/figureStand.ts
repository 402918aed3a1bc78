/*
 * Builds a stand for a figure and returns the figure beside the root, so that the caller can dress
 * it.
 */
import { CENTER, group } from "@/engine";
import { glow, pedestal } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";

const HEIGHT = 240;
const FIGURE_SCALE = 0.8;

/** A lit pedestal with a figure on it. */
export function figureStand() {
  const figure = new FigureView().set({ scaleX: FIGURE_SCALE, scaleY: FIGURE_SCALE });
  // A group without size pins the figure's origin 32 above the bottom, whatever the figure
  // measures.
  const feet = group({ horizontalCenter: 0, bottom: 32, width: 0, height: 0 }, figure);
  const base = pedestal({ horizontalCenter: 0, bottom: 0, width: 220, height: 60 });
  return { root: group({ height: HEIGHT }, glow({ ...CENTER, width: HEIGHT, height: HEIGHT }), base, feet), figure };
}
