import type { LoaderVO } from "@/core/resources/loader/LoaderVO";
import type { Texture } from "@/engine";
import { cutFrame } from "@/engine/resources/SpriteSheet";
import type { AvatarSheetData } from "./format";

/** The frames of one part, action and direction. It has none when one of its two files is missing. */
export class AvatarSheetVO {
  pngLvo?: LoaderVO<Texture>;
  ttfs: readonly Texture[] = [];

  constructor(
    readonly key: string,
    readonly jsonObj: AvatarSheetData,
    readonly jsonLvo: LoaderVO,
  ) {}

  setImage(result: LoaderVO<Texture>): void {
    this.pngLvo = result;
    const image = result.data;
    const { frames = [], resolution } = this.jsonObj;
    if (image) this.ttfs = Object.values(frames).map((frame) => cutFrame(image, frame, resolution));
  }

  dispose(): void {
    this.ttfs = [];
    this.jsonLvo.dispose();
    this.pngLvo?.dispose();
  }
}
