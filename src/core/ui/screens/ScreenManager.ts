import { afterThisTask, resources } from "@/engine";
import { SCREENS_GROUP } from "@/engine/resources/formats";
import { App } from "../../App";
import { vyr } from "../../log/vyr";
import { noteOpening } from "../../net/openingRequests";
import { Language } from "../../text/Language";
import { Alert } from "../Alert";
import { LayerMode } from "../layers/Layer";
import { msgTip } from "../msgTip";
import type { LazyClass } from "./LazyClass";
import { RecentArt } from "./RecentArt";
import type { Frame, FrameClass, FrameOf, ScreenId } from "./screenTypes";
import { type Place, type Trail, trailTo } from "./trail";
import { UIResManager } from "./UIResManager";
import { UISet } from "./UISet";

/** One request to open a screen. It carries its own parameters, so they go with it when it is overtaken or fails. */
interface Opening extends Place {
  readonly coexists: boolean;
  /** Given to a screen that the player comes back to. */
  readonly trail: Trail | undefined;
}

const nextTask = () => new Promise<void>(afterThisTask);
const groupsOf = (viewId: string) => [viewId, SCREENS_GROUP];

/** The part of the UI manager that loads, stacks and closes frames. */
export class ScreenManager extends UISet {
  readonly recentArt = new RecentArt();
  private readonly _uiDict = new Map<string, Frame>();
  /** The way back from the open screen. It outlives that screen, for those who come back to it from a map. */
  protected trail: Trail = [];
  private trailOfReturn: Trail | undefined;
  /** What the trail leads to: the last frame that took the others' place. */
  private shown: Place = { id: "", frameId: "", params: [] };
  private opening: Opening | undefined;
  private isLeading = false;
  private loadsInFlight = 0;
  /** The opening frame and the pop-ups on their way, for which the indicator shows. */
  private readonly awaited = new Set<object>();

  get existUI(): boolean {
    return this._uiDict.size > 0;
  }

  /** Whether the code or art of any view is still on its way. */
  get isLoading(): boolean {
    return this.loadsInFlight > 0;
  }

  hasUI(id: ScreenId): boolean {
    return this._uiDict.has(id);
  }

  getUIById<Id extends ScreenId>(id: Id): FrameOf<Id> | undefined {
    // `frames` of a feature only accepts the class that is declared for the id.
    return this._uiDict.get(id) as FrameOf<Id> | undefined;
  }

  /** The topmost open frame. */
  getExistUIFrame(): Frame | undefined {
    return [...this._uiDict.values()].at(-1);
  }

  /** Opens a frame or a tab view, and closes one that is open already. Answers whether an opening has begun. */
  $open(id: string, params: readonly unknown[]): boolean {
    const frameId = this.frameIdOf(id);
    const source = this._uiClz.get(frameId);
    if (!source) {
      vyr.warn(`UIManager's _uiClz has no id :${id}`);
      msgTip(Language.getString("ui_not_open"));
      return false;
    }
    if (!this.mayOpen(id, frameId)) return false;
    if (this.trailOfReturn && !this.mayReturnTo(frameId)) return false;
    this.abandonOpening();
    const openFrame = this._uiDict.get(frameId);
    if (openFrame) {
      if (this.isLeading) this.openAfresh(() => this.$open(id, params));
      else this.reopen(openFrame, id, params);
      return this.isLeading;
    }
    if (this._fristCall && this._fristOpenDict.delete(frameId)) this._fristCall(frameId);
    const coexists = this._coexistFrameDict.has(frameId);
    const opening = { id, frameId, params, coexists, trail: this.trailOfReturn };
    if (source.current && this.holdArt(frameId)) this.openUI(opening, source.current);
    else void this.loadAndOpen(opening, source);
    return true;
  }

  /** Opens screens that the player comes back to: they lead on to where the trail led, not to what they replace. */
  returnVia(trail: Trail, open: () => void): void {
    this.trailOfReturn = trail;
    try {
      open();
    } finally {
      this.trailOfReturn = undefined;
    }
  }

  /** For a way that leads to a screen from anywhere: if the player is there already, it opens afresh and does not close. */
  leadTo(open: () => void): void {
    this.isLeading = true;
    try {
      open();
    } finally {
      this.isLeading = false;
    }
  }

  /** Closes all screens for one of them to open afresh. Its way back stays. */
  openAfresh(open: () => void): void {
    this.closeAll();
    this.returnVia(this.trail, open);
  }

  /** From now on, closing the open screen leads to the map. */
  forgetTrail(): void {
    this.trail = [];
  }

  /** @param reopen Whether to go back to the screen that this one was opened from, if any. */
  close(screen: string | { readonly id: string }, reopen = true): void {
    const frameId = this.frameIdOf(typeof screen === "string" ? screen : screen.id);
    const frame = this._uiDict.get(frameId);
    if (!frame) {
      if (this.opening?.frameId === frameId) this.abandonOpening();
      return;
    }
    this._uiDict.delete(frameId);
    this.destroyUI(frame);
    if (reopen && !this.existUI && frameId === this.shown.frameId) this.goBack();
    this._existFrameCall?.(this.existUI);
    if (!(this.config.recycleDelay && this.config.cacheRes)) this.destroyAllUI();
  }

  closeAll(): void {
    for (const frameId of [...this._uiDict.keys()].reverse()) this.close(frameId, false);
  }

  /** Releases what is listed for the screens that are no longer open. */
  destroyAllUI(): void {
    UIResManager.instance.destroyAllUI(...this.framesInUse());
  }

