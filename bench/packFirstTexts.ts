import { join } from "node:path";
import { listFiles } from "@sandbox/content/build/files";
import { packWell } from "@sandbox/server/runtime/net/packedFiles";

/** What every player loads. */
const FIRST_TEXTS =
  /^assets\/(index|login|main)-.*\.js$|^(login|fight)_manifest\.json$|^data\/(login_language|language|config_data)\.json$/;

/** An operator's host has packed its files long before a player comes. */
export async function packFirstTexts(...folders: string[]): Promise<void> {
  for (const folder of folders) {
    for (const path of listFiles(folder)) if (FIRST_TEXTS.test(path)) await packWell(join(folder, path));
  }
}
