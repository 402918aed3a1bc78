import { FIGHT_MANIFEST_FILE, type GroupProgress, resources } from "@/engine";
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

/** Loads what the game needs before it starts. After a failure it may be called again. */
export async function loadMainGroup(onProgress?: GroupProgress): Promise<void> {
  await loadFightManifest();
  await resources.loadGroup(MAIN_GROUP, onProgress);
}
