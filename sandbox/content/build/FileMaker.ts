import { availableParallelism } from "node:os";
import { join } from "node:path";
import { MANIFEST_FILE } from "@/engine/resources/formats";
import { times } from "../art/svg";
import { writeAtomically } from "./files";
import { DATA_FOLDER, type Output, type Plan } from "./Plan";
import type { Entry } from "./Section";
import { bytesOf, compare, type OnProgress, removeFiles, writeManifest } from "./writePlan";

/** The others are left to the game, whose first minute this is. */
const BACKGROUND_SLOTS = Math.ceil(availableParallelism() / 2);

/** Makes a plan's files while the game runs: at once what somebody asks for, and the others whenever nobody waits. */
export class FileMaker {
  private readonly outputs: Map<string, Entry<Output>>;
  private readonly made = new Map<string, Promise<void>>();
  private asked: Promise<unknown> = Promise.resolve();
  private faults = 0;

  private constructor(
    private readonly folder: string,
    wanted: readonly Entry<Output>[],
  ) {
    this.outputs = new Map(wanted.map((output) => [output.key, output]));
  }

  /** Writes the manifest and the data. From then on, whatever file is there is right, however this process ends. */
  static async open(plan: Plan, folder: string): Promise<FileMaker> {
    const { wanted, outdated } = await compare(plan, folder);
    // The old manifest goes first of all, or it would vouch for the new data if this process ended here.
    await removeFiles(folder, [MANIFEST_FILE]);
    await removeFiles(folder, outdated);
    const maker = new FileMaker(folder, wanted);
    await Promise.all(wanted.filter(({ key }) => key.startsWith(DATA_FOLDER)).map(({ key }) => maker.make(key)));
    await writeManifest(plan, folder);
    return maker;
  }

  /** Resolves when the file is there, if the plan has it. */
  ask(path: string): Promise<void> {
    const file = this.make(path);
    this.asked = Promise.all([this.asked, file]);
    return file;
  }

  /** Makes what is left, in the given order. Gives whether every file could be made. */
  async makeRest(paths: Iterable<string>, onProgress: OnProgress): Promise<boolean> {
    const queue = [...paths].filter((path) => this.outputs.has(path) && !this.made.has(path));
    const total = queue.length;
    let done = 0;
    await Promise.all(
      times(BACKGROUND_SLOTS, async () => {
        for (let path = queue.shift(); path !== undefined; path = queue.shift()) {
          await this.nobodyWaits();
          await this.make(path);
          onProgress(++done, total);
        }
      }),
    );
    return this.faults === 0;
  }

  private make(path: string): Promise<void> {
    const output = this.outputs.get(path);
    if (!output) return Promise.resolve();
    const file = this.made.get(path) ?? this.write(output);
    this.made.set(path, file);
    return file;
  }

  /** A file that cannot be made stays away, and the client shows its placeholder. */
  private async write(output: Entry<Output>): Promise<void> {
    try {
      await writeAtomically(join(this.folder, output.key), await bytesOf(output));
    } catch (error) {
      this.faults++;
      console.error(error instanceof Error ? error.message : error);
    }
  }

  private async nobodyWaits(): Promise<void> {
    for (let last: unknown; last !== this.asked; ) {
      last = this.asked;
      await last;
    }
  }
}
