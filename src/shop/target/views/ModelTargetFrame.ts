/*
 * A window whose only tab is made from the line it opens with, which serves as the tab's key and
 * gives its red dot.
 */
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { TARGET_BANNERS, targetsDot } from "../targetPacks";
import { ModelTargetView } from "./ModelTargetView";

const targetTab = (line: number): Tab => ({
  key: line,
  label: "mt_tab",
  title: "mt_title",
  name: "btn_1",
  page: () => new ModelTargetView(),
  redDot: targetsDot(line),
});

/** The target packs of the line that it opens with. */
export class ModelTargetFrame extends TabFrame {
  constructor(id: string) {
    const lines: number[] = [];
    // `this` can't be used before `super` returns, so the callback and the field share one array,
    // which must be changed in place.
    super(id, () => lines.map(targetTab));
    this.lines = lines;
  }

  private readonly lines: number[];

  override preData(line: number): void {
    // Fills the empty array or replaces its one entry: [] becomes [8], and a later 3 makes it [3].
    // It comes first so that the tab exists when the base selects it.
    this.lines.splice(0, 1, line);
    super.preData(line, line, TARGET_BANNERS[line]);
  }
}
