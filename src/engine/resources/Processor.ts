import type { Texture } from "../display/Texture";
import type { SpriteSheet } from "./SpriteSheet";

/** Resource type → what loading it gives. Open: whoever registers a processor for a new type adds its line. */
export interface ResourceTypes {
  bin: ArrayBuffer;
  text: string;
  json: unknown;
  xml: Document;
  image: Texture;
  sheet: SpriteSheet;
  /** A compressed texture without alpha. */
  ktx: Texture;
  /** An ETC1 texture, with the alpha at the item's `etc1_alpha_url`. */
  "etc1.ktx": Texture;
  sound: AudioBuffer;
  font: FontFace;
  /** The description of a bitmap font, as text. */
  bitmapFont: string;
}

export type ResourceType = keyof ResourceTypes;

export interface ResourceItem<Type extends ResourceType = ResourceType> {
  /** The resource root included. */
  url: string;
  type: Type;
  /** Image pixels per design pixel, for a picture. */
  resolution?: number;
  /** The second file of an ETC1 texture, which holds its alpha. */
  etc1_alpha_url?: string;
}

/** What a processor may ask of the resource manager. */
export interface ProcessorHost {
  /** The bytes of a file, fetched by its versioned URL within the limit of parallel loads. */
  fetchBytes(url: string): Promise<ArrayBuffer>;
  fetchText(url: string): Promise<string>;
  fetchBlob(url: string): Promise<Blob>;
  /** Runs another type's processor on the item. The result is not cached: it belongs to the caller. */
  process<Type extends ResourceType>(item: ResourceItem, type: Type): Promise<ResourceTypes[Type]>;
}

/** Turns a file into a resource of one type. */
export interface Processor<Data> {
  onLoadStart(host: ProcessorHost, item: ResourceItem): Promise<Data>;
  /** Frees what the garbage collector cannot. */
  onRemoveStart?(host: ProcessorHost, item: ResourceItem, data: Data): void;
  /** A release waits for as long as this holds. */
  isInUse?(data: Data): boolean;
}

/** Maps the URL that the game asks for to the one that is fetched. */
export interface VersionController {
  getVirtualUrl(url: string): string;
}
