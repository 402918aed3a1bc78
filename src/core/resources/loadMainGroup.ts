import { DATA_GROUP, FIGHT_MANIFEST_FILE, type GroupProgress, resources } from "@/engine";
import { LoadingConst } from "../host/LoadingConst";

const MAIN_GROUP = "main";

let manifest: Promise<void> | undefined;

/** The login screens begin with a list of their own files alone, and the second wave brings the whole one. */
export function loadFightManifest(): Promise<void> {
  manifest ??= resources.loadManifest(LoadingConst.res_path, FIGHT_MANIFEST_FILE).catch((error: unknown) => {
    manifest = undefined;
    throw error;
  });
  return manifest;
}

/** Loads what the features need before they start. After a failure it may be called again, as the next. */
export async function loadData(): Promise<void> {
  await loadFightManifest();
  await resources.loadGroup(DATA_GROUP);
}

/** Loads the data, and what else the game needs before it shows. */
export async function loadMainGroup(onProgress?: GroupProgress): Promise<void> {
  await loadFightManifest();
  await Promise.all([resources.loadGroup(DATA_GROUP), resources.loadGroup(MAIN_GROUP, onProgress)]);
}
