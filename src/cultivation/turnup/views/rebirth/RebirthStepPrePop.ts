/*
 * Shows the stages of rebirth in two columns, ordinary and peak, and marks how far the player has
 * come. initData reduces the grade rows to one entry for each stage, compares it with the reached
 * stage and cuts the list in two.
 */
import { App } from "@/core/App";
import { ORDINARY_STAGES, rebirthRow, shownRebirth } from "@/core/player/rebirth";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, list, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { heading, insetPanel, ONE_LINE, spacing } from "@/widgets/theme";
import { rebirthRows, stageNameOf, stageOf } from "../../rules/rebirth";
import { RebirthStepPreItem, type StageEntry } from "./RebirthStepPreItem";

const stepPrePopSkin = skin("RebirthStepPrePop", () => {
  const stages = () => list({ renderer: RebirthStepPreItem, gap: spacing.xs });
  const [ordinaryList, peakList] = [stages(), stages()];
  const half = (key: string, entries: typeof ordinaryList) =>
    column({ flex: 1, gap: spacing.sm }, heading(key, ONE_LINE), entries);
  const frameGroup = popGroup(
    "turnup095",
    insetPanel(
      row({ gap: spacing.md, align: "start" }, half("turnup_ordinary", ordinaryList), half("turnup_peaks", peakList)),
    ),
  );
  return { root: frameGroup, parts: { frameGroup, ordinaryList, peakList } };
});

/** All stages of rebirth, and how far the player has come. */
export class RebirthStepPrePop extends BasePopFrame<PartsOf<typeof stepPrePopSkin>> {
  constructor() {
    super("RebirthStepPrePop", stepPrePopSkin);
  }

  protected override initData(): void {
    const reached = stageOf(rebirthRow(shownRebirth(App.player.revolveLifeInfo.grade)));
    // A Map keeps the order of insertion, so the entries follow the order of rebirthRows.
    const names = new Map<number, string>();
    for (const row of rebirthRows()) {
      const stage = stageOf(row);
      // Several grades can share a stage, and the first row names it. Rows with stages 0, 1, 1, 2
      // give two entries, for 1 and 2; stage 0 is not listed.
      if (stage && !names.has(stage)) names.set(stage, stageNameOf(row));
    }
    // With stage 2 reached, 1 is active, 2 is active and current, and 3 is neither.
    const entries = [...names].map(
      ([stage, name]): StageEntry => ({ name, active: reached >= stage, current: reached === stage }),
    );
    // The cut goes by position and not by stage number, so it relies on the rows coming in stage
    // order.
    this.parts.ordinaryList.items = entries.slice(0, ORDINARY_STAGES);
    this.parts.peakList.items = entries.slice(ORDINARY_STAGES);
  }
}
