import { Texture } from "../../display/Texture";
import { compressedSource } from "../../render/compressedTextures";
import type { ProcessorHost, ResourceItem } from "../Processor";
import { TextureProcessor } from "../processors";
import { joinEtc1Alpha } from "./joinEtc1Alpha";
import { parseKtx } from "./parseKtx";

/** Loads an ETC1 or PVRTC texture, and the alpha file that the item names with it. */
export class KtxProcessor extends TextureProcessor {
  async onLoadStart(host: ProcessorHost, { url, etc1_alpha_url, resolution }: ResourceItem): Promise<Texture> {
    const read = async (file: string) => parseKtx(await host.fetchBytes(file));
    const [color, alpha] = await Promise.all([read(url), etc1_alpha_url ? read(etc1_alpha_url) : undefined]);
    return Texture.fromSource(compressedSource(alpha ? joinEtc1Alpha(color, alpha) : color, resolution));
  }
}
