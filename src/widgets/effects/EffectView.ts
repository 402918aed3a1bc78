import { Container } from "@/engine";
import { avatarLayerSlot } from "../bones/avatarLayerSlot";

/** The base of map effects that go by a count of frames. The avatar layer steps it from construction to disposal. */
export class EffectView extends Container {
  center = false;
  layerIndex = 0;
  protected frame = 0;

  constructor() {
    super();
    avatarLayerSlot.get()?.registerEffect(this);
    this.own(() => avatarLayerSlot.get()?.unregisterEffect(this));
  }

  update(): void {
    this.frame++;
  }
}
