import { type GroupProgress, resources } from "@/engine";
import { LoadingConst } from "../host/LoadingConst";

const MAIN_GROUP = "main";

let manifest: Promise<void> | undefined;

/** The login screens begin with a list of their own files alone. */
export function loadWholeManifest(): Promise<void> {
  manifest ??= resources.loadManifest(LoadingConst.res_path).catch((error: unknown) => {
    manifest = undefined;
    throw error;
  });
  return manifest;
}

/** Loads what the game needs before it starts. After a failure it may be called again. */
export async function loadMainGroup(onProgress?: GroupProgress): Promise<void> {
  await loadWholeManifest();
  await resources.loadGroup(MAIN_GROUP, onProgress);
}
