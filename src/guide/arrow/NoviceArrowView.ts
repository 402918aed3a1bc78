import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEventHandler } from "@/core/events/GEventHandler";
import { GApp } from "@/core/GApp";
import type { NoviceArrowData } from "@/core/guide/NoviceArrowData";
import { StageManager } from "@/core/StageManager";
import { SoundIds } from "@/core/sound/SoundIds";
import type { XY } from "@/core/utils/GMath";
import { type Cancel, Container, type DisplayObject, type PointerTouch, Rectangle, ticker } from "@/engine";
import { MovieEffect } from "@/widgets/effects/MovieEffect";
import { ArrowTip } from "./ArrowTip";
import { ArrowEffect } from "./arrowArt";
import { GuideSprite } from "./GuideSprite";
import { Spotlight } from "./Spotlight";
import { layoutOfSide } from "./tipSides";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** Up to this chapter every arrow taps for the player, whatever its request says. */
    AUTO_CLICK_CH: number;
  }
}

declare module "@/engine/events/DisplayEvents" {
  interface DisplayEvents {
    /** The guide arrow has closed. */
    close: [tapped: boolean];
  }
}

/** Whoever has just touched the screen is about to touch it again, and means something else than the arrow does. */
const CALM_MS = 1000;
/** A tap this early was aimed at whatever was there before the arrow. */
const DEAF_MS = 500;
/** So long after an arrow has tapped for the player, a tap beside the next one may still have been meant for the first. */
const HELP_NOTICED_MS = 1500;
/** Who taps beside the arrow again after so long has seen it, and still means something else. */
const BECKON_MS = 1000;
/** Half the sprite's width. */
const SPRITE_MARGIN = 40;
const BEFORE_TARGET = 99;
const BEFORE_EVERYTHING = 9999;

/**
 * The one guide arrow (`App.novice`). It points at a control, darkens all else and holds back its touches, until the
 * player taps or its time is up.
 */
export class NoviceArrowView extends Container {
  private request: NoviceArrowData | undefined;
  private readonly listeners = new GEventHandler();
  private tip: ArrowTip | undefined;
  private sprite: GuideSprite | undefined;
  /** Where the sprite hovers, from the arrow. */
  private perch: XY = { x: 0, y: 0 };
  private spotlight: Spotlight | undefined;
  private shownAt = 0;
  private helpedAt = Number.NEGATIVE_INFINITY;
  private beckonedAt: number | undefined;
  private cancelTimeOut: Cancel | undefined;
  private isTappingForPlayer = false;

  constructor() {
    super();
    this.set({ includeInLayout: false, touchEnabled: false, touchChildren: false });
  }

  /** The control that is pointed at. */
  get target(): DisplayObject | undefined {
    return this.request?.target;
  }

  /** Replaces the arrow on show. The caller may still change the request afterwards. */
  show(request: NoviceArrowData): void {
    this.dispose();
    this.request = request;
    const { target } = request;
    const onTap = () => this.close(request, !this.isTappingForPlayer);
    this.listeners.addEnginEvent(target, "tap", onTap, this, false, BEFORE_TARGET);
    this.appearInCalm(request);
  }

  /** Takes the arrow away without calling back. The view itself serves the whole game. */
  override dispose(): void {
    App.enterFrame.unRegisteEnterFrame(this.update, this);
    this.listeners.removeAllEnginEvents();
    this.cancelTimeOut?.();
    this.sprite?.dispose();
    this.spotlight?.dispose();
    this.request = this.tip = this.sprite = this.spotlight = this.cancelTimeOut = this.beckonedAt = undefined;
    this.disposeChildren();
    this.removeFromParent();
  }

  private appearInCalm(request: NoviceArrowData): void {
    const { target } = request;
    const appear = () => this.appearInCalm(request);
    // A screen that was asked for comes first, and the player has to see it.
    const unrest = App.ui.isLoading ? CALM_MS : CALM_MS - StageManager.stage.touches.restTime;
    if (!target.stage) this.listeners.addEnginEventOnce(target, "addedToStage", appear, this);
    else if (unrest > 0) this.cancelTimeOut = ticker.after(unrest, appear);
    else this.appear(request);
  }

  private appear(request: NoviceArrowData): void {
    const layer = request.parent ?? App.layer.uiLayer;
    const side = layoutOfSide(request.dir, request.target.getStageBounds());
    this.addChild(new MovieEffect()).play(ArrowEffect.Mark);
    if (request.txt) this.tip = this.addChild(new ArrowTip(request.txt, side));
    if (request.wait > 0) this.spotlight = layer.addChild(new Spotlight());
    layer.addChild(this);
    this.place(request);
    this.perch = this.keptOnStage(side.perch);
    this.sprite = new GuideSprite(this.perch.x > 0);
    App.sound.playEff(SoundIds.guide_1);
    App.enterFrame.registeEnterFrame(this.update, this);
    this.update();
    if (request.wait > 0) this.holdTouches(request);
  }

