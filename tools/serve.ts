import { mkdirSync } from "node:fs";
import { dirname, join } from "node:path";
import type { ServerFeature } from "@sandbox/server/runtime/api/defineServerFeature";
import type { SandboxOptions, startSandbox } from "@sandbox/server/runtime/startSandbox";
import { paths } from "./paths";
import { CommandError } from "./run";

const DEFAULT_PORT = 8080;

type Site = Pick<SandboxOptions, "client" | "http" | "prepareResource">;

interface GameServerCode {
  startSandbox: typeof startSandbox;
  features: Record<string, ServerFeature>;
}

/** Runs the sandbox for a person, with the settings `PORT` and `SANDBOX_DB`, until the process is told to stop. */
export async function serve(
  prepareSite: () => Promise<Site>,
  loadServer: () => Promise<GameServerCode>,
): Promise<string> {
  const port = Number(process.env.PORT || DEFAULT_PORT);
  if (!Number.isInteger(port)) throw new CommandError("PORT must be a number.");
  const databaseFile = process.env.SANDBOX_DB || join(paths.root, "sandbox.db");
  mkdirSync(dirname(databaseFile), { recursive: true });

  const [site, { startSandbox, features }] = await Promise.all([prepareSite(), loadServer()]);
  const options = { ...site, port, databaseFile, resourceDir: paths.resources, features };
  const sandbox = await startSandbox(options).catch((error: NodeJS.ErrnoException) => {
    throw error.code === "EADDRINUSE" ? new CommandError(`Port ${port} is in use. Choose another with PORT.`) : error;
  });
  for (const signal of ["SIGINT", "SIGTERM"]) process.once(signal, () => sandbox.stop().then(() => process.exit()));

  console.log(`\nPlay at             ${sandbox.url}/`);
  console.log(`With all unlocked   ${sandbox.url}/?openId=veteran`);
  return sandbox.url;
}
