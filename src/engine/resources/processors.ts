/*
 * Turns the URL of an item into a usable resource, with one processor for each kind of content.
 * Raw data comes through the host; the JSON and XML processors ask it to process the same item as
 * text, then parse the result. Texture processors also tell whether their result is still shown,
 * and release it on removal.
 */
import { Texture } from "../display/Texture";
import { decodeSound } from "../sound/audioContext";
import type { Processor, ProcessorHost, ResourceItem } from "./Processor";

/** The base of every processor that gives a texture: it is kept while shown, and unloaded when released. */
export abstract class TextureProcessor implements Processor<Texture> {
  abstract onLoadStart(host: ProcessorHost, item: ResourceItem): Promise<Texture>;

  isInUse(texture: Texture): boolean {
    return texture.showCount > 0;
  }

  onRemoveStart(_host: ProcessorHost, _item: ResourceItem, texture: Texture): void {
    texture.release();
  }
}

export class ImageProcessor extends TextureProcessor {
  async onLoadStart(host: ProcessorHost, item: ResourceItem): Promise<Texture> {
    // Data that cannot be decoded rejects here, so the load fails and no texture is made.
    const image = await createImageBitmap(await host.fetchBlob(item.url));
    return Texture.fromImage(image, item.resolution);
  }
}

export const binProcessor: Processor<ArrayBuffer> = {
  onLoadStart: (host, item) => host.fetchBytes(item.url),
};

export const textProcessor: Processor<string> = {
  onLoadStart: (host, item) => host.fetchText(item.url),
};

export const jsonProcessor: Processor<unknown> = {
  onLoadStart: async (host, item) => JSON.parse(await host.process(item, "text")),
};

export const xmlProcessor: Processor<Document> = {
  // Unlike JSON.parse, DOMParser does not throw on malformed input: the document it returns then
  // contains a parsererror element.
  onLoadStart: async (host, item) => new DOMParser().parseFromString(await host.process(item, "text"), "text/xml"),
};

export const soundProcessor: Processor<AudioBuffer> = {
  onLoadStart: async (host, item) => decodeSound(await host.fetchBytes(item.url)),
};
