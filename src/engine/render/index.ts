export { type CompressedFormat, supportedCompressedFormats } from "./compressedTextures";
export { createStage } from "./createStage";
export { drawQueue } from "./drawQueue";
