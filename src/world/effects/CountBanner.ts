import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { CENTER, Group, image, resources, row, Tween } from "@/engine";
import { battleStartArt } from "./mapArt";

const GLYPH_SPACING = 5;

export interface BannerLook {
  background: string;
  /** With a character, the name of that character's picture. */
  glyphPrefix: string;
  fadeMs: number;
  holdMs: number;
}

/**
 * Announces a number: it fades in, stays, fades out and disposes itself. Whoever is busy with a screen is not told what
 * happens on the map.
 */
export class CountBanner extends Group {
  /** It tells of the screen that is open, and not of the map. */
  isOfScreen = false;

  constructor(private readonly look: BannerLook) {
    super();
  }

  /** Shows the text once its art is there. `top` gives the banner's place from its height. */
  protected async present(text: string, top: (height: number) => number): Promise<void> {
    const { background, glyphPrefix, fadeMs, holdMs } = this.look;
    const { width, height } = await resources.loadTexture(battleStartArt(background));
    if (this.disposed) return;
    if (App.ui.existUI !== this.isOfScreen) {
      this.dispose();
      return;
    }
    const glyphs = [...text].map((character) => image(battleStartArt(glyphPrefix + character)));
    this.addChild(image(battleStartArt(background)));
    this.addChild(row({ ...CENTER, gap: GLYPH_SPACING }, ...glyphs));
    this.set({ width, height, x: StageManager.stageWidthHalf - width / 2, y: top(height), alpha: 0 });
    App.layer.announce(this);
    Tween.get<Group>(this)
      .to({ alpha: 1 }, fadeMs)
      .wait(holdMs)
      .to({ alpha: 0 }, fadeMs)
      .call(() => this.dispose());
  }
}