  private holdTouches(request: NoviceArrowData): void {
    const { stage } = StageManager;
    this.shownAt = GApp.timer;
    this.cancelTimeOut = ticker.after(request.wait * 1000, () => this.closeUntapped(request));
    const stop = (touch: PointerTouch) => touch.stopImmediatePropagation();
    this.listeners.addEnginEvent(stage, "touchBegin", stop, this, true, BEFORE_EVERYTHING);
    this.listeners.addEnginEvent(stage, "tap", this.screenTap, this, true, BEFORE_EVERYTHING);
  }

  private screenTap(touch: PointerTouch): void {
    const { request } = this;
    if (!request || this.isTappingForPlayer) return;
    const isEarly = GApp.timer - this.shownAt < DEAF_MS;
    if (!isEarly && isWithin(touch.target, request.target)) return;
    const wantsOther = helps(request) && isControl(touch.target);
    if (wantsOther && this.beckonedAt !== undefined && GApp.timer - this.beckonedAt >= BECKON_MS) {
      this.letGo(request);
      return;
    }
    touch.stopImmediatePropagation();
    if (isEarly || GApp.timer - this.helpedAt < HELP_NOTICED_MS) return;
    if (wantsOther) this.beckon();
    else this.closeUntapped(request);
  }

  /** Whoever taps another control is shown the arrow once more, and not led somewhere that they did not ask for. */
  private beckon(): void {
    if (this.beckonedAt !== undefined) return;
    this.beckonedAt = GApp.timer;
    App.sound.playEff(SoundIds.guide_1);
    this.sprite?.comeAgain();
    this.spotlight?.fall();
  }

  private closeUntapped(request: NoviceArrowData): void {
    if (helps(request)) this.tapForPlayer(request);
    else this.letGo(request);
  }

  private letGo(request: NoviceArrowData): void {
    this.close(request, false);
    if (App.guide.hasGuide) App.guide.finish();
  }

  /** The guide hears of it at the same point as of the player's own tap: just ahead of the control's listeners. */
  private tapForPlayer(request: NoviceArrowData): void {
    const control = request.evtobj ?? request.target;
    const close = () => this.close(request, false);
    this.listeners.addEnginEvent(control, "tap", close, this, false, BEFORE_TARGET);
    this.helpedAt = GApp.timer;
    this.isTappingForPlayer = true;
    if (control.stage) control.dispatchTap();
    this.isTappingForPlayer = false;
    close();
  }

  /** Does nothing for a request that has closed already. */
  private close(request: NoviceArrowData, tapped: boolean): void {
    if (request !== this.request) return;
    this.dispose();
    this.emit("close", tapped);
    request.callBack?.(tapped);
  }

  private update(): void {
    const { request, sprite, spotlight } = this;
    if (!request || !this.parent || !sprite) return;
    const { target } = request;
    this.visible = sprite.visible = target.stage !== null;
    spotlight?.set({ visible: this.visible });
    const box = this.place(request);
    if (!box) return;

    this.tip?.update(box);
    spotlight?.lightUp(target);
    sprite.approach(this.localToGlobal(this.perch.x, this.perch.y));
  }

  /** Moves the arrow to the middle of its target, and gives the target's box. */
  private place(request: NoviceArrowData): Rectangle | undefined {
    const { target, offX, offY } = request;
    if (!target.parent || !this.parent) return undefined;
    const box = boxOf(request);
    const onStage = target.parent.localToGlobal(Math.trunc(box.x), Math.trunc(box.y));
    const corner = this.parent.globalToLocal(onStage.x, onStage.y);
    this.x = Math.trunc(corner.x + offX + box.width / 2);
    this.y = Math.trunc(corner.y + offY + box.height / 2);
    return box;
  }

  /** Beside a target at the edge of the stage the sprite takes the other side. */
  private keptOnStage(perch: XY): XY {
    const { x } = this.localToGlobal(perch.x, perch.y);
    const isOnStage = x >= SPRITE_MARGIN && x <= StageManager.stageWidth - SPRITE_MARGIN;
    return isOnStage ? perch : { x: -perch.x, y: perch.y };
  }
}

function boxOf({ target, transparent }: NoviceArrowData): Rectangle {
  if (transparent) return target.getBoundsInParent();
  return new Rectangle(target.x - target.anchorOffsetX, target.y - target.anchorOffsetY, target.width, target.height);
}

/** Whether an arrow that the player leaves alone taps for them. */
const helps = ({ autoClick }: NoviceArrowData) => autoClick || App.playerVo.chapter <= StaticData.AUTO_CLICK_CH;

/** Whether a tap there would do anything. The stage hears every tap. */
function isControl(touched: DisplayObject | null): boolean {
  if (!touched || touched === StageManager.stage) return false;
  return touched.hasListener("tap") || isControl(touched.parent);
}

function isWithin(touched: DisplayObject, control: DisplayObject): boolean {
  return touched === control || (control instanceof Container && control.contains(touched));
}
