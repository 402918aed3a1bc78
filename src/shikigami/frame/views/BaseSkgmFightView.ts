/*
 * Shows the open element slots in a horizontal list and keeps track of the selected one. `entryOf`
 * pairs a slot with a card row, and `checkChange` decides from that pair whether the page can show
 * the slot. A choice made in the list passes through `changing`, where a refused slot is stopped
 * and explained, while code that assigns `selectedIndex` is led on to an accepted slot. In both
 * cases the page hears `change` and can then read `selectedTemp`. When cards or gates change, the
 * entries are built anew and the selection is found again by slot number.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type ChangingEvent, type List, list, type PartsOf, row, skin } from "@/engine";
import { cardRow } from "../../model/rules";
import { openSlots } from "../openSlots";
import type { BaseSkgmFightItem, SkgmFightEntry } from "./BaseSkgmFightItem";

const fightViewSkin = (renderItem: new () => BaseSkgmFightItem) =>
  skin("BaseSkgmFightView", () => {
    const listGroup: List<SkgmFightEntry, BaseSkgmFightItem> = list({
      renderer: renderItem,
      horizontal: true,
      gap: 8,
      useVirtualLayout: false,
    });
    return { root: row({ justify: "center" }, listGroup), parts: { listGroup } };
  });

/** The bar of element slots at the top of a page. It emits `change` when another one is selected. */
export class BaseSkgmFightView extends BaseUI<PartsOf<ReturnType<typeof fightViewSkin>>> {
  constructor(id: string, renderItem: new () => BaseSkgmFightItem) {
    super(id, fightViewSkin(renderItem));
    // Filled during construction, so that a page can already look up a slot with `indexOf` when it
    // is first shown.
    this.listData = openSlots().map(entryOf);
  }

  get listData(): readonly SkgmFightEntry[] {
    return this.parts.listGroup.items;
  }

  private set listData(entries: SkgmFightEntry[]) {
    this.parts.listGroup.items = entries;
  }

  get selectedIndex(): number {
    return this.parts.listGroup.selectedIndex;
  }

  /** A slot that the page refuses gives way to the first that it takes, if there is one. */
  set selectedIndex(index: number) {
    const entry = this.listData[index];
    const accepted = this.listData.findIndex((each) => this.accepts(each));
    // If slots 1 and 2 are accepted but 0 is not, asking for 0 gives 1, and asking for 2 gives 2.
    // If the page accepts none, the index is kept as asked.
    const chosen = accepted < 0 || (entry && this.accepts(entry)) ? index : accepted;
    if (chosen === this.selectedIndex) return;
    this.parts.listGroup.selectedIndex = chosen;
    // Assigning the list's index is silent, as `mark` relies on, so the event is sent from here.
    // An unchanged index has returned above without one.
    this.emit("change");
  }

  get selectedTemp(): UpgradeTemp | undefined {
    return this.listData[this.selectedIndex]?.temp;
  }

  indexOf(slot: number): number {
    return this.listData.findIndex(({ temp }) => temp.sonType === slot);
  }

  /** Highlights a slot that was chosen elsewhere, without `change`; 0 for none. */
  mark(slot: number): void {
    // A slot that is not in the bar gives -1, which clears the highlight.
    this.parts.listGroup.selectedIndex = this.indexOf(slot);
  }

  /** Hook: whether the page can show the slot. */
  protected checkChange(temp: UpgradeTemp, starTemp: UpgradeTemp | undefined): boolean {
    // A card row is enough even for a slot that is not active yet. Subclasses can be stricter and
    // look at the grade alone.
    return starTemp !== undefined || App.shikigami.getGradeByType(temp.sonType) > 0;
  }

  /** Hook: says why a slot cannot be selected. */
  protected refuse(_slot: number): void {
    showTip("shikigami06");
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.listGroup, "changing", this.__itemChangingHandler);
    this.addEnginEvent(this.parts.listGroup, "change", () => this.emit("change"));
    this.refreshOn([GEvent.SHIKIGAMI_USE_UPDATE, GEvent.SHIKIGAMI_STAR_UPDATE, ...GATE_EVENTS], this.updateView);
  }

  private accepts({ temp, starTemp }: SkgmFightEntry): boolean {
    return this.checkChange(temp, starTemp);
  }

  private __itemChangingHandler(event: ChangingEvent): void {
    const entry = this.listData[event.index];
    if (!entry || this.accepts(entry)) return;
    // `changing` comes before the selection moves, so preventing it leaves the old slot selected.
    event.preventDefault();
    this.refuse(entry.temp.sonType);
  }

  private updateView(): void {
    // Read the slot before the entries are replaced: a newly opened slot can shift the positions,
    // and the old index would then point to another slot.
    const slot = this.selectedTemp?.sonType ?? 0;
    this.listData = openSlots().map(entryOf);
    this.mark(slot);
  }
}

function entryOf(temp: UpgradeTemp): SkgmFightEntry {
  const { shikigami } = App;
  // The card in use goes first. Without a row for it, the entry falls back on what the slot's
  // `getStarTemp` gives, which may be undefined.
  return { temp, starTemp: cardRow(shikigami.getUseSubType(temp.sonType)) ?? shikigami.getStarTemp(temp.sonType) };
}
