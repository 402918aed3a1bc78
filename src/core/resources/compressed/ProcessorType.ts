import type { Texture } from "@/engine";

export const ProcessorType = {
  /** A sheet's image in ETC1. */
  ETC1_KTX: "etc1.ktx",
  /** An icon in ETC1, whose alpha file is found by its name. */
  KTX_PNG: "png.ktx",
} as const;

declare module "@/engine/resources/Processor" {
  interface ResourceTypes {
    [ProcessorType.KTX_PNG]: Texture;
  }
}

/** The resource types that give a texture. */
export type TextureType = "image" | "ktx" | (typeof ProcessorType)[keyof typeof ProcessorType];

export const KTX_ENDING = ".ktx";
export const ALPHA_KTX_ENDING = "_alpha.ktx";
