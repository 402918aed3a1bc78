import { once } from "node:events";
import { availableParallelism } from "node:os";
import { Worker } from "node:worker_threads";
import { pictureFaults } from "../art/pictureFaults";
import { times } from "../art/svg";
import type { Content } from "./defineContent";
import type { ContentModule, LoadModule } from "./findContent";
import { type ModuleVersion, type PlannedPicture, readBack, sketch, summarise } from "./PlannedContent";
import type { RecipeCache } from "./RecipeCache";

/** What the threads share: the modules that lack a summary, and how many of them some thread has taken. */
export interface Share {
  hashes: ReadonlyMap<string, string>;
  missing: readonly string[];
  taken: Int32Array;
}

/** A thread first has to load the build, the icons and the typefaces, which takes as long as some 50 modules. */
const MODULES_WORTH_A_THREAD = 100;

/**
 * A picture's file is known by the hash of its drawing, and drawing takes far longer than planning. So the cache keeps a
 * summary of each module, which has the hashes. The pictures are drawn only after a change, or to make a file that is in
 * no cache.
 */
export class ModuleSummaries {
  /** @param hashes What each module comes from, by its path. */
  constructor(
    private readonly hashes: ReadonlyMap<string, string>,
    private readonly cache: RecipeCache,
    private readonly loadModule: LoadModule,
  ) {}

  readonly load: LoadModule<PlannedPicture> = async (path) => {
    return this.planned(path, await this.stored(path).catch(() => this.make(path)));
  };

  /** Draws nothing, even if there is no summary yet. */
  readonly loadSketch: LoadModule<PlannedPicture> = async (path) => {
    const summary = await this.stored(path).catch(() => undefined);
    if (summary !== undefined) return this.planned(path, summary);
    return { default: sketch(await this.loadContent(path), this.versionOf(path)) };
  };

  /** Makes what is missing, with the help of further threads if it is much. */
  async makeAll(bundleUrl: string): Promise<void> {
    const share: Share = {
      hashes: this.hashes,
      missing: [...this.hashes.keys()].filter((path) => !this.cache.has(this.versionOf(path).hash)),
      taken: new Int32Array(new SharedArrayBuffer(Int32Array.BYTES_PER_ELEMENT)),
    };
    const helpers = Math.min(availableParallelism() - 1, Math.floor(share.missing.length / MODULES_WORTH_A_THREAD));
    const threads = times(helpers, () => once(new Worker(new URL(bundleUrl), { workerData: share }), "exit"));
    await Promise.all([this.makeShare(share), ...threads]);
  }

  /** Takes one module after another, as the other threads do. What fails is left to `load`, which reports it. */
  async makeShare({ missing, taken }: Share): Promise<void> {
    const next = () => missing[Atomics.add(taken, 0, 1)];
    for (let path = next(); path !== undefined; path = next()) await this.make(path).catch(() => {});
  }

  private async make(path: string): Promise<string> {
    const summary = summarise(await this.loadContent(path), this.versionOf(path));
    // A fault must come to light again in the next build.
    if (pictureFaults.count === 0) await this.cache.store(this.versionOf(path).hash, summary);
    return summary;
  }

  private async stored(path: string): Promise<string> {
    return String(await this.cache.read(this.versionOf(path).hash));
  }

  private async planned(path: string, text: string): Promise<ContentModule<PlannedPicture>> {
    return { default: await readBack(text, () => this.loadContent(path)) };
  }

  private async loadContent(path: string): Promise<Content> {
    return (await this.loadModule(path)).default ?? {};
  }

  private versionOf(path: string): ModuleVersion {
    return { file: `sandbox/content/${path}`, hash: this.hashes.get(path) ?? "" };
  }
}
