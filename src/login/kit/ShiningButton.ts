/*
 * A button made of a still picture with a looping frame animation centred over it. The picture is
 * set at once when the children exist; the animation starts after all its textures have loaded, so
 * the button is usable before that.
 */
import { PlatformSnKey } from "@/core/host/PlatformSnKey";
import { Button, CENTER, group, image, type PartsOf, resources, skin } from "@/engine";
import { LoadingMeanEffect } from "./LoadingMeanEffect";
import { loginArt } from "./loginArt";

const shiningButtonSkin = skin("ShiningButton", () => {
  const plateImg = image(CENTER);
  const mcDisplay = new LoadingMeanEffect().set(CENTER);
  return { root: group({ width: 300, height: 84 }, plateImg, mcDisplay), parts: { plateImg, mcDisplay } };
});

/** The one large button of a login screen. Over its picture `<art>` play the glints `<art>_1`, `<art>_2` and so on. */
export class ShiningButton extends Button<PartsOf<typeof shiningButtonSkin>> {
  override pressScale = 0.96;

  constructor(private readonly art: string) {
    super(shiningButtonSkin);
  }

  protected override childrenCreated(): void {
    this.parts.plateImg.source = loginArt(this.art);
    // The number of glint pictures depends on the channel and must match the art, whose names
    // count from 1.
    const length = PlatformSnKey.isDastra() ? 8 : 6;
    const frames = Array.from({ length }, (_, index) => resources.loadTexture(loginArt(`${this.art}_${index + 1}`)));
    void Promise.all(frames).then((textures) => {
      // The textures may arrive after the button is gone.
      if (this.disposed) return;
      this.parts.mcDisplay.textureData(textures);
      this.parts.mcDisplay.play();
    });
  }
}
