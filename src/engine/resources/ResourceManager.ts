import { Texture } from "../display/Texture";
import { Catalog } from "./Catalog";
import { FetchQueue } from "./FetchQueue";
import { FontProcessor } from "./FontProcessor";
import { MANIFEST_FILE, type Manifest } from "./formats";
import { KtxProcessor } from "./ktx/KtxProcessor";
import { missingAssets } from "./missingAssets";
import type {
  Processor,
  ProcessorHost,
  ResourceItem,
  ResourceType,
  ResourceTypes,
  VersionController,
} from "./Processor";
import { placeholderTexture } from "./placeholderTexture";
import { binProcessor, ImageProcessor, jsonProcessor, soundProcessor, textProcessor, xmlProcessor } from "./processors";
import { ResourceStore } from "./ResourceStore";
import { SheetProcessor } from "./SheetProcessor";
import { SpriteSheet } from "./SpriteSheet";

export type GroupProgress = (loaded: number, total: number) => void;

type Stores<Types extends ResourceType = ResourceType> = { [Type in Types]?: ResourceStore<ResourceTypes[Type]> };

/**
 * Loads and keeps the game's files. Wherever a `source` is asked for, it is a resource name ("login_bg_jpg"), a frame
 * of a sheet ("core_ok_png" or "core_json.core_ok_png"), a path under the root or a URL.
 */
export class ResourceManager implements ProcessorHost {
  /** Replaces the manifest's hashes as the way from a URL to the stored file. */
  versionController?: VersionController;

  private catalog = new Catalog();
  private readonly queue = new FetchQueue();
  private readonly fonts = new FontProcessor();
  private readonly stores: Stores = {};
  private readonly heldGroups = new Set<string>();
  /** The sources that `loadTexture` has brought. Nobody releases these by name. */
  private readonly unowned = new Set<string>();
  private pending = 0;

  constructor() {
    this.registerProcessor("bin", binProcessor);
    this.registerProcessor("text", textProcessor);
    this.registerProcessor("bitmapFont", textProcessor);
    this.registerProcessor("json", jsonProcessor);
    this.registerProcessor("xml", xmlProcessor);
    this.registerProcessor("sound", soundProcessor);
    this.registerProcessor("image", new ImageProcessor());
    this.registerProcessor("ktx", new KtxProcessor());
    this.registerProcessor("etc1.ktx", new KtxProcessor());
    this.registerProcessor("sheet", new SheetProcessor());
    this.registerProcessor("font", this.fonts);
  }

  get root(): string {
    return this.catalog.root;
  }

  /** How many loads have not ended yet; 0 means quiet. */
  get inFlight(): number {
    const isFontLoading = globalThis.document?.fonts.status === "loading";
    return this.pending + Number(isFontLoading);
  }

  get parallelLimit(): number {
    return this.queue.limit;
  }

  set parallelLimit(limit: number) {
    this.queue.limit = limit;
  }

  /** Serves a type from now on; what is loaded already stays. */
  registerProcessor<Type extends ResourceType>(type: Type, processor: Processor<ResourceTypes[Type]>): void {
    const stores: Stores<Type> = this.stores;
    const store = stores[type] ?? new ResourceStore(this, processor);
    store.processor = processor;
    stores[type] = store;
  }

  /**
   * What is loaded already stays when another manifest takes over.
   * @param root The folder that holds the manifest, ending in "/".
   */
  async loadManifest(root: string, file = MANIFEST_FILE): Promise<void> {
    // A manifest is the one file without a version in its URL.
    const text = await this.track(this.queue.fetchText(root + file, { cache: "no-cache" }));
    this.useManifest(root, JSON.parse(text));
  }

  useManifest(root: string, manifest: Manifest): void {
    this.catalog = new Catalog(root, manifest);
    for (const font of this.catalog.fonts) {
      this.fonts.declare(root + font.path, this.virtualUrl(root + font.path), font);
    }
  }

  /** Whether the manifest lists the source. Nothing is fetched. */
  has(source: string): boolean {
    return this.catalog.has(source);
  }

  /** Whether any file lies in a folder ("map/") of the root, or below it. */
  hasFolder(folder: string): boolean {
    return this.catalog.hasFolder(folder);
  }

  /** The file behind a source (for a frame, its sheet). */
  getItem(source: string): ResourceItem | undefined {
    return this.catalog.locate(source)?.item;
  }

  /** A loaded resource; nothing while it is not loaded. The type defaults to the file's own. */
  get(source: string): unknown;
  get<Type extends ResourceType>(source: string, type: Type): ResourceTypes[Type] | undefined;
  get(source: string, type?: ResourceType): unknown {
    const location = this.catalog.locate(source);
    if (!location) return undefined;
    const { item, frame } = location;
    if (frame !== undefined) return this.storeOf("sheet").get(item.url)?.getTexture(frame);
    return this.storeOf(type ?? item.type).get(item.url);
  }

  /** A loaded JSON file. Its shape is the caller's word: the content build wrote it from the same types. */
  getJson<Shape>(source: string): Shape | undefined {
    return this.get(source, "json") as Shape | undefined;
  }

  getTexture(source: string): Texture | undefined {
    return this.get(source, "image");
  }

