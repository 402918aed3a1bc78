import { Bitmap, placeholderTexture, type Texture } from "@/engine";
import { IconCache } from "./caches/IconCache";

/** A bitmap that shows an icon by its URL, shared through the icon cache. */
export class BitmapIcon extends Bitmap {
  private current?: string | Texture;
  private onLoadComplete?: () => void;

  constructor() {
    super();
    this.own(() => {
      this.source = undefined;
    });
  }

  get source(): string | Texture | undefined {
    return this.current;
  }

  set source(source: string | Texture | undefined) {
    if (source === this.current) return;
    if (isUrl(this.current)) IconCache.instance.clearIcon(this.current, this.onIcon, this);
    this.current = this.disposed ? undefined : source;
    this.texture = typeof this.current === "object" ? this.current : null;
    if (isUrl(this.current)) IconCache.instance.getIcon(this.current, this.onIcon, this);
  }

  get icon(): string | Texture | undefined {
    return this.source;
  }

  set icon(source: string | Texture | undefined) {
    this.source = source;
  }

  /** Calls back whenever the icon of a URL has been shown. */
  loadCompleteCall(callback: () => void, thisObject?: unknown): void {
    this.onLoadComplete = () => callback.call(thisObject);
  }

  private onIcon(texture: Texture | undefined, url: string): void {
    if (url !== this.current) return;
    this.texture = texture ?? placeholderTexture(url);
    this.onLoadComplete?.();
  }
}

function isUrl(source: string | Texture | undefined): source is string {
  return typeof source === "string" && source !== "";
}
