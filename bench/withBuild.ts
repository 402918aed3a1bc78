/*
 * Prepares the client and the content, serves them from a sandbox with its database in memory, and
 * stops it however the measurement ends.
 */
import type { Server } from "node:http";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startSandbox } from "@sandbox/server/runtime/startSandbox";
import { ensureClient } from "../tools/build/ensureClient";
import { ensureContent } from "../tools/build/ensureContent";
import { paths } from "../tools/paths";
import { packFirstTexts } from "./packFirstTexts";

/** Serves a build like an operator's, minified and without the driver's hook. Who counts its links brings `http`. */
export async function withBuild<Result>(measure: (url: string) => Promise<Result>, http?: Server): Promise<Result> {
  const [client] = await Promise.all([ensureClient("sandbox"), ensureContent()]);
  // Needs the finished client and the resource folder, hence after both builds.
  await packFirstTexts(client, paths.resources);
  const features = await loadFeatures();
  const sandbox = await startSandbox({
    http,
    client,
    features,
    resourceDir: paths.resources,
    databaseFile: ":memory:",
  });
  try {
    // Without this await, the sandbox would stop while the measurement still runs.
    return await measure(sandbox.url);
  } finally {
    await sandbox.stop();
  }
}
