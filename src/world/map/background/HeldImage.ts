import type { Texture } from "@/engine";
import { TileCache, type TileImage } from "./TileCache";

/** Holds exactly one picture of the tile cache at a time, and reports it when it is there. */
export class HeldImage {
  private url: string | undefined;

  constructor(private readonly onLoaded: (texture: Texture) => void) {}

  hold(url: string): void {
    this.release();
    this.url = url;
    TileCache.instance.addCache(url);
    TileCache.instance.getDisplay(url, this.receive, this);
  }

  release(): void {
    if (this.url === undefined) return;
    TileCache.instance.clearDisplay(this.url, this.receive, this);
    TileCache.instance.delCache(this.url);
    this.url = undefined;
  }

  private receive(image: TileImage): void {
    if (image.data) this.onLoaded(image.data);
  }
}
