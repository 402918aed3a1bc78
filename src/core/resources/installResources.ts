import { LOGIN_MANIFEST_FILE, MANIFEST_FILE, resources, type Stage } from "@/engine";
import { LoadingConst } from "../host/LoadingConst";
import { KTXSupport } from "./compressed/KTXSupport";
import { NativeUrlController } from "./NativeUrlController";
import { VyrJsonProcessor } from "./VyrJsonProcessor";

/** A native shell's package brings this table along when it stores its files under other names. */
const NATIVE_VERSION_FILE = "version.json";

/**
 * Prepares resource loading for the whole client, before anything is loaded. The list of files travels while the stage
 * is made.
 */
export async function installResources(stage: Promise<Stage>): Promise<void> {
  resources.registerProcessor("json", new VyrJsonProcessor(import.meta.env.VITE_CONFIG_QUOTE_MARKS === "1"));
  const manifest = LoadingConst.IS_NATIVE ? MANIFEST_FILE : LOGIN_MANIFEST_FILE;
  await Promise.all([resources.loadManifest(LoadingConst.res_path, manifest), stage]);
  KTXSupport.setup();
  if (LoadingConst.IS_NATIVE && resources.has(NATIVE_VERSION_FILE)) {
    NativeUrlController.versionInfo = await resources.loadJson(NATIVE_VERSION_FILE);
    const controller = new NativeUrlController();
    controller.init();
    resources.versionController = controller;
  }
}
