import type { FontEntry } from "./formats";
import type { Processor, ProcessorHost, ResourceItem } from "./Processor";

/** Declares the game's fonts to the page. The browser fetches a face when it is loaded here or first drawn with. */
export class FontProcessor implements Processor<FontFace> {
  private readonly declared = new Map<string, { face: FontFace; font: FontEntry; fetchUrl: string }>();

  /** Declared again, a face moves behind the others, as their order counts, and stays loaded unless the file is new. */
  declare(url: string, fetchUrl: string, font: FontEntry): FontFace {
    const { family, weight = "400", unicodeRange = "U+0-10FFFF" } = font;
    const previous = this.declared.get(url);
    const isCurrent = previous?.fetchUrl === fetchUrl && previous.face.status !== "error";
    const face = isCurrent ? previous.face : new FontFace(family, `url("${fetchUrl}")`, { weight, unicodeRange });
    if (previous) document.fonts.delete(previous.face);
    document.fonts.add(face);
    this.declared.set(url, { face, font, fetchUrl });
    return face;
  }

  async onLoadStart(_host: ProcessorHost, { url }: ResourceItem): Promise<FontFace> {
    const known = this.declared.get(url);
    if (!known) throw new Error(`${url} is not a font of the manifest`);
    // A face that failed stays failed, so trying again takes a new one.
    const face = known.face.status === "error" ? this.declare(url, known.fetchUrl, known.font) : known.face;
    return face.load();
  }
}
