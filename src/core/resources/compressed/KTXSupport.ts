import { resources, supportedCompressedFormats } from "@/engine";
import { LoadingConst } from "../../host/LoadingConst";
import { TextureCompressType } from "../../host/TextureCompressType";
import { vyr } from "../../log/vyr";
import { UrlUtil } from "../UrlUtil";
import { PNGKTXProcessor } from "./PNGKTXProcessor";
import { KTX_ENDING, ProcessorType } from "./ProcessorType";
import { SheetWithETCProcessor } from "./SheetWithETCProcessor";

/** Chooses the compressed texture format, if the device has one; a subclass installs what its format needs. */
export class KTXSupport {
  static ktxSuppor?: KTXSupport;
  static isSetup = false;
  /** When set, every map tile ends in this instead of its own ending. */
  static mapTileSuffix?: string;

  /** Runs after the stage is made, and before any sheet, icon or map tile is loaded. */
  static setup(): void {
    if (KTXSupport.isSetup) return;
    KTXSupport.isSetup = true;
    KTXSupport.initTextureCompress();
    const format = LoadingConst.TEXTURE_COMPRESSED;
    if (format === TextureCompressType.etc1) KTXSupport.ktxSuppor = new ETC1KTXSupport();
    if (format === TextureCompressType.pvrtc) KTXSupport.ktxSuppor = new PVRTCKTXSupport();
    KTXSupport.ktxSuppor?.init();
  }

  static initTextureCompress(): void {
    const supported = supportedCompressedFormats();
    const format = [TextureCompressType.etc1, TextureCompressType.pvrtc].find((type) => supported.includes(type));
    if (LoadingConst.IS_NATIVE || !format) return;
    LoadingConst.TEXTURE_COMPRESSED = format;
    vyr.log(`纹理格式:${format}`);
  }

  static isSupport(type: TextureCompressType): boolean {
    return KTXSupport.ktxSuppor !== undefined && LoadingConst.TEXTURE_COMPRESSED === type;
  }

  static initMapTileKtx(): void {
    KTXSupport.ktxSuppor?.defineFileType();
    KTXSupport.ktxSuppor?.defineMapTile();
  }

  protected readonly tileEnding?: string;

  init(): void {
    this.defineKitAsset();
    this.defineImageIcon();
  }

  defineFileType(): void {
    UrlUtil.defineType("ktx", "ktx");
  }

  defineMapTile(): void {
    if (LoadingConst.IS_MOBILE) KTXSupport.mapTileSuffix = this.tileEnding;
  }

  defineKitAsset(): void {}

  defineImageIcon(): void {}
}

/** ETC1 serves sheets, icons and map tiles. */
export class ETC1KTXSupport extends KTXSupport {
  protected override readonly tileEnding = KTX_ENDING;

  override defineKitAsset(): void {
    resources.registerProcessor("sheet", new SheetWithETCProcessor(KTX_ENDING, ProcessorType.ETC1_KTX));
  }

  override defineImageIcon(): void {
    resources.registerProcessor(ProcessorType.KTX_PNG, new PNGKTXProcessor());
  }
}

/** PVRTC serves map tiles only. */
export class PVRTCKTXSupport extends KTXSupport {
  protected override readonly tileEnding = ".pvr.ktx";
}
