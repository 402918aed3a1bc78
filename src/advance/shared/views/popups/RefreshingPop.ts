import type { EventName } from "@/core/events/DispatcherManager";
import type { FrameParts } from "@/core/ui/views/BaseFrame";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";

/** A pop-up that draws itself from its open parameters, and again whenever what it shows may have changed. */
export abstract class RefreshingPop<P extends FrameParts, Params extends unknown[]> extends BasePopFrame<P> {
  private params: Params | undefined;

  override preData(...params: Params): void {
    this.params = params;
  }

  protected override initData(): void {
    if (this.params) this.refreshOn(this.eventsOf(...this.params), this.refresh);
    this.refresh();
  }

  /** Runs a handler with the open parameters. */
  protected withParams(handler: (...params: Params) => void): void {
    if (this.params) handler.apply(this, this.params);
  }

  protected abstract eventsOf(...params: Params): readonly EventName[];

  protected abstract updateView(...params: Params): void;

  private refresh(): void {
    this.withParams(this.updateView);
  }
}
