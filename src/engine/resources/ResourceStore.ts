import type { Processor, ProcessorHost, ResourceItem } from "./Processor";
import { withoutVersion } from "./urls";

interface Entry<Data> {
  item: ResourceItem;
  promise: Promise<Data>;
  loaded?: { data: Data };
}

/** The loaded and loading resources of one type, by URL. */
export class ResourceStore<Data> {
  private readonly entries = new Map<string, Entry<Data>>();
  /** Released while loading or in use; freed by a later sweep, unless asked for again before that. */
  private readonly retired = new Set<string>();

  constructor(
    private readonly host: ProcessorHost,
    public processor: Processor<Data>,
  ) {}

  isLoaded(url: string): boolean {
    return this.entries.get(withoutVersion(url))?.loaded !== undefined;
  }

  get(url: string): Data | undefined {
    return this.entries.get(withoutVersion(url))?.loaded?.data;
  }

  /** All requests for one URL share one load. A failed load is forgotten, so the next request tries again. */
  load(item: ResourceItem): Promise<Data> {
    const key = withoutVersion(item.url);
    this.retired.delete(key);
    const known = this.entries.get(key);
    if (known) return known.promise;

    const entry: Entry<Data> = { item, promise: this.processor.onLoadStart(this.host, item) };
    this.entries.set(key, entry);
    entry.promise.then(
      (data) => {
        entry.loaded = { data };
      },
      () => this.forget(key),
    );
    return entry.promise;
  }

  release(url: string): void {
    const key = withoutVersion(url);
    if (this.entries.has(key)) this.retired.add(key);
    this.sweep();
  }

  private sweep(): void {
    for (const key of this.retired) {
      const entry = this.entries.get(key);
      if (!entry?.loaded || this.processor.isInUse?.(entry.loaded.data)) continue;
      this.forget(key);
      this.processor.onRemoveStart?.(this.host, entry.item, entry.loaded.data);
    }
  }

  private forget(key: string): void {
    this.entries.delete(key);
    this.retired.delete(key);
  }
}
