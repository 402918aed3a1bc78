import { BitmapIcon } from "@/core/resources/BitmapIcon";
import type { Texture } from "@/engine";
import { builder } from "../builder";

/** A picture that is fetched by URL through the icon cache: set `icon` or `source`. The base of most icons. */
export class BaseIconView extends BitmapIcon {
  get iconTexture(): Texture | null {
    return this.texture;
  }

  get iconWidth(): number {
    return this.texture?.width ?? 0;
  }

  get iconHeight(): number {
    return this.texture?.height ?? 0;
  }

  /** Calls back with the texture whenever the icon of a URL has been shown. */
  setCallBack(callback: (texture: Texture) => void, receiver?: unknown): void {
    this.loadCompleteCall(callback, receiver);
  }
}

export const iconView = builder(BaseIconView);
