import { type ProcessorHost, type ResourceItem, type Texture, TextureProcessor } from "@/engine";
import { ALPHA_KTX_ENDING, KTX_ENDING } from "./ProcessorType";

/** Loads an icon stored in ETC1: "a.ktx" together with "a_alpha.ktx". */
export class PNGKTXProcessor extends TextureProcessor {
  onLoadStart(host: ProcessorHost, item: ResourceItem): Promise<Texture> {
    return host.process({ ...item, etc1_alpha_url: item.url.replace(KTX_ENDING, ALPHA_KTX_ENDING) }, "etc1.ktx");
  }
}
