import { type FileInfo, type FontEntry, type Manifest, parseFileStamp, resourceName, stampOf } from "./formats";
import type { ResourceItem, VersionController } from "./Processor";
import { resourceTypeOf } from "./resourceTypeOf";
import { splitQuery, withoutVersion, withVersion } from "./urls";

/** Where a source leads: to a file, or to one frame of a sheet. */
export interface Location {
  item: ResourceItem;
  frame?: string;
}

const ABSOLUTE_URL = /^(\/|[a-z]+:)/;
const NO_FILES: Manifest = { files: {}, sheets: {}, named: [], fonts: [], groups: {} };

/**
 * Answers questions about the manifest. A source is a resource name ("login_bg_jpg"), a frame ("core_ok_png" or
 * "core_json.core_ok_png"), a path under the root ("icons/1.png") or a URL.
 */
export class Catalog implements VersionController {
  private readonly pathsByName = new Map<string, string>();
  private readonly sheetsByFrame = new Map<string, string>();
  /** A fight asks about the same few sources all the time, and the answers never change. */
  private readonly locations = new Map<string, Location | undefined>();
  private readonly listed = new Map<string, boolean>();

  constructor(
    readonly root = "",
    private readonly manifest = NO_FILES,
  ) {
    const { named, sheets, fonts } = manifest;
    for (const path of [...named, ...Object.keys(sheets), ...fonts.map((font) => font.path)]) {
      this.pathsByName.set(resourceName(path), path);
    }
    for (const [path, frames] of Object.entries(sheets)) {
      for (const frame of frames) this.sheetsByFrame.set(frame, path);
    }
  }

  get fonts(): readonly FontEntry[] {
    return this.manifest.fonts;
  }

  /** A group that the manifest does not list is empty: many screens need no art of their own. */
  group(name: string): readonly string[] {
    return this.manifest.groups[name] ?? [];
  }

  /** Nothing for a source that is known not to exist. An absolute URL outside the root is taken on trust. */
  locate(source: string): Location | undefined {
    if (!this.locations.has(source)) this.locations.set(source, this.findLocation(source));
    return this.locations.get(source);
  }

  has(source: string): boolean {
    if (!this.listed.has(source)) this.listed.set(source, this.isListed(source));
    return this.listed.get(source) === true;
  }

  hasFolder(folder: string): boolean {
    return Object.keys(this.manifest.files).some((path) => path.startsWith(folder));
  }

  /** A file's own hash replaces any other version, so that a new build refetches only what changed. */
  getVirtualUrl(url: string): string {
    const info = this.isUnderRoot(url) ? this.fileInfo(this.pathOf(url)) : undefined;
    return info ? withVersion(withoutVersion(url), info.version) : url;
  }

  private findLocation(source: string): Location | undefined {
    const frame = this.locateFrame(source);
    if (frame) return frame;
    const path = this.pathsByName.get(source) ?? this.pathOf(source);
    if (this.fileInfo(path)) return { item: this.itemAt(path) };
    const isForeign = ABSOLUTE_URL.test(source) && !this.isUnderRoot(source);
    return isForeign ? { item: { url: source, type: resourceTypeOf(source) } } : undefined;
  }

  private isListed(source: string): boolean {
    if (this.pathsByName.has(source) || this.fileInfo(this.pathOf(source))) return true;
    const location = this.locateFrame(source);
    const frames = location && this.manifest.sheets[this.pathOf(location.item.url)];
    return frames?.includes(location?.frame ?? "") ?? false;
  }

  /** A sheet may come in two files, so a frame that the named one lacks is looked for in the others. */
  private locateFrame(source: string): Location | undefined {
    const [first = "", frame = first] = source.split(".");
    const named = frame === first ? undefined : this.pathsByName.get(first);
    const known = named === undefined ? undefined : this.manifest.sheets[named];
    const sheet = known?.includes(frame) ? named : (this.sheetsByFrame.get(frame) ?? (known && named));
    return sheet === undefined ? undefined : { item: this.itemAt(sheet), frame };
  }

  private itemAt(path: string): ResourceItem {
    const type = this.manifest.sheets[path] ? "sheet" : resourceTypeOf(path);
    return { url: this.root + path, type, resolution: this.fileInfo(path)?.resolution };
  }

  private isUnderRoot(url: string): boolean {
    return this.root !== "" && url.startsWith(this.root);
  }

  private pathOf(url: string): string {
    return splitQuery(this.isUnderRoot(url) ? url.slice(this.root.length) : url)[0];
  }

  private fileInfo(path: string): FileInfo | undefined {
    const stamp = stampOf(this.manifest, path);
    return stamp === undefined ? undefined : parseFileStamp(stamp);
  }
}
