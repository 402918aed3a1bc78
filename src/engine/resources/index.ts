export type { Manifest, SheetData, SheetFrame } from "./formats";
export {
  DATA_GROUP,
  FIGHT_MANIFEST_FILE,
  LOGIN_MANIFEST_FILE,
  MANIFEST_FILE,
  MAP_GROUP,
  SECOND_WAVE_GROUP,
} from "./formats";
export { type MissingAsset, missingAssets } from "./missingAssets";
export type {
  Processor,
  ProcessorHost,
  ResourceItem,
  ResourceType,
  ResourceTypes,
  VersionController,
} from "./Processor";
export { placeholderTexture } from "./placeholderTexture";
export { TextureProcessor } from "./processors";
export { type GroupProgress, ResourceManager } from "./ResourceManager";
export { resources } from "./resources";
export { resourceTypeOf } from "./resourceTypeOf";
export { retryLater } from "./retryLater";
export { SheetProcessor } from "./SheetProcessor";
export { SpriteSheet } from "./SpriteSheet";
export { extensionOf, siblingUrl, splitQuery, withVersion } from "./urls";
