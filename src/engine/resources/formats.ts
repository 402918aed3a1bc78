/** The files that the content build writes and the client reads. Pure: both sides import it. */

export const MANIFEST_FILE = "manifest.json";

/** The parts of the manifest that the login screens and the first fight need. The whole grows with every feature. */
export const LOGIN_MANIFEST_FILE = "login_manifest.json";
export const FIGHT_MANIFEST_FILE = "fight_manifest.json";

/** The texts and tables that the features read as they start. */
export const DATA_GROUP = "data";

/** What the map shows, and the features can start without. */
export const MAP_GROUP = "map";

/** What comes with the features that start once the fight has begun. */
export const SECOND_WAVE_GROUP = "secondWave";

/** What most screens share and the main screen does without: it loads with the first frame or pop-up that opens. */
export const SCREENS_GROUP = "screens";

/**
 * The index of everything under the resource root. It is fetched before the game starts, so nothing is said twice:
 * files are listed by folder, and a resource's name follows from its file name (see {@link resourceName}).
 */
export interface Manifest {
  /**
   * Folder ("icons/goods/", or "" for the root) → file name → {@link fileStamp}. Lists every file that exists. Where
   * the files of a folder share a version, it stands once, under "".
   */
  files: Record<string, Record<string, string>>;
  /** Path of a sheet description ("sheets/core.json") → the names of its frames ("core_blank_png"). */
  sheets: Record<string, string[]>;
  /** Paths of the other files that can be asked for by name: "ui/login_bg.jpg" is "login_bg_jpg". */
  named: string[];
  /** Font faces, each a named resource ("body_woff2"). One that no group lists loads when a text first needs it. */
  fonts: FontEntry[];
  /** Group name → resource names ("core_json", "login_bg_jpg") or paths of files. */
  groups: Record<string, string[]>;
}

export interface FontEntry {
  path: string;
  family: string;
  /** A CSS font weight; "400" when absent. */
  weight?: string;
  /** A CSS unicode range, for a family that comes in several files. */
  unicodeRange?: string;
}

/** A sheet's description. All its numbers are pixels of the image; divide by `resolution` for design pixels. */
export interface SheetData {
  /** The image, relative to the description. */
  file: string;
  /** Image pixels per design pixel; 1 when absent. */
  resolution?: number;
  /** Set when "a.png" also exists in ETC1, as "a.ktx" with its alpha (in the red channel) in "a_alpha.ktx". */
  etc?: boolean;
  frames: Record<string, SheetFrame>;
}

export interface SheetFrame {
  /** The place in the image of what is left after trimming. */
  x: number;
  y: number;
  w: number;
  h: number;
  /** Where the trimmed part lies in the whole picture, and the whole picture's size; absent when untrimmed. */
  offX?: number;
  offY?: number;
  sourceW?: number;
  sourceH?: number;
  /** The stretchable middle, as "left,top,width,height" in whole numbers. A frame with a grid is never trimmed. */
  scale9grid?: string;
}

/** What the manifest knows of one file. */
export interface FileInfo {
  /** A short hash of the content (five or six characters are plenty), sent as "?v=". */
  version: string;
  /** Image pixels per design pixel, for a picture. */
  resolution: number;
}

/** A file's entry in the manifest: "k3Xa9", or "k3Xa9@2" for a picture drawn at twice the design size. */
export function fileStamp(version: string, resolution = 1): string {
  return resolution === 1 ? version : `${version}@${resolution}`;
}

/** The whole stamp of a file that the manifest lists. */
export function stampOf({ files }: Manifest, path: string): string | undefined {
  const [folder, file] = splitPath(path);
  const { "": shared = "", [file]: own } = files[folder] ?? {};
  return typeof own === "string" ? shared + own : undefined;
}

export function parseFileStamp(stamp: string): FileInfo {
  const [version = "", resolution = "1"] = stamp.split("@");
  return { version, resolution: Number(resolution) };
}

/** "icons/goods/1.png" → ["icons/goods/", "1.png"]. */
export function splitPath(path: string): [folder: string, file: string] {
  const cut = path.lastIndexOf("/") + 1;
  return [path.slice(0, cut), path.slice(cut)];
}

/** The name a file is asked for by: "sheets/core.json" → "core_json". */
export function resourceName(path: string): string {
  return splitPath(path)[1].replaceAll(".", "_");
}

/** The JSON resource that tells how many frames each effect strip holds, by the strip's name. */
export const STRIP_FRAMES = "strip_frames";
