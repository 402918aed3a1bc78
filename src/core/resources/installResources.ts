import { LOGIN_MANIFEST_FILE, resources } from "@/engine";
import { LoadingConst } from "../host/LoadingConst";
import { KTXSupport } from "./compressed/KTXSupport";
import { NativeUrlController } from "./NativeUrlController";
import { VyrJsonProcessor } from "./VyrJsonProcessor";

/** A native shell's package brings this table along when it stores its files under other names. */
const NATIVE_VERSION_FILE = "version.json";

/** Prepares resource loading for the whole client. It runs once the stage exists and before anything is loaded. */
export async function installResources(): Promise<void> {
  KTXSupport.setup();
  resources.registerProcessor("json", new VyrJsonProcessor(import.meta.env.VITE_CONFIG_QUOTE_MARKS === "1"));
  if (!LoadingConst.IS_NATIVE) return resources.loadManifest(LoadingConst.res_path, LOGIN_MANIFEST_FILE);

  await resources.loadManifest(LoadingConst.res_path);
  if (resources.has(NATIVE_VERSION_FILE)) {
    NativeUrlController.versionInfo = await resources.loadJson(NATIVE_VERSION_FILE);
    const controller = new NativeUrlController();
    controller.init();
    resources.versionController = controller;
  }
}
