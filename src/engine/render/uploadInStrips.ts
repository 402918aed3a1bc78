import { ImageSource, type TextureSource, type WebGLRenderer } from "pixi.js";
import type { TextureImage } from "../display/Texture";

/** A slow phone converts and copies so many in five milliseconds. */
const STRIP_PIXELS = 1 << 16;

/** Hands an image to the GPU bit by bit, since a whole sheet holds a slow phone up for several frames. */
export function* uploadInStrips(renderer: WebGLRenderer, source: TextureSource): Generator<void> {
  const { gl, texture, context, uid } = renderer;
  if (source._gpuData[uid]) return;
  if (!(source instanceof ImageSource) || context.webGLVersion === 1) {
    texture.initSource(source);
    return;
  }
  // Without a method, the renderer makes room for the pixels and fills in none.
  const { uploadMethodId } = source;
  source.uploadMethodId = "unknown";
  texture.initSource(source);
  source.uploadMethodId = uploadMethodId;

  const { pixelWidth, pixelHeight } = source;
  const image = source.resource as TextureImage;
  const most = Math.ceil(STRIP_PIXELS / pixelWidth);
  for (let top = 0; top < pixelHeight; top += most) {
    yield;
    // A unit that still holds the texture need not be the active one.
    texture.unbind(source);
    texture.bindSource(source);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
    const height = Math.min(most, pixelHeight - top);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, top, pixelWidth, height, gl.RGBA, gl.UNSIGNED_BYTE, image);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  }
  source.updateMipmaps();
}
