import { GEvent } from "@/core/events/GEvent";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { checkModelTargetRed, TARGET_BANNERS } from "../targetPacks";
import { ModelTargetView } from "./ModelTargetView";

const targetTab = (line: number): Tab => ({
  key: line,
  label: "mt_tab",
  title: "mt_title",
  name: "btn_1",
  page: () => new ModelTargetView(),
  redDot: { check: () => checkModelTargetRed(line), events: [GEvent.GOODPACKAGE_UPDATE, GEvent.POINT_CHANGE] },
});

/** The target packs of the line that it opens with. */
export class ModelTargetFrame extends TabFrame {
  constructor(id: string) {
    const lines: number[] = [];
    super(id, () => lines.map(targetTab));
    this.lines = lines;
  }

  private readonly lines: number[];

  override preData(line: number): void {
    this.lines.splice(0, 1, line);
    super.preData(line, line, TARGET_BANNERS[line]);
  }
}
