/*
 * Shows a tile's own image, or an enlarged cutout of the map's thumbnail while that image is
 * missing. `updateTile` places the tile and requests the image, and `hasImage` keeps a thumbnail
 * that comes late from replacing it. `mapWidth` and `mapHeight` must be set before `updatePos`,
 * which wraps positions by them.
 */
import { GConfig } from "@/core/GConfig";
import { Bitmap, type Texture } from "@/engine";
import { BgTileHelp, type TileVO } from "./BgTileHelp";
import { HeldImage } from "./HeldImage";
import { tileUrl } from "./mapUrls";

/** One square of the ground. Until its own image is there it shows its part of the map's thumbnail. */
export class BgTile extends Bitmap {
  mapWidth = 0;
  mapHeight = 0;
  private readonly image = new HeldImage((texture) => this.showImage(texture));
  private thumb: { texture: Texture; sx: number; sy: number } | undefined;
  private record: TileVO | undefined;
  private hasImage = false;

  constructor() {
    super();
    this.own(() => this.image.release());
  }

  /** The factors are map pixels to a pixel of the thumbnail. */
  updateThumb(texture: Texture, sx: number, sy: number): void {
    this.thumb = { texture, sx, sy };
    this.showThumb();
  }

  updatePos(resId: number, row: number, column: number): void {
    this.updateTile(BgTileHelp.getTiteVO(resId, this.mapWidth, this.mapHeight, row, column));
  }

  updateTile(record: TileVO): void {
    this.record = record;
    this.x = record.x;
    this.y = record.y;
    // Cleared before `hold`, so that an image reported during that call still counts and
    // `showThumb` leaves it alone.
    this.hasImage = false;
    this.image.hold(tileUrl(record.mid, record.br, record.bc));
    this.showThumb();
  }

  private showImage(texture: Texture): void {
    this.hasImage = true;
    // The scale goes back to 1 because the thumbnail's cutout had enlarged the tile.
    this.set({ texture, scaleX: 1, scaleY: 1 });
  }

  private showThumb(): void {
    // A new tile may get its thumbnail before its record; the cutout then waits for `updateTile`.
    if (this.hasImage || !this.thumb || !this.record) return;
    const { texture, sx, sy } = this.thumb;
    // With tiles of 256 and `sx` 8 the cutout is 32 wide, column 3 begins at 96, and the scale
    // brings it back to 256.
    const width = GConfig.$TILE_SIZE / sx;
    const height = GConfig.$TILE_SIZE / sy;
    const part = texture.sub({ x: this.record.bc * width, y: this.record.br * height, width, height });
    this.set({ texture: part, scaleX: sx, scaleY: sy });
  }
}
