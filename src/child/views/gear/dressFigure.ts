/*
 * Turns a child's gear record into the avatar parts that a figure wears, after the figure has been
 * given the child itself.
 */
import type { CardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { ChildVO } from "../../model/ChildVO";
import { childSystem } from "../../model/childSystems";
import type { ChildGear } from "../../model/protocol";

/** Shows a child on a pedestal, in this gear. */
export function dressFigure(figure: CardFigure, child: UpgradeTemp, gear: ChildGear = {}): void {
  // The spread comes last, so an `s` or `g` inside the gear would replace these two defaults.
  const { avtar: b, wAvatar: w, wingAvatar: wing } = new ChildVO({ s: child.sonType, g: 0, ...gear });
  figure.show(childSystem, child);
  App.child.updateAvatar({ b, w, wing }, figure.figureView);
}
