import type { BusListener, EventName } from "@/core/events/DispatcherManager";
import { type DisplayListener, GEventHandler } from "@/core/events/GEventHandler";
import { type DisplayObject, ItemRenderer, type NoParts, type Skin } from "@/engine";
import { TapGuard } from "../kit/TapGuard";

/**
 * A list row with the life cycle of a view: `initView`, `initEvent` and `initData` run once, before the first
 * `dataChanged`. Disposing it releases all it listens to.
 */
export class BaseItemRenderer<T, P extends object = NoParts> extends ItemRenderer<T, P> {
  readonly #listeners = new GEventHandler();

  constructor(skin?: Skin<P>) {
    super(skin);
    if (skin) this.name = skin.name;
    this.own(() => {
      this.#listeners.dispose();
      if (this.created) this.removeEvent();
    });
  }

  get initFinish(): boolean {
    return this.created;
  }

  get destory(): boolean {
    return this.disposed;
  }

  protected onTap(target: DisplayObject, handler: DisplayListener<"tap">): void {
    this.#listeners.addEnginEvent(target, "tap", handler, this);
  }

  /**
   * Decides by a tap about the row's entry, which then leaves the list. A second tap in haste is not meant for the entry that
   * moves up.
   */
  protected onDecision(target: DisplayObject, decide: (entry: T) => void): void {
    const guard = new TapGuard();
    this.onTap(target, () => {
      if (this.data !== undefined && guard.accept()) decide.call(this, this.data);
    });
  }

  protected addGevent<Name extends EventName>(name: Name, handler: BusListener<Name>): void {
    this.#listeners.addGevent(name, handler, this);
  }

  /** Runs `refresh` at each of the bus events; without one, the row redraws. */
  protected refreshOn(events: readonly EventName[], refresh: () => void = this.redraw): void {
    for (const event of events) this.addGevent(event, refresh);
  }

  protected override childrenCreated(): void {
    this.initView();
    this.initEvent();
    this.initData();
  }

  /** Hook: builds what the skin does not. */
  protected initView(): void {}

  /** Hook: adds listeners. */
  protected initEvent(): void {}

  /** Hook: fills what does not depend on the row's data. */
  protected initData(): void {}

  /** Hook: undoes what the row did outside itself. */
  protected removeEvent(): void {}
}
