import { Bitmap } from "../display/Bitmap";
import type { Texture } from "../display/Texture";
import { resources } from "../resources/resources";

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
    if (loaded) return;
    void resources.loadTexture(source).then((texture) => {
      if (source === this.#source && !this.disposed) this.#show(texture);
    });
  }

  #show(texture: Texture | null): void {
    const previous = this.texture;
    this.texture = texture;
    if (texture?.width !== previous?.width || texture?.height !== previous?.height) this.invalidateSize();
    if (texture && texture !== previous) this.emit("complete");
  }
}
