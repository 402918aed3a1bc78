import { BatchTextureArray } from "pixi.js";

/** The renderer's batches keep an empty slot for every image that they have ever drawn. This makes them forget it. */
export function mendBatchTextures(): void {
  BatchTextureArray.prototype.clear = function (this: BatchTextureArray) {
    for (const { uid } of this.textures) delete this.ids[uid];
    this.textures.length = 0;
    this.count = 0;
  };
}
