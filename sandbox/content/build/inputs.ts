import { existsSync, readFileSync, statSync } from "node:fs";
import { readFile, rm } from "node:fs/promises";
import { isAbsolute, join, relative } from "node:path";
import { MANIFEST_FILE } from "@/engine/resources/formats";
import { type CodeTexts, readCodeTexts } from "./characters";
import { listFiles, listModules, writeAtomically } from "./files";
import { BUILD_FOLDER, CLIENT_FOLDER, CONTENT_FOLDER, PROJECT_ROOT, RESOURCE_FOLDER } from "./locations";
import { hashOf } from "./RecipeCache";

/** All that a plan was made from. */
export interface Inputs {
  /** The project's modules that planning may load, from the root. */
  modules: string[];
  fingerprint: string;
}

interface Stamp extends Inputs {
  files: string;
  hasQuickPictures?: boolean;
}

/** Exists only while all files do. */
export const INPUTS_FILE = join(BUILD_FOLDER, "content-inputs.json");

async function readStamp(): Promise<Stamp | undefined> {
  const text = await readFile(INPUTS_FILE, "utf8").catch(() => undefined);
  return text === undefined ? undefined : JSON.parse(text);
}

/** Whether there is nothing yet that players could be shown, and quick pictures would replace no good ones. */
export async function lacksGoodPictures(): Promise<boolean> {
  return !existsSync(join(RESOURCE_FOLDER, MANIFEST_FILE)) || (await readStamp())?.hasQuickPictures === true;
}

/** Whether every file is there and another build would plan the same ones. */
export async function isUpToDate(isForTests = false): Promise<boolean> {
  const stamp = await readStamp();
  if (!stamp || (stamp.hasQuickPictures && !isForTests)) return false;
  return (
    stamp.files === builtFiles() && stamp.fingerprint === fingerprintOf(stamp.modules, readCodeTexts(CLIENT_FOLDER))
  );
}

/** Gives nothing when a module was saved since this process began, as nobody knows which state of it was loaded. */
export function inputsOf(moduleFiles: readonly string[], codeTexts: CodeTexts): Inputs | undefined {
  const modules = moduleFiles.flatMap(inProject).sort();
  const savedAt = (file: string) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? Infinity;
  const files = [
    ...modules.map((file) => join(PROJECT_ROOT, file)),
    ...listModules(CONTENT_FOLDER).map((file) => join(CONTENT_FOLDER, file)),
  ];
  if (files.some((file) => savedAt(file) > performance.timeOrigin)) return undefined;
  return { modules, fingerprint: fingerprintOf(modules, codeTexts) };
}

export function stampBuild(inputs: Inputs, hasQuickPictures: boolean): Promise<void> {
  const stamp: Stamp = { ...inputs, files: builtFiles(), hasQuickPictures };
  return writeAtomically(INPUTS_FILE, JSON.stringify(stamp));
}

export function removeStamp(): Promise<void> {
  return rm(INPUTS_FILE, { force: true });
}

function builtFiles(): string {
  return hashOf(listFiles(RESOURCE_FOLDER).join());
}

/** A new content module counts too, although nothing has loaded it yet; so do the texts that the fonts are cut to. */
function fingerprintOf(modules: readonly string[], codeTexts: CodeTexts): string {
  const contents = [...modules, "package-lock.json"].map((file) => {
    const path = join(PROJECT_ROOT, file);
    return statSync(path, { throwIfNoEntry: false }) && readFileSync(path, "utf8");
  });
  return hashOf(JSON.stringify([contents, listModules(CONTENT_FOLDER), codeTexts]));
}

/** The packages are known by the lock file instead. */
function inProject(moduleFile: string): string[] {
  if (!isAbsolute(moduleFile)) return [];
  const path = relative(PROJECT_ROOT, moduleFile).replaceAll("\\", "/");
  return isAbsolute(path) || /^(\.\.|node_modules)\//.test(path) ? [] : [path];
}
