/*
 * Runs as a child process that plans the content of all modules, writes only the outputs under the
 * data folder, and ends itself. References are not checked, so a broken one elsewhere does not
 * stop the tables.
 */
import { join } from "node:path";
import { pictureFaults } from "../art/pictureFaults";
import { type Bundle, hashContentModules } from "./Bundle";
import { encoderVersion } from "./encoderVersion";
import { writeAtomically } from "./files";
import { findContent, type LoadModule } from "./findContent";
import { CACHE_FOLDER, TABLES_FOLDER } from "./locations";
import { ModuleSummaries } from "./ModuleSummaries";
import { DATA_FOLDER } from "./Plan";
import { planFiles } from "./planContent";
import { RecipeCache } from "./RecipeCache";
import { bytesOf } from "./writePlan";

/** Makes the texts and tables in a folder of their own, whatever the state of the other content. Nothing is drawn. */
export async function makeTables(bundle: Bundle, loadModule: LoadModule): Promise<void> {
  process.once("disconnect", () => process.exit(1));
  pictureFaults.areTolerated = true;
  const cache = new RecipeCache(CACHE_FOLDER, encoderVersion());
  const { loadSketch } = new ModuleSummaries(hashContentModules(bundle), cache, loadModule);
  // Without code texts no fonts are planned. Pictures and sounds do get planned, but `bytesOf` is
  // asked for the tables alone.
  const { plan } = planFiles(await findContent(loadSketch), cache);
  const tables = plan.outputs.entries().filter(({ key }) => key.startsWith(DATA_FOLDER));
  const write = async (table: (typeof tables)[number]) =>
    writeAtomically(join(TABLES_FOLDER, table.key), await bytesOf(table));
  await Promise.all(tables.map(write));
  // The "disconnect" listener would otherwise keep the process alive.
  process.exit();
}
