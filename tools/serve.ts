/*
 * Starts the sandbox for local play, with an optional first screen while the rest is still
 * loading. Preparing the site, opening the sandbox and showing that screen run side by side, and
 * the sandbox starts when all three are done. The HTTP server made for the first screen is passed
 * on to that start.
 */
import { mkdirSync } from "node:fs";
import { createServer } from "node:http";
import { dirname, join } from "node:path";
import type { ServerFeature } from "@sandbox/server/runtime/api/defineServerFeature";
import type { openSandbox, SandboxOptions } from "@sandbox/server/runtime/startSandbox";
import { paths } from "./paths";
import { CommandError } from "./run";
import { showFirstScreen } from "./showFirstScreen";

const DEFAULT_PORT = 8080;

type Site = Pick<SandboxOptions, "client" | "http" | "prepareClient" | "prepareResource">;

interface GameServerCode {
  openSandbox: typeof openSandbox;
  features: Record<string, ServerFeature>;
}

/**
 * Runs the sandbox for a person, with the settings `PORT` and `SANDBOX_DB`, until the process is told to stop.
 * @param firstScreen Resolves when that can be shown, if it can be before all else is ready.
 */
export async function serve(
  prepareSite: () => Promise<Site>,
  loadServer: () => Promise<GameServerCode>,
  firstScreen?: Promise<unknown>,
): Promise<string> {
  // An empty `PORT` counts as unset, because `||` is used. A word gives NaN, which the next line
  // refuses.
  const port = Number(process.env.PORT || DEFAULT_PORT);
  if (!Number.isInteger(port)) throw new CommandError("PORT must be a number.");
  const databaseFile = process.env.SANDBOX_DB || join(paths.root, "sandbox.db");
  mkdirSync(dirname(databaseFile), { recursive: true });

  const http = firstScreen && createServer();
  const opened = loadServer().then(({ openSandbox, features }) => openSandbox({ databaseFile, features }));
  const showEarly = async () => {
    await firstScreen;
    const shown = http && (await showFirstScreen(http, port).catch(explained(port)));
    if (shown) tellAddress(shown.url);
    // Waits for the opened sandbox but not for the site, which may still be in preparation.
    shown?.letIn((await opened).answerEarly);
    return shown;
  };
  // Awaiting these in turn would hold the first screen back until the slower work was done.
  const [site, { start }, shown] = await Promise.all([prepareSite(), opened, showEarly()]);
  const sandbox = await start({ http, ...site, port, resourceDir: paths.resources }).catch(explained(port));
  // Each handler runs once, so a second Ctrl+C gets Node's default and ends the process even if
  // stopping hangs, unless something else listens.
  for (const signal of ["SIGINT", "SIGTERM"]) process.once(signal, () => sandbox.stop().then(() => process.exit()));
  // The address was already printed with the first screen, so it is told only in the other case.
  if (shown) shown.handOver();
  else tellAddress(sandbox.url);
  return sandbox.url;
}

/**
 * Made for `catch`: it throws in either case, and only a port in use is reworded.
 */
const explained = (port: number) => (error: NodeJS.ErrnoException) => {
  throw error.code === "EADDRINUSE" ? new CommandError(`Port ${port} is in use. Choose another with PORT.`) : error;
};

function tellAddress(url: string): void {
  console.log(`\nPlay at             ${url}/`);
  console.log(`With all unlocked   ${url}/?openId=veteran`);
}
