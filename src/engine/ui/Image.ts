import { Bitmap } from "../display/Bitmap";
import type { Texture } from "../display/Texture";
import { resources } from "../resources/resources";
import { retryLater } from "../resources/retryLater";

/** A resource name, "sheet_json.frame_png", a URL or a texture; empty for no picture. */
export type ImageSource = string | Texture | null | undefined;

/** A picture that finds its own texture, and emits `complete` when it shows it. */
export class Image extends Bitmap {
  #source: ImageSource;

  constructor(source?: ImageSource) {
    super();
    this.#load(source);
  }

  get source(): ImageSource {
    return this.#source;
  }

  set source(source: ImageSource) {
    if (source !== this.#source) this.#load(source);
  }

  #load(source: ImageSource): void {
    this.#source = source;
    if (!source || typeof source !== "string") {
      this.#show(typeof source === "object" ? source : null);
      return;
    }
    const loaded = resources.getTexture(source);
    this.#show(loaded ?? null);
    if (!loaded) this.#fetch(source);
  }

  /** A placeholder stands in for a picture that fails, until a later try brings it. */
  #fetch(source: string, failures = 0): void {
    const isWanted = () => source === this.#source && !this.disposed;
    void resources.loadTexture(source).then((texture) => {
      if (!isWanted()) return;
      this.#show(texture);
      if (resources.getTexture(source) || !resources.has(source)) return;
      retryLater(failures + 1, () => isWanted() && this.#fetch(source, failures + 1));
    });
  }

  #show(texture: Texture | null): void {
    const previous = this.texture;
    this.texture = texture;
    if (texture?.width !== previous?.width || texture?.height !== previous?.height) this.invalidateSize();
    if (texture && texture !== previous) this.emit("complete");
  }
}
