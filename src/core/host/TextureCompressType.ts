/**
 * Texture compression kinds, as values and as the union type derived from them.
 */
export const TextureCompressType = { none: "none", etc1: "etc1", pvrtc: "pvrtc" } as const;

export type TextureCompressType = (typeof TextureCompressType)[keyof typeof TextureCompressType];
