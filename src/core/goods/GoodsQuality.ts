import { Language } from "@/core/text/Language";
import { resources, type Texture } from "@/engine";
import { cssColor } from "@/engine/text/TextStyle";
import { qualityArt, qualityColor } from "./qualities";

const NAME_OUTLINE = 0x10181c;

/** The quality grades of goods, and how each looks. */
export class GoodsQuality {
  static readonly QUALITY_3 = 3;
  static readonly QUALITY_4 = 4;
  static readonly QUALITY_5 = 5;
  static readonly QUALITY_6 = 6;
  static readonly QUALITY_7 = 7;
  static readonly QUALITY_8 = 8;
  static readonly QUALITY_9 = 9;
  static readonly QUALITY_10 = 10;
  static readonly QUALITY_11 = 11;
  static readonly QUALITY_12 = 12;
  static readonly QUALITY_99 = 99;

  static readonly getColorByQuality = qualityColor;
  static readonly getColorDropByQuality = qualityColor;

  /** The colour as "#rrggbb", for marked-up text. */
  static getColorStringByQuality(quality: number): string {
    return cssColor(qualityColor(quality));
  }

  /** The colour of the outline of a name. One dark tone keeps every quality readable. */
  static getStrokeByQuality(_quality: number): number {
    return NAME_OUTLINE;
  }

  /** The same for marked-up text. */
  static getStrokeColorByQuality(quality: number): string {
    return cssColor(GoodsQuality.getStrokeByQuality(quality));
  }

  static getQuaNameByQua(quality: number): string {
    return Language.getStringByKey("quality_name", quality);
  }

  static getQualityTexture(quality: number): Texture | undefined {
    return resources.getTexture(qualityArt(quality));
  }
}
