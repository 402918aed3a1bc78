import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { type DisplayObject, Ease, type PartsOf, Tween } from "@/engine";
import { goldFlash } from "../effects/MatrixFilterTween";
import { flyIconSkin } from "./BaseFlyIconView.skin";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A flying icon has settled on its control. */
    ICON_FLY_FINISH: [];
  }
}

const FLIGHT_MS = 1500;
const BOUNCE_MS = 200;

/** An icon that flies to a control and flashes there: `setFlyInfo`, `setPos`, `show`, then `fly`. */
export class BaseFlyIconView extends BaseUI<PartsOf<typeof flyIconSkin>> {
  private target: DisplayObject | undefined;

  constructor() {
    super("BaseFlyIconView", flyIconSkin);
  }

  setFlyInfo(source: string, target: DisplayObject | undefined): void {
    this.parts.iconView.set({ source, visible: true });
    this.target = target;
  }

  /** The start, in stage coordinates. */
  setPos({ x, y }: XY): void {
    this.set({ x, y });
  }

  show(): void {
    App.layer.addToLayer(this, Layer.Popups, LayerMode.Modal);
  }

  /** Others wait for the arrival, so a tap does not end the flight. */
  enabelTouchClose(): boolean {
    return true;
  }

  fly(): void {
    if (!this.target?.parent) {
      this.dispose();
      return;
    }
    const { iconView } = this.parts;
    const corner = this.target.localToGlobal();
    const { x, y } = this.globalToLocal(corner.x, corner.y);
    App.sound.playEff(SoundIds.jihuo);
    Tween.get(iconView)
      .to({ x, y, alpha: 1 }, FLIGHT_MS, Ease.quartIn)
      .call(() => goldFlash(iconView))
      .to({ zoom: 1.2 }, BOUNCE_MS)
      .to({ zoom: 1 }, BOUNCE_MS)
      .call(() => {
        this.hide();
        DispatcherManager.dispatch(GEvent.ICON_FLY_FINISH);
      });
  }

  hide(): void {
    this.removeFromParent();
  }

  clear(): void {
    Tween.removeTweens(this.parts.iconView);
    this.parts.iconView.set({ x: 0, y: 0, zoom: 1, visible: false });
  }
}
