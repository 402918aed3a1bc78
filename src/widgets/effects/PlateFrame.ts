import { App } from "@/core/App";
import { LoadingConst } from "@/core/host/LoadingConst";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, DESIGN_HEIGHT, DESIGN_WIDTH, Rectangle, Tween } from "@/engine";
import { BonesDisplay } from "../bones/BonesDisplay";

const HOLD_MS = 7200;
const FADE_MS = 500;

/** A full-screen animated plate that plays once; a tap ends it. It emits `complete` when it starts to fade, or ends sooner. */
export class PlateFrame extends BaseUI {
  override touchThrough = false;
  private announced = false;

  constructor() {
    super("PlateFrame");
    // Whatever the stage's shape, no page shows beside it.
    const cover = Math.max(App.layer.width / DESIGN_WIDTH, App.layer.height / DESIGN_HEIGHT);
    this.set({ ...CENTER, width: DESIGN_WIDTH, height: DESIGN_HEIGHT, scaleX: cover, scaleY: cover });
    this.scrollRect = new Rectangle(0, 0, DESIGN_WIDTH, DESIGN_HEIGHT);
  }

  /** A plate that its caller has not placed goes on the top layer. */
  show(suffix: string | number): void {
    const mc = this.addChild(new BonesDisplay(LoadingConst.res_path + LoadingConst.BONES_PLATE + suffix));
    mc.set({ x: DESIGN_WIDTH / 2, y: DESIGN_HEIGHT / 2 });
    this.addEnginEventOnce(mc, "complete", this.end);
    this.onTap(this, this.end);
    if (!this.parent) App.layer.addToLayer(this, Layer.Top);
    Tween.get<PlateFrame>(this).wait(HOLD_MS).call(this.announce, this).to({ alpha: 0 }, FADE_MS);
    mc.play(undefined, 1);
  }

  private end(): void {
    this.announce();
    this.dispose();
  }

  private announce(): void {
    if (this.announced) return;
    this.announced = true;
    this.emit("complete");
  }
}
