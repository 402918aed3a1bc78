import { GObj } from "@/core/pools/GObj";
import { toChars } from "@/core/utils/basics";
import { StringUtil } from "@/core/utils/StringUtil";
import { singleton } from "@/core/utils/singleton";
import { missingAssets, resources, type Texture } from "@/engine";
import { glyphSource } from "./glyphNames";
import { NumberView } from "./NumberView";

/** Spells texts in the numbered picture fonts (`App.bitmapNum`). */
export class BitmapNumberManager {
  private readonly fonts = new Map<number, Map<string, Texture>>();

  static get instance(): BitmapNumberManager {
    return singleton(BitmapNumberManager);
  }

  /** Fills the given view, or one from the pool. An empty text leaves the view as it is. */
  getView(font: number, text: string | number | undefined, spacing = 0, view = GObj.create(NumberView)): NumberView {
    const characters = toChars(text);
    if (characters) view.setTextureArr(this.getTextures(font, characters), spacing);
    return view;
  }

  /** The glyphs of a text, without those that the font lacks. ".", "万" and "亿" may stand for their letters. */
  getTextures(font: number, text: string): Texture[] {
    const known = this.fonts.get(font) ?? this.openFont(font);
    const textures: Texture[] = [];
    for (const character of text) {
      const texture =
        known.get(character) ?? resources.getTexture(glyphSource(font, StringUtil.replaceSymbol(character)));
      if (!texture) continue;
      known.set(character, texture);
      textures.push(texture);
    }
    return textures;
  }

  /** A lacking character is normal, but a font without digits would leave its screen silently blank. */
  private openFont(font: number): Map<string, Texture> {
    if (!resources.has(glyphSource(font, "1"))) missingAssets.report("number font", String(font));
    const glyphs = new Map<string, Texture>();
    this.fonts.set(font, glyphs);
    return glyphs;
  }
}
