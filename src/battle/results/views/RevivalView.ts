/*
 * Shows a countdown to revival, either as a bare figure or on a button that can end the wait
 * early. `show` fixes the end and the callback, and each heartbeat redraws the seconds left. A tap
 * calls the callback at once while free revivals remain, and otherwise asks about the price first.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { freeRevivals, revivalPrice } from "../rules";
import { revivalSkin } from "./RevivalView.skin";

type Revive = (secondsLeft: number) => void;

/** Counts the seconds until a dead player lives again, and offers to end the wait. */
export class RevivalView extends BaseUI<PartsOf<typeof revivalSkin>> {
  /**
   * A server second, not a duration: shown at 1000 for 30 seconds, it holds 1030, and at 1010 the
   * countdown asks for the time until then.
   */
  private endSecond = 0;
  protected layer: Layer = Layer.Bars;
  protected revive: Revive | undefined;
  private withdrawOffer: (() => void) | undefined;

  constructor(id = "RevivalView") {
    super(id, revivalSkin);
  }

  protected get countDown(): number {
    return App.clock.secondsUntil(this.endSecond);
  }

  /** Without `revive` there is only the wait. */
  show(seconds: number, revive?: Revive): void {
    this.endSecond = App.clock.serverSecond + seconds;
    this.revive = revive;
    this.parts.revivalBtn.visible = revive !== undefined;
    this.parts.countTxt.visible = revive === undefined;
    this.updateView();
    App.layer.addToLayer(this, this.layer);
  }

  /**
   * Takes the view off its layer without disposing it, so `show` can put it back.
   */
  hide(): void {
    this.endSecond = 0;
    this.removeFromParent();
  }

  /** The free revivals in each scene. */
  getTotalCount(): number {
    return freeRevivals();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.revivalBtn, this.onRevivalTap);
    this.addGevent(QVEvent.HEARTBEAT, this.__heartbeatHandler);
    // Wrapped in a function because the offer is made only by a later tap; the field is read when
    // this runs.
    this.own(() => this.withdrawOffer?.());
  }

  protected __heartbeatHandler(): void {
    this.updateView();
  }

  private updateView(): void {
    this.parts.revivalBtn.label = Language.getString("map2", this.countDown);
    this.parts.countTxt.text = String(this.countDown);
  }

  protected onRevivalTap(): void {
    // With three free revivals, a `scene_revive` of 2 still revives for nothing, while 3 leads to
    // the offer.
    if (this.getTotalCount() > App.playerVo.scene_revive) this.revive?.(this.countDown);
    else
      this.withdrawOffer = Alert.offer(Language.getString("map22", revivalPrice()), {
        confirm: () => this.buyRevival(),
      });
  }

  /** The wait may have ended while the question was open. */
  private buyRevival(): void {
    // A hidden view has no parent, so a late confirmation does nothing.
    if (!this.parent) return;
    if (App.playerVo.point < revivalPrice()) showTip("public017");
    else this.revive?.(this.countDown);
  }
}

/** The countdown of a mini-game, above any screen. It closes itself at 0. */
export class RevivalView2 extends RevivalView {
  protected override layer: Layer = Layer.Popups;

  constructor() {
    super("RevivalView2");
  }

  protected override __heartbeatHandler(): void {
    super.__heartbeatHandler();
    if (this.countDown <= 0) this.dispose();
  }
}
