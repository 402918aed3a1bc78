import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { CENTER, Group } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";

/** The moon turns over the darkened screen, and then reveals what has been won. A tap anywhere is enough. */
export class MoonSpin extends Group {
  private readonly moon = this.addChild(new BonesDisplay(IconManager.getBonesByName(BonesData.MOONGIRL_LOTTERY)));

  constructor(private readonly reveal: () => void) {
    super();
    this.set({ ...CENTER, width: 0, height: 0, touchChildren: false });
    this.moon.on("complete", this.touchBlankSpace, this);
    App.layer.addToLayer(this, Layer.Popups, LayerMode.Frame);
    this.moon.play("show", 1);
  }

  touchBlankSpace(): void {
    if (this.disposed) return;
    this.dispose();
    this.reveal();
  }
}
