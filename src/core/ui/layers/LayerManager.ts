import type { XY } from "@/core/utils/GMath";
import { type DisplayObject, Group, type Point, type Stage } from "@/engine";
import { Layer, type LayerMode } from "./Layer";
import { type LayerView, SpriteTouchLayer } from "./SpriteTouchLayer";

/** The root of all that the game shows (`App.layer`). It is as large as the stage; moving it shakes the screen. */
export class LayerManager extends Group {
  readonly sceneLayer = new SpriteTouchLayer("sceneLayer");
  readonly overlayLayer = new SpriteTouchLayer("overlayLayer");
  readonly barLayer = new SpriteTouchLayer("barLayer");
  readonly uiLayer = new SpriteTouchLayer("uiLayer");
  readonly popLayer = new SpriteTouchLayer("popLayer");
  readonly topLayer = new SpriteTouchLayer("topLayer");
  /** Above everything, and always in stage coordinates. */
  readonly stageTopLayer = new SpriteTouchLayer("stageTopLayer");

  private readonly numbered: Record<Layer, SpriteTouchLayer> = {
    [Layer.Scene]: this.sceneLayer,
    [Layer.MapOverlay]: this.overlayLayer,
    [Layer.Bars]: this.barLayer,
    [Layer.Frames]: this.uiLayer,
    [Layer.Popups]: this.popLayer,
    [Layer.Top]: this.topLayer,
  };

  init(stage: Stage): void {
    for (const layer of [...Object.values(this.numbered), this.stageTopLayer]) this.addChild(layer);
    this.sceneLayer.batchApart();
    const fitStage = () => this.set({ width: stage.stageWidth, height: stage.stageHeight });
    fitStage();
    stage.on("resize", fitStage);
    // Beneath the login part's loading screen, which stays until the game is ready.
    stage.addChildAt(this, 0);
  }

  addToLayer(view: LayerView, layer: Layer, mode?: LayerMode): void {
    this.numbered[layer].addToLayer(view, mode);
  }

  /** Where a point of the stage lies in a layer: most of them move down for the menu button of a mini-game host. */
  pointIn(layer: Layer, { x, y }: XY): Point {
    return this.numbered[layer].globalToLocal(x, y);
  }

  /** For what a fight announces: it lies over everything but the pop-up that the player is reading or answering. */
  announce(view: LayerView): void {
    this.addToLayer(view, this.hasPopup ? Layer.Frames : Layer.Top);
  }

  /** Whether a frame, a pop-up or a notice other than its own keeps touches from the object. */
  isBehindBackdrop(object: DisplayObject): boolean {
    const layers = [this.stageTopLayer, this.topLayer, this.popLayer, this.uiLayer];
    const own = layers.findIndex((layer) => layer.contains(object));
    return (own < 0 ? layers : layers.slice(0, own + 1)).some((layer) => layer.keepsTouchesFrom(object));
  }

  get hasPopup(): boolean {
    return this.popupLayer !== undefined;
  }

  /** Taps beside the topmost pop-up for the player. */
  dismissPopup(): void {
    this.popupLayer?.tapBeside();
  }

  /** Makes room for the menu button that a mini-game host lays over the top of the screen. */
  updateOffY(offset: number): void {
    this.stage?.surface?.reserveHeight(offset);
    for (const layer of Object.values(this.numbered)) {
      if (layer !== this.sceneLayer) layer.offY = offset;
    }
  }

  /** For full-screen shows on the top layer. */
  hideUnderTopLayer(): void {
    this.setLowerLayersVisible(false);
  }

  showUnderTopLayer(): void {
    this.setLowerLayersVisible(true);
    this.stage?.touches.viewGone();
  }

  /** Puts the screen back after a shake. */
  reset(): void {
    this.set({ x: 0, y: 0 });
  }

  private get popupLayer(): SpriteTouchLayer | undefined {
    return [this.topLayer, this.popLayer].find(({ topModal }) => topModal);
  }

  private setLowerLayersVisible(visible: boolean): void {
    for (const layer of Object.values(this.numbered)) {
      if (layer !== this.topLayer) layer.visible = visible;
    }
  }
}
