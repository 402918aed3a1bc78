import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { checkIsOpenByType, GATE_EVENTS, isopen } from "@/core/switches/switchTests";
import { BarView } from "@/core/ui/views/BarView";
import { atOnce, drawQueue, inSlices } from "@/engine";
import type { BarEntry } from "../addBarButton";
import { BarButton, type BarButtonClass } from "../buttons/BarButton";

const RECHECK_EVENTS = [...GATE_EVENTS, GEvent.TOTAL_FIGHT_CHANGE, GEvent.OPEN_CHARGE_SATUS];

/** A bar that has one button for each of its entries, exactly while the entry's checks pass. */
export abstract class ButtonBar<P extends object> extends BarView<P> {
  /** For entries without a class of their own. */
  protected readonly plainButton: BarButtonClass = BarButton;
  /** Whether it leaves the screen to a special fight. */
  protected readonly hidesInBattle: boolean = true;
  private readonly allBtns = new Map<string, BarButton>();
  private readonly watched = new Set<BarEntry>();
  /** The entries that an event gives cause to check. */
  private readonly watchers = new Map<EventName, BarEntry[]>();
  /** A new update takes the place of one that is still going on. */
  private updates = 0;
  private isFilled = false;

  getBtnByType(type: string): BarButton | undefined {
    return this.allBtns.get(type);
  }

  /** Runs the checks of one type again, for a change that none of its `recheckOn` events announces. */
  updateBtnByType(type: string): void {
    const entry = this.entryOf(type);
    if (entry && this.check(entry)) this.resetSort();
  }

  clickBtnByType(type: string): void {
    this.entryOf(type)?.click();
  }

  protected override initEvent(): void {
    this.refreshOn(RECHECK_EVENTS, this.updateView);
    this.addGevent(QVEvent.RESIZE, this.resetSort);
    if (this.hidesInBattle) this.addGevent(GEvent.BATTLE_UI_CHANGE, (shown) => this.set({ visible: !shown }));
  }

  protected override initData(): void {
    this.updateView();
  }

  protected updateView(): void {
    this.updates++;
    // A hundred buttons may come at `SEND_OVER`, each with checks and a dot. They take their places one by one.
    if (this.isFilled) atOnce(this.updateButtons());
    else void inSlices(this.updateButtons());
  }

  private *updateButtons(): Generator<void> {
    const update = this.updates;
    for (const entry of this.entries()) {
      if (!this.watched.has(entry)) this.watch(entry);
      if (this.check(entry)) drawQueue.add(this.sortForPicture);
      yield;
      if (update !== this.updates) return;
    }
    this.resetSort();
    this.isFilled = App.common.sendOver;
  }

  private watch(entry: BarEntry): void {
    this.watched.add(entry);
    for (const event of entry.recheckOn ?? []) {
      const watchers = this.watchers.get(event);
      if (watchers) watchers.push(entry);
      else this.watchFor(event, [entry]);
    }
  }

  /** Half of the buttons may wait for the same event, and their checks must not add up to a long task. */
  private watchFor(event: EventName, watchers: BarEntry[]): void {
    this.watchers.set(event, watchers);
    this.refreshOn([event], () => void inSlices(this.recheck(watchers)));
  }

  private *recheck(entries: readonly BarEntry[]): Generator<void> {
    let hasChanged = false;
    for (const entry of entries) {
      if (this.disposed) return;
      if (this.check(entry)) hasChanged = true;
      yield;
    }
    if (hasChanged) this.resetSort();
  }

  /** Once for all buttons that have come since the last picture, as each of them moves the others. */
  private readonly sortForPicture = () => {
    if (!this.disposed) this.resetSort();
  };

  /** The buttons that exist, in the order of their entries. */
  protected get buttons(): BarButton[] {
    return this.entries().flatMap(({ type }) => this.allBtns.get(type) ?? []);
  }

  protected abstract entries(): readonly BarEntry[];

  /** Puts the buttons that exist in their places. */
  protected abstract resetSort(): void;

  protected isWanted({ switches = [], lockedBy, check }: BarEntry): boolean {
    if (lockedBy !== undefined && !checkIsOpenByType(lockedBy)) return false;
    return switches.every((id) => isopen(id, false)) && (!check || Boolean(check()));
  }

  protected createButton(entry: BarEntry): BarButton {
    return new (entry.cls ?? this.plainButton)(entry);
  }

  private entryOf(type: string): BarEntry | undefined {
    return this.entries().find((entry) => entry.type === type);
  }

  /** Answers whether a button came or went. No check runs before all features have their login data. */
  private check(entry: BarEntry): boolean {
    const existing = this.allBtns.get(entry.type);
    const wanted = App.common.sendOver && this.isWanted(entry);
    if (wanted === (existing !== undefined)) return false;
    if (existing) {
      this.allBtns.delete(entry.type);
      existing.dispose();
    } else {
      const button = this.createButton(entry);
      this.allBtns.set(entry.type, button);
      // Its dot counts also while it is folded away or waits in a group.
      button.ensureCreated();
    }
    return true;
  }
}
