/*
 * Turns a sheet's JSON description into a `SpriteSheet`, in two steps that cannot run in parallel:
 * the image's URL and resolution stand in the description.
 */
import type { Texture } from "../display/Texture";
import type { SheetData } from "./formats";
import type { Processor, ProcessorHost, ResourceItem } from "./Processor";
import { SpriteSheet } from "./SpriteSheet";
import { siblingUrl } from "./urls";

/** Loads a sheet's description and then the image that it names. */
export class SheetProcessor implements Processor<SpriteSheet> {
  async onLoadStart(host: ProcessorHost, item: ResourceItem): Promise<SpriteSheet> {
    const data: SheetData = JSON.parse(await host.process(item, "text"));
    return new SpriteSheet(await this.loadImage(host, item, data), data);
  }

  isInUse(sheet: SpriteSheet): boolean {
    return sheet.image.showCount > 0;
  }

  onRemoveStart(_host: ProcessorHost, _item: ResourceItem, sheet: SpriteSheet): void {
    // The image came through `host.process`, which bypasses the image store, so no entry there
    // would free it; the sheet owns it.
    sheet.image.release();
  }

  protected loadImage(host: ProcessorHost, item: ResourceItem, data: SheetData): Promise<Texture> {
    return host.process({ url: siblingUrl(item.url, data.file), type: "image", resolution: data.resolution }, "image");
  }
}
