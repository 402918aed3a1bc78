import { Bitmap, resources, type Texture } from "@/engine";
import { IconCache } from "./caches/IconCache";

/** A bitmap that shows an icon by its URL, shared through the icon cache. */
export class BitmapIcon extends Bitmap {
  private current?: string | Texture;
  /** The URL of which this bitmap holds a use in the cache. */
  private heldUrl?: string;
  private onLoadComplete?: (texture: Texture) => void;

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
    if (this.heldUrl) IconCache.instance.clearIcon(this.heldUrl, this.onIcon, this);
    this.heldUrl = undefined;
    this.current = this.disposed ? undefined : source;
    const wanted = this.current && this.checkIconPath(this.current) ? this.current : undefined;
    this.display(typeof wanted === "object" ? wanted : null);
    if (isUrl(wanted)) {
      this.heldUrl = wanted;
      IconCache.instance.getIcon(wanted, this.onIcon, this);
    }
  }

  get icon(): string | Texture | undefined {
    return this.source;
  }

  set icon(source: string | Texture | undefined) {
    this.source = source;
  }

  /** Calls back whenever the icon of a URL has been shown. */
  loadCompleteCall(callback: (texture: Texture) => void, thisObject?: unknown): void {
    this.onLoadComplete = (texture) => callback.call(thisObject, texture);
  }

  /** Hook: answer false to show nothing for a value. */
  protected checkIconPath(_source: string | Texture): boolean {
    return true;
  }

  private display(texture: Texture | null): void {
    this.texture = texture;
    this.invalidateSize();
  }

  private onIcon(texture: Texture | undefined, url: string): void {
    if (url !== this.current) return;
    const shown = texture ?? resources.standInFor(url);
    this.display(shown);
    this.onLoadComplete?.(shown);
  }
}

function isUrl(source: string | Texture | undefined): source is string {
  return typeof source === "string" && source !== "";
}
