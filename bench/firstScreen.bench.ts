/*
 * Builds the client and the content, starts a sandbox server with an in-memory database, and opens
 * its page in a browser. The script paths requested there are then looked up in the client folder,
 * where each file is gzipped by itself and the sizes are added up.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startSandbox } from "@sandbox/server/runtime/startSandbox";
import { defineBench } from "../tools/bench/defineBench";
import { withPage } from "../tools/browser/withPage";
import { ensureClient } from "../tools/build/ensureClient";
import { ensureContent } from "../tools/build/ensureContent";
import { paths } from "../tools/paths";

const LIMIT_KB = 200;

/** Every script that a browser fetches while the login service has yet to answer, the sandbox's small SDK included. */
export default defineBench(async () => {
  const [client] = await Promise.all([ensureClient("sandbox"), ensureContent()]);
  const features = await loadFeatures();
  const sandbox = await startSandbox({ client, features, resourceDir: paths.resources, databaseFile: ":memory:" });
  const scripts = await withPage(async (page) => {
    // A set of paths counts a script once, even if it is requested again or with another query.
    const fetched = new Set<string>();
    page.on("request", (request) => fetched.add(new URL(request.url()).pathname));
    // The handler only resolves the promise and neither answers nor forwards the request, so the
    // login stays pending and nothing that depends on its answer is fetched.
    const asksLoginService = new Promise((resolve) => page.route(`${sandbox.url}/login/**`, resolve));
    await page.goto(sandbox.url);
    await page.waitForSelector("canvas");
    await Promise.race([asksLoginService, page.waitForLoadState("networkidle")]);
    return [...fetched].filter((path) => path.endsWith(".js"));
  }).finally(sandbox.stop);

  const bytes = scripts.reduce((sum, path) => sum + gzipSync(readFileSync(join(client, path))).length, 0);
  return [{ name: "Gzipped script to the first screen", value: bytes / 1000, unit: "KB", limit: LIMIT_KB }];
});
