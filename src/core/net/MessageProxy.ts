import { App } from "../App";
import { DispatcherManager, type SignalName } from "../events/DispatcherManager";
import { ObjectUtil } from "../utils/ObjectUtil";
import type { PushId } from "./messages";

/**
 * Base of a feature's message proxy: the instance turns pushes into model changes and events, and static functions
 * send the requests. List the class under `proxies` of the feature, and start-up opens it.
 *
 * ```ts
 * protected override addEvent(): void {
 *   this.listen(PinionPush.stars, this.onStars);
 *   this.mirror(PinionPush.info, App.pinion.info, GEvent.PINION_INFO);
 * }
 * ```
 */
export abstract class MessageProxy {
  private readonly subscriptions: (() => void)[] = [];
  private isOpen = false;

  open(): void {
    if (this.isOpen) return;
    this.addEvent();
    this.isOpen = true;
  }

  close(): void {
    if (!this.isOpen) return;
    for (const unsubscribe of this.subscriptions.splice(0)) unsubscribe();
    this.removeEvent();
    this.isOpen = false;
  }

  /** Subscribes to the feature's pushes. */
  protected addEvent(): void {}

  /** Undoes what `addEvent` did by other means than `listen` and `mirror`. */
  protected removeEvent(): void {}

  /** Calls the handler on this proxy for each such push, until the proxy closes. */
  protected listen<Payload>(id: PushId<Payload>, handler: (payload: NoInfer<Payload>) => void): void {
    App.socket.addEventListener(id, handler, this);
    this.subscriptions.push(() => App.socket.removeEventListener(id, handler, this));
  }

  /** The commonest handler: copies each payload into the model, then announces the events. Ignores a bare push. */
  protected mirror<Payload extends object>(
    id: PushId<Payload>,
    model: NoInfer<Partial<Payload>>,
    ...events: SignalName[]
  ): void {
    this.listen(id, (payload) => {
      if (!payload) return;
      ObjectUtil.oto(payload, model);
      for (const event of events) DispatcherManager.dispatch(event);
    });
  }

  protected readonly oto = ObjectUtil.oto;
}
