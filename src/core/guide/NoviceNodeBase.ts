import { type Container, type DisplayObject, Emitter } from "@/engine";
import { App } from "../App";
import { GEvent } from "../events/GEvent";
import { Language } from "../text/Language";
import type { GuideEntry } from "./GuideEntry";
import type { GuideReport } from "./GuideReport";
import { guideArrowSlot, sceneSwitchSlot, stopAutoTaskSlot } from "./guideSlots";
import { NoviceArrowData, TipSide } from "./NoviceArrowData";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Announced by a guide node on itself, not on the bus. */
    NOVICE_NODE_COMPLETE: [];
  }
}

/**
 * One guide: it points the arrow at one control after another. `next` makes the first move, and `execute` hears what
 * the screens report. Reports are lost while the node waits to begin, so choose the arrow afresh at each one.
 */
export class NoviceNodeBase extends Emitter<{ NOVICE_NODE_COMPLETE: [] }> {
  gid = 0;
  gparam: GuideEntry["gpm"];
  temp: GuideEntry = {};
  private started = false;
  private ended = false;

  get isStart(): boolean {
    return this.started;
  }

  get destory(): boolean {
    return this.ended;
  }

  /** Begins as soon as the guide can be shown, however long that takes, unless the player needs it no more by then. */
  start(): void {
    App.enterFrame.registeEnterFrame2(this.__checkCanDisplay, this);
    this.__checkCanDisplay();
  }

  /** Hook: hears a screen's report, and answers whether that screen concerns this guide. */
  execute(..._report: GuideReport): boolean | null {
    return null;
  }

  dispose(): void {
    if (this.ended) return;
    this.ended = true;
    this.gid = 0;
    this.gparam = undefined;
    App.enterFrame.unRegisteEnterFrame2(this.__checkCanDisplay, this);
    this.hideArrow();
    this.emit(GEvent.NOVICE_NODE_COMPLETE);
  }

  /** Hook: the first move. */
  protected next(): void {}

  /** Hook: whether there is still something to teach. */
  protected isNeeded(): boolean {
    return true;
  }

  protected canDisplay(): boolean {
    const sceneIsCalm = sceneSwitchSlot.get()?.() ?? true;
    return sceneIsCalm && this.layerShow() && !App.guide.isShowPop;
  }

  /** The bars are faded out while a map's name is shown. */
  protected layerShow(): boolean {
    return App.layer.barLayer.alpha === 1;
  }

  protected startNovice(): void {
    App.enterFrame.unRegisteEnterFrame2(this.__checkCanDisplay, this);
    if (this.ended) return;
    stopAutoTaskSlot.get()?.();
    this.started = true;
    this.next();
  }

  /** Points at a control, if there is one, and gives the request so that an offset or a callback can be added. */
  protected arrowTarget(
    target: DisplayObject | undefined,
    textKey = "",
    dir = 0,
    layer: Container = App.layer.uiLayer,
    autoClick = true,
  ): NoviceArrowData | undefined {
    if (!target) return undefined;
    const request = new NoviceArrowData(target);
    request.txt = textKey && Language.getString(textKey);
    request.dir = dir || TipSide.Below;
    request.parent = layer;
    request.autoClick = autoClick;
    guideArrowSlot.get()?.show(request);
    return request;
  }

  protected hideArrow(): void {
    guideArrowSlot.get()?.dispose();
  }

  /** Ends this guide, then starts another. */
  protected handOver(gid: number): void {
    this.dispose();
    App.guide.do({ gid });
  }

  private __checkCanDisplay(): void {
    if (!this.isNeeded()) this.dispose();
    else if (this.canDisplay()) this.startNovice();
  }
}
