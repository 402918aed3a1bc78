import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { writeAtomically } from "./files";

/** The bytes of a recipe: known by the hash of all that goes into them, and made only when somebody asks. */
export interface Artifact {
  hash: string;
  bytes(): Promise<Buffer>;
}

/** Keeps what recipes yield on disk, by content hash. Any number of builds and checkouts may share one folder. */
export class RecipeCache {
  private readonly running = new Map<string, Promise<Buffer>>();

  /** @param salt Changes whenever equal recipes may yield other bytes. */
  constructor(
    private readonly folder: string,
    private readonly salt: string,
  ) {}

  artifact(recipe: unknown, make: () => Promise<Buffer>): Artifact {
    const hash = hashOf(this.salt + JSON.stringify(recipe));
    const makeAndStore = async () => {
      const bytes = await make();
      await this.store(hash, bytes);
      return bytes;
    };
    const bytes = () => {
      const result =
        this.running.get(hash) ??
        this.read(hash)
          .catch(makeAndStore)
          .finally(() => this.running.delete(hash));
      this.running.set(hash, result);
      return result;
    };
    return { hash, bytes };
  }

  /**
   * For a recipe that takes long to write down. Until its bytes are needed, a version stands for it, which changes
   * whenever the recipe may have.
   */
  lateArtifact(version: unknown, recipe: () => Promise<unknown>, make: () => Promise<Buffer>): Artifact {
    return {
      hash: hashOf(this.salt + JSON.stringify(version)),
      bytes: async () => this.artifact(await recipe(), make).bytes(),
    };
  }

  read(hash: string): Promise<Buffer> {
    return readFile(this.fileOf(hash));
  }

  has(hash: string): boolean {
    return existsSync(this.fileOf(hash));
  }

  store(hash: string, bytes: Buffer | string): Promise<void> {
    return writeAtomically(this.fileOf(hash), bytes);
  }

  private fileOf(hash: string): string {
    return join(this.folder, hash.slice(0, 2), hash);
  }
}

/** JSON is as cheap to write as to look up, so it bypasses the cache. */
export function jsonArtifact(value: unknown): Artifact {
  return textArtifact(JSON.stringify(value));
}

/** One JSON value to a line. */
export function linesArtifact(values: readonly unknown[]): Artifact {
  return textArtifact(values.map((value) => JSON.stringify(value)).join("\n"));
}

function textArtifact(text: string): Artifact {
  return { hash: hashOf(text), bytes: async () => Buffer.from(text) };
}

export function hashOf(content: string): string {
  return createHash("sha1").update(content).digest("hex");
}