  /** Rejects when the source does not exist or cannot be loaded; asking again tries again. */
  load(source: string): Promise<unknown>;
  load<Type extends ResourceType>(source: string, type: Type): Promise<ResourceTypes[Type]>;
  async load(source: string, type?: ResourceType): Promise<unknown> {
    const location = this.catalog.locate(source);
    if (!location) throw new Error(`There is no resource "${source}"`);
    const { item, frame } = location;
    if (frame === undefined) return this.loadItem({ ...item, type: type ?? item.type });

    const texture = (await this.loadItem({ ...item, type: "sheet" })).getTexture(frame);
    if (!texture) throw new Error(`${item.url} has no frame "${frame}"`);
    return texture;
  }

  loadJson<Shape>(source: string): Promise<Shape> {
    return this.load(source, "json") as Promise<Shape>;
  }

  /** Never rejects: a picture that cannot be had is reported, and a placeholder stands in for it. */
  async loadTexture(source: string): Promise<Texture> {
    try {
      const texture = await this.load(source, "image");
      this.unowned.add(source);
      return texture;
    } catch {
      missingAssets.report("picture", source);
      return this.standInFor(source);
    }
  }

  /** A label tells developers of a picture that does not exist. One that the network withholds only leaves a gap. */
  standInFor(source: string): Texture {
    return placeholderTexture(this.has(source) ? "" : source);
  }

  isGroupLoaded(name: string): boolean {
    return this.catalog.group(name).every((source) => {
      const item = this.getItem(source);
      return item !== undefined && this.storeOf(item.type).isLoaded(item.url);
    });
  }

  /** The loaded pictures of a group, and the images of its sheets. */
  imagesOfGroup(name: string): Texture[] {
    return this.catalog.group(name).flatMap((source) => {
      const loaded = this.get(source);
      const image = loaded instanceof SpriteSheet ? loaded.image : loaded;
      return image instanceof Texture ? [image] : [];
    });
  }

  /** Holds a group as `loadGroup` does, if its members are all there already. Answers whether they are. */
  holdGroup(name: string): boolean {
    if (!this.isGroupLoaded(name)) return false;
    void this.loadGroup(name);
    return true;
  }

  /** Rejects, once every member has ended, when any failed. Asking again loads only what is still lacking. */
  async loadGroup(name: string, onProgress?: GroupProgress): Promise<void> {
    const sources = this.catalog.group(name);
    this.heldGroups.add(name);
    let loaded = 0;
    const results = await Promise.allSettled(
      sources.map(async (source) => {
        await this.load(source);
        loaded++;
        onProgress?.(loaded, sources.length);
      }),
    );
    const errors = results.flatMap((result) => (result.status === "rejected" ? [result.reason] : []));
    if (errors.length > 0) throw new AggregateError(errors, `The group "${name}" failed to load: ${errors.join("; ")}`);
  }

  /** Frees a resource. A picture that is still shown stays until a later release finds it unused. */
  release(source: string): void {
    const item = this.getItem(source);
    if (!item) return;
    for (const store of Object.values(this.stores)) store.release(item.url);
  }

  /** Releases a group's members, except those that another loaded group lists too. */
  releaseGroup(name: string): void {
    this.heldGroups.delete(name);
    this.releaseUnlessHeld(this.catalog.group(name));
  }

  /** Releases what `loadTexture` has brought, except what is shown or belongs to a loaded group. */
  releaseUnshown(): void {
    const unshown = [...this.unowned].filter((source) => !this.getTexture(source)?.showCount);
    for (const source of unshown) this.unowned.delete(source);
    this.releaseUnlessHeld(unshown);
  }

  fetchBytes(url: string): Promise<ArrayBuffer> {
    return this.queue.fetchBytes(this.virtualUrl(url));
  }

  fetchText(url: string): Promise<string> {
    return this.queue.fetchText(this.virtualUrl(url));
  }

  fetchBlob(url: string): Promise<Blob> {
    return this.queue.fetchBlob(this.virtualUrl(url));
  }

  process<Type extends ResourceType>(item: ResourceItem, type: Type): Promise<ResourceTypes[Type]> {
    return this.storeOf(type).processor.onLoadStart(this, item);
  }

  private releaseUnlessHeld(sources: readonly string[]): void {
    const fileOf = (source: string) => this.getItem(source)?.url;
    const held = new Set([...this.heldGroups].flatMap((group) => this.catalog.group(group).map(fileOf)));
    for (const source of sources) {
      if (!held.has(fileOf(source))) this.release(source);
    }
  }

  private loadItem<Type extends ResourceType>(item: ResourceItem<Type>): Promise<ResourceTypes[Type]> {
    return this.track(this.storeOf(item.type).load(item));
  }

  private track<Data>(load: Promise<Data>): Promise<Data> {
    this.pending++;
    return load.finally(() => this.pending--);
  }

  private virtualUrl(url: string): string {
    return (this.versionController ?? this.catalog).getVirtualUrl(url);
  }

  private storeOf<Type extends ResourceType>(type: Type): ResourceStore<ResourceTypes[Type]> {
    const stores: Stores<Type> = this.stores;
    const store = stores[type];
    if (!store) throw new Error(`No processor serves the resource type "${type}"`);
    return store;
  }
}
