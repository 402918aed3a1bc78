/*
 * Keeps a row of souls and the display of the selected one in step. Opening the page, choosing a
 * soul or being sent to one all end in the same redraw, which rebuilds the row's entries and then
 * hands the selected index to the subclass.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list } from "@/engine";
import { soulIndexes } from "../rules/RingRules";
import { configuredAt } from "../rules/SoulOwner";
import { soulModel } from "../soulArt";
import type { SoulFigure } from "./SoulFigure";
import { type SoulEntry, SoulItem, soulName } from "./SoulItem";
import type { soulStage } from "./soulPage.skin";

export const soulRow = () => list({ renderer: SoulItem, horizontal: true, requireSelection: true, gap: 5 });

type SoulListParts = ReturnType<typeof soulStage<SoulFigure>> & { soulList: ReturnType<typeof soulRow> };

/** A page with the five souls at its foot, and the selected one above. */
export abstract class SoulListPage<P extends SoulListParts> extends BaseUI<P> {
  protected get currIndex(): number {
    // A list with no selection reports a negative index, which counts as the first soul.
    return Math.max(0, this.parts.soulList.selectedIndex);
  }

  /** Turns to a soul. */
  preData(index?: unknown): void {
    // Opened without an index, the page keeps its present selection.
    if (typeof index !== "number") return;
    // The parts must exist before the selection can be set on them.
    this.ensureCreated();
    this.parts.soulList.selectedIndex = index;
    this.updateView();
  }

  protected abstract entryOf(index: number): SoulEntry;

  /** Draws what belongs to the selected soul, besides its figure and name. */
  protected abstract showSoul(index: number): void;

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.soulList, "change", this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  protected updateView(): void {
    const { soulList, figure, nameLab } = this.parts;
    soulList.items = soulIndexes().map((index) => this.entryOf(index));
    // An index without a configured entry reads as 0 and gives the model `soul_0`.
    figure.model = soulModel(configuredAt("SOULLINK_AVATAR", this.currIndex));
    nameLab.set(soulName(this.currIndex));
    this.showSoul(this.currIndex);
  }
}
