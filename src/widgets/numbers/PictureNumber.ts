import { App } from "@/core/App";
import { Group } from "@/engine";
import { builder } from "../builder";
import { NumberFont } from "./glyphNames";
import { NumberView } from "./NumberView";

/** A text in a picture font, which a skin lays out like a label. */
export class PictureNumber extends Group {
  /** Set it before the text, as the spacing. */
  font: number = NumberFont.Power;
  spacing = 0;
  private readonly glyphs = this.addChild(new NumberView());

  set text(text: string | number) {
    this.glyphs.setTextureArr(App.bitmapNum.getTextures(this.font, String(text)), this.spacing);
    this.set({ width: this.glyphs.width, height: this.glyphs.height });
  }
}

export const pictureNumber = builder(PictureNumber);
