import { ExtensionType, extensions, type GLTextureUploader, TextureSource } from "pixi.js";

export type CompressedFormat = "etc1" | "pvrtc";

/** The full-size level of a compressed texture, ready for the GPU. */
export interface CompressedImage {
  glFormat: number;
  width: number;
  height: number;
  blocks: Uint8Array;
}

const UPLOAD_METHOD = "compressedImage";

let supported: readonly CompressedFormat[] = [];

/** What the stage's renderer can draw; nothing before there is a stage. */
export function supportedCompressedFormats(): readonly CompressedFormat[] {
  return supported;
}

export function detectCompressedFormats(gl: WebGLRenderingContext): void {
  const has = (name: string) => gl.getExtension(name) !== null;
  const formats: CompressedFormat[] = [];
  // An ETC1 texture is joined with its alpha as ETC2, so the format counts only where both exist.
  if (has("WEBGL_compressed_texture_etc1") && has("WEBGL_compressed_texture_etc")) formats.push("etc1");
  if (has("WEBGL_compressed_texture_pvrtc") || has("WEBKIT_WEBGL_compressed_texture_pvrtc")) formats.push("pvrtc");
  supported = formats;
}

/** The renderer knows neither ETC1 nor PVRTC by itself. This must run before it is made. */
export function installCompressedUploader(): void {
  const uploader: GLTextureUploader = {
    id: UPLOAD_METHOD,
    upload({ resource }: TextureSource<CompressedImage>, _texture, gl) {
      gl.compressedTexImage2D(gl.TEXTURE_2D, 0, resource.glFormat, resource.width, resource.height, 0, resource.blocks);
    },
  };
  extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: UPLOAD_METHOD, ref: uploader });
}

/** The blocks stay in memory, so the texture can be uploaded again after a lost context. */
export function compressedSource(image: CompressedImage, resolution = 1): TextureSource {
  const source = new TextureSource({
    resource: image,
    width: image.width / resolution,
    height: image.height / resolution,
    resolution,
    alphaMode: "premultiplied-alpha",
    autoGarbageCollect: true,
  });
  source.uploadMethodId = UPLOAD_METHOD;
  return source;
}
