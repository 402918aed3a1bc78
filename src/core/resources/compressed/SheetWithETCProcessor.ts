/*
 * Sends the image of a sheet whose data sets `etc` to the processor of the compressed type, and
 * leaves all other sheets to the base class. The URLs of the image and its alpha file are both
 * derived from the sheet's URL and the file name in its data.
 */
import {
  type ProcessorHost,
  type ResourceItem,
  type SheetData,
  SheetProcessor,
  siblingUrl,
  type Texture,
} from "@/engine";
import { ALPHA_KTX_ENDING, type TextureType } from "./ProcessorType";

/** Loads sheets, taking the compressed image of those that have one. */
export class SheetWithETCProcessor extends SheetProcessor {
  constructor(
    private readonly ending: string,
    private readonly type: TextureType,
  ) {
    super();
  }

  /** Replaces everything from the name's first "." on. */
  getKtxFileName(file: string, ending: string): string {
    // With ".ktx", "ui.x.png" becomes "ui.ktx"; a name without a dot comes back unchanged, with no
    // ending added.
    return file.replace(/\..*/, ending);
  }

  getRelativePath(url: string, file: string): string {
    return siblingUrl(url, file);
  }

  protected override loadImage(host: ProcessorHost, sheet: ResourceItem, data: SheetData): Promise<Texture> {
    if (!data.etc) return super.loadImage(host, sheet, data);
    const urlEndingIn = (ending: string) => this.getRelativePath(sheet.url, this.getKtxFileName(data.file, ending));
    const image: ResourceItem = {
      url: urlEndingIn(this.ending),
      etc1_alpha_url: urlEndingIn(ALPHA_KTX_ENDING),
      type: this.type,
      resolution: data.resolution,
    };
    return host.process(image, this.type);
  }
}
