import { Component, type DisplayEvents, type DisplayObject, type NoParts, type Skin } from "@/engine";
import type { BusListener, EventName } from "../../events/DispatcherManager";
import { type DisplayListener, GEventHandler } from "../../events/GEventHandler";
import { QVEvent } from "../../events/QVEvent";
import { leaveUnnoted, noteOpening } from "../../net/openingRequests";
import type { Callback } from "../../utils/CallbackList";

/**
 * The base of every view. Its `parts` exist from construction on; `initView`, `initEvent` and `initData` run once, in
 * that order, when it first joins the stage. Disposing it releases its children and all it listens to, so few views
 * need `removeEvent`. Listeners added here are called on the view unless another receiver is given.
 */
export class BaseUI<P extends object = NoParts> extends Component<P> {
  private _initFinish = false;
  private _eventHandler: GEventHandler | undefined;

  constructor(
    readonly id: string,
    skin?: Skin<P>,
  ) {
    super(skin);
    this.name = id;
    this.own(() => {
      this._eventHandler?.dispose();
      if (this._initFinish) this.removeEvent();
    });
  }

  /** Whether the view has been built. Parameters that arrive earlier are left to `initData`. */
  get initFinish(): boolean {
    return this._initFinish;
  }

  get destory(): boolean {
    return this.disposed;
  }

  get eventHandler(): GEventHandler {
    this._eventHandler ??= new GEventHandler();
    return this._eventHandler;
  }

  addEnginEvent<Type extends keyof DisplayEvents>(
    target: DisplayObject,
    type: Type,
    handler: DisplayListener<Type>,
    receiver: unknown = this,
    capture = false,
    priority = 0,
  ): void {
    if (!this.disposed) this.eventHandler.addEnginEvent(target, type, handler, receiver, capture, priority);
  }

  addEnginEventOnce<Type extends keyof DisplayEvents>(
    target: DisplayObject,
    type: Type,
    handler: DisplayListener<Type>,
    receiver: unknown = this,
  ): void {
    if (!this.disposed) this.eventHandler.addEnginEventOnce(target, type, handler, receiver);
  }

  removeEnginEvent(
    target: DisplayObject,
    type: keyof DisplayEvents,
    handler: Callback,
    receiver: unknown = this,
  ): void {
    this._eventHandler?.removeEnginEvent(target, type, handler, receiver);
  }

  addGevent<Name extends EventName>(name: Name, handler: BusListener<Name>, receiver: unknown = this): void {
    if (!this.disposed) this.eventHandler.addGevent(name, handler, receiver);
  }

  removeGevent(name: EventName, handler: Callback, receiver: unknown = this): void {
    this._eventHandler?.removeGevent(name, handler, receiver);
  }

  removeAllEnginEvents(): void {
    this._eventHandler?.removeAllEnginEvents();
  }

  removeAllGevents(): void {
    this._eventHandler?.removeAllGevents();
  }

  protected onTap(target: DisplayObject, handler: DisplayListener<"tap">): void {
    this.addEnginEvent(target, "tap", handler);
  }

  /** Runs `refresh` at each of the bus events. */
  protected refreshOn(events: readonly EventName[], refresh: () => void): void {
    for (const event of events) this.addGevent(event, refresh);
  }

  /** For what the server remembers only as long as the link lasts: asks now, and again after each reconnection. */
  protected askPerLink(ask: () => void): void {
    leaveUnnoted(ask);
    this.addGevent(QVEvent.GAME_RECONNECTION, ask);
  }

  protected override childrenCreated(): void {
    this.init();
  }

  /** A hook may close the view, which ends the start-up there. */
  protected init(): void {
    this._initFinish = true;
    noteOpening(this, () => {
      this.initView();
      if (!this.disposed) this.initEvent();
      if (!this.disposed) this.initData();
    });
  }

  /** Hook: builds what the skin does not. */
  protected initView(): void {}

  /** Hook: adds listeners. */
  protected initEvent(): void {}

  /** Hook: fills the view. */
  protected initData(): void {}

  /** Hook: undoes what the view did outside itself. Runs once, on disposal, if the view was ever built. */
  protected removeEvent(): void {}
}
