import { Ease, Image, Tween } from "@/engine";

const picture = (isLit: boolean): string => `cppvp_json.cppvp_img_${isLit ? 4 : 5}_png`;

const SIDE = { width: 58, height: 72 };
const CHANGE_MS = 100;

/** A life of a run: a lantern that burns until it is lost. */
export class CpPvpLightItem extends Image {
  private isLit = false;

  constructor() {
    super(picture(false));
    this.set(SIDE);
  }

  /** Without a show. */
  setLit(isLit: boolean): void {
    Tween.removeTweens(this);
    this.isLit = isLit;
    this.set({ source: picture(isLit), zoom: 1 });
  }

  playToLight(delay: number): void {
    if (!this.isLit) this.change(true, delay, 1.35);
  }

  playToDark(delay: number): void {
    if (this.isLit) this.change(false, delay, 0.7);
  }

  private change(isLit: boolean, delay: number, zoom: number): void {
    this.isLit = isLit;
    Tween.get<Image>(this)
      .wait(delay)
      .to({ zoom }, CHANGE_MS)
      .set({ source: picture(isLit) })
      .to({ zoom: 1 }, 2 * CHANGE_MS, Ease.backOut);
  }
}