  /** Lets go of the group of a view that has ended. */
  releaseArt(id: string): void {
    if (this.config.cacheRes) return;
    if (this.config.recycleDelay) this.recentArt.keep(id);
    else resources.releaseGroup(id);
  }

  protected findFrame(id: string): Frame | undefined {
    return this._uiDict.get(this.frameIdOf(id));
  }

  /** Whether the player has a screen before them, or one that they asked for on its way. */
  get isInUse(): boolean {
    return this.existUI || this.opening !== undefined;
  }

  protected isOpening(id: string): boolean {
    return this.opening?.frameId === this.frameIdOf(id);
  }

  /** Fetches a view's code and resource group side by side. After a failure the player is told and can try again. */
  async loadView<Class>(id: string, source: LazyClass<Class>): Promise<Class | undefined> {
    this.loadsInFlight++;
    try {
      if (!source.current) await this.prerequisite?.(id);
      // A pop-up that comes by itself may be asked for at the end of a long task, which must not grow.
      await nextTask();
      const code = nextTask().then(() => source.load());
      const [viewClass] = await Promise.all([code, this.holdArt(id) || this.loadArt(id)]);
      return viewClass;
    } catch (error) {
      vyr.warn(`Could not load "${id}"`, error);
      // Older browsers remember a failed import, and a new release takes the old files away.
      const mayNeverCome = !source.current && source.failures > 1;
      if (mayNeverCome) Alert.show(Language.getString("ui_load_reload"), { confirm: () => location.reload() });
      else msgTip(Language.getString("ui_load_failed"));
      return undefined;
    } finally {
      this.loadsInFlight--;
    }
  }

  /** Answers whether a view's art is there, and if so keeps it from going with another screen that shares it. */
  protected holdArt(id: string): boolean {
    this.recentArt.takeBack(id);
    return this.config.autoLoad || groupsOf(id).every((group) => resources.holdGroup(group));
  }

  private loadArt(id: string): Promise<unknown> {
    return Promise.all(groupsOf(id).map((group) => resources.holdGroup(group) || resources.loadGroup(group)));
  }

  /** Shows the indicator, which takes every tap, until all waits have ended. */
  protected beginWait(request: object): void {
    this.awaited.add(request);
    this._loading?.show();
  }

  protected endWait(request: object): void {
    this.awaited.delete(request);
    if (this.awaited.size === 0) this._loading?.hide();
  }

  protected destroyUI(frame: Frame): void {
    frame.dispose();
    const { autoLoad, recycleDelay, cacheRes } = this.config;
    if (!autoLoad) this.releaseArt(frame.id);
    else if (!recycleDelay && !cacheRes) UIResManager.instance.destroyUI(frame.id, ...this.framesInUse());
  }

  private mayOpen(id: string, frameId: string): boolean {
    if (id === frameId) return this.openCheck?.(id) ?? true;
    const check = this._uiDict.has(frameId) ? this.tabCheck : this.openViewCheck;
    return check?.(id) ?? true;
  }

  private reopen(frame: Frame, id: string, params: readonly unknown[]): void {
    if (!this.config.reopenFrame) {
      this.close(frame, false);
      return;
    }
    const view = this._viewDict.find(id);
    if (view) frame.$updateTab?.(view, ...params);
    frame.preData(...params);
  }

  private async loadAndOpen(opening: Opening, source: LazyClass<FrameClass>): Promise<void> {
    this.opening = opening;
    this.beginWait(opening);
    const { frameId } = opening;
    const frameClass = await this.loadView(frameId, source);
    if (this.opening === opening) {
      if (frameClass) {
        this.endOpening(opening);
        this.openUI(opening, frameClass);
        return;
      }
      this.abandonOpening();
    }
    if (!this.isOpening(frameId) && !this.framesInUse().includes(frameId)) resources.releaseGroup(frameId);
  }

  private endOpening(opening: Opening): void {
    this.opening = undefined;
    this.endWait(opening);
  }

  private abandonOpening(): void {
    if (this.opening) this.endOpening(this.opening);
  }

  private goBack(): void {
    const previous = this.trail.at(-1);
    if (previous) this.returnVia(this.trail, () => this.$open(previous.id, previous.params));
  }

  private openUI(opening: Opening, frameClass: FrameClass): void {
    const { id, frameId, params, coexists } = opening;
    if (!coexists) {
      this.trail = trailTo(frameId, opening.trail ?? this.trailFromHere());
      this.shown = opening;
      this.closeAll();
    }
    const frame = new frameClass(frameId);
    this._uiDict.set(frameId, frame);
    // A frame may end itself without asking the manager.
    frame.on("DISPOSE", () => {
      if (this._uiDict.get(frameId) === frame) this.close(frameId);
    });
    const view = this._viewDict.find(id);
    const tabs = this._viewDict.values().filter(({ fid }) => fid === frameId);
    if (view) frame.$initViewByData?.(view, tabs);
    if (params.length > 0) noteOpening(frame, () => frame.preData(...params));
    if (view) frame.$updateTab?.(view, ...params);
    if (!frame.disposed) this.place(frame);
    this._existFrameCall?.(this.existUI);
  }

  protected trailFromHere(): Trail {
    const { id, frameId, params } = this.shown;
    const frame = this._uiDict.get(frameId);
    return frame ? [...this.trail, { id, frameId, params: frame.openParams ?? params }] : [];
  }

  private place(frame: Frame): void {
    if (frame.showFrame()) App.layer.uiLayer.addToLayer(frame, LayerMode.Cover);
  }

  private framesInUse(): string[] {
    return [...this._uiDict.keys()];
  }
}
