import { Container } from "@/engine";
import type { LayerEntry, MapData } from "../MapData";
import type { Background } from "./Background";
import { BgLayer } from "./BgLayer";
import { BgStripLayer } from "./BgStripLayer";
import { BgWeatherLayer } from "./BgWeatherLayer";
import { layerImageUrl, thumbnailUrl } from "./mapUrls";
import { TileCache } from "./TileCache";

/** A map's whole background: its `layers` from back to front, or else its plain ground. */
export class BgsLayer extends Container implements Background {
  private readonly layers: Background[];

  constructor(map: MapData) {
    super();
    this.layers = entriesOf(map).map((entry) => this.addChild(createLayer(map.mode ?? 0, entry)));
  }

  /** Loads what the background needs to show without holes; tiles follow as the camera asks for them. */
  static async preload(map: MapData): Promise<void> {
    const urls = entriesOf(map).map((entry) =>
      entry.kind === "tiles" ? thumbnailUrl(entry.resId) : layerImageUrl(entry.image),
    );
    await Promise.all(urls.map((url) => new Promise((resolve) => TileCache.instance.getDisplay(url, resolve))));
  }

  updateCamera(x: number, y: number): void {
    for (const layer of this.layers) layer.updateCamera(x, y);
  }
}

function entriesOf({ layers, mapId, resId = mapId, w = 0, h = 0 }: MapData): readonly LayerEntry[] {
  return layers?.length ? layers : [{ kind: "tiles", resId, w, h }];
}

function createLayer(mode: number, entry: LayerEntry): Background {
  switch (entry.kind) {
    case "tiles":
      return new BgLayer(mode, entry);
    case "strip":
      return new BgStripLayer(entry);
    case "weather":
      return new BgWeatherLayer(entry);
  }
}
