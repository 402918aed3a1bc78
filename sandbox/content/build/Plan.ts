import { type FontEntry, fileStamp, type Manifest, resourceName, splitPath } from "@/engine/resources/formats";
import { ContentError } from "./ContentError";
import { type Artifact, hashOf, type RecipeCache } from "./RecipeCache";
import { type Entry, Section } from "./Section";

export interface Output {
  artifact: Artifact;
  /** Image pixels per design pixel, for a picture. */
  resolution?: number;
}

/** Texts and tables. The game server reads them before it starts, and they take no time. */
export const DATA_FOLDER = "data/";

const VERSION_BYTES = 3;
/** Figures and maps are thousands of small files. With one version for each folder, the manifest is a third smaller. */
const CHANGES_AS_ONE = /^(avatar|figure|bones|map|map_pc)\/./;

/** Versions are half of the manifest, and nothing packs them, so they are written as briefly as can be. */
const versionOf = (hash: string) => Buffer.from(hash, "hex").toString("base64url", 0, VERSION_BYTES);

/** Every file that a build will write and how the client finds it. Planning draws nothing, so it is quick. */
export class Plan {
  readonly outputs = new Section<Output>("file");
  readonly fonts: FontEntry[] = [];
  private readonly paths = new Section<string>("resource");
  private readonly sheets: Manifest["sheets"] = {};
  private readonly frames = new Set<string>();
  private readonly groups = new Map<string, Set<string>>();

  constructor(readonly cache: RecipeCache) {}

  add(path: string, output: Output, file: string): void {
    if (path.split(/[/\\]/).some((step) => step === "" || step === "..")) {
      throw new ContentError(`${file}: "${path}" is not a path inside the resource folder`);
    }
    this.outputs.add(path, output, file);
  }

  /** Lets the client ask for a file by name; gives that name. */
  name(path: string, file: string): string {
    this.paths.add(resourceName(path), path, file);
    return resourceName(path);
  }

  /** @param knownAs The name before the dot when its frames are asked for. */
  nameSheet(path: string, frames: string[], file: string, knownAs = resourceName(path)): string {
    this.sheets[path] = frames;
    for (const frame of frames) this.frames.add(frame).add(`${knownAs}.${frame}`);
    return this.name(path, file);
  }

  addToGroup(group: string | number, member: string): void {
    this.groups.set(String(group), (this.groups.get(String(group)) ?? new Set<string>()).add(member));
  }

  hasFile(pathOrName: string): boolean {
    return this.outputs.has(pathOrName) || this.paths.has(pathOrName);
  }

  hasFrame(name: string): boolean {
    return this.frames.has(name);
  }

  /** Lists all files, or only some, with the groups that need no others. */
  manifest(isListed: (output: Entry<Output>) => boolean = () => true): Manifest {
    const outputs = this.outputs.entries().filter(isListed);
    const files: Manifest["files"] = {};
    const hashesInFolders = new Map<string, string>();
    for (const { key, value } of outputs) {
      const [folder, name] = splitPath(key);
      const { hash } = value.artifact;
      files[folder] ??= {};
      if (CHANGES_AS_ONE.test(folder)) hashesInFolders.set(folder, (hashesInFolders.get(folder) ?? "") + hash);
      files[folder][name] = fileStamp(hashesInFolders.has(folder) ? "" : versionOf(hash), value.resolution);
    }
    for (const [folder, hashes] of hashesInFolders) files[folder] = { "": versionOf(hashOf(hashes)), ...files[folder] };
    const listed = new Set(outputs.map(({ key }) => key));
    const named = this.paths.entries().filter(({ value }) => listed.has(value));
    const members = new Set([...listed, ...named.map(({ key }) => key)]);
    const fonts = this.fonts.filter(({ path }) => listed.has(path));
    const listedElsewhere = new Set([...Object.keys(this.sheets), ...fonts.map(({ path }) => path)]);
    const groups = [...this.groups].map(([group, all]): [string, string[]] => [group, [...all]]);
    return {
      files,
      sheets: Object.fromEntries(Object.entries(this.sheets).filter(([path]) => listed.has(path))),
      named: named.map(({ value }) => value).filter((path) => !listedElsewhere.has(path)),
      fonts,
      groups: Object.fromEntries(groups.filter(([, all]) => all.every((member) => members.has(member)))),
    };
  }
}
