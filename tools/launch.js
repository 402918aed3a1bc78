// The door to every command. Plain JavaScript, since in a fresh clone nothing is installed yet that runs TypeScript.
import { spawnSync } from "node:child_process";
import { lstatSync } from "node:fs";
import { fileURLToPath } from "node:url";

process.chdir(fileURLToPath(new URL("..", import.meta.url)));
if (!packagesAreInstalled()) installPackages();

const [command, ...args] = process.argv.slice(2);
const { register } = await import("tsx/esm/api");
register();
const { CommandError } = await import("./run.ts");
try {
  const { default: main } = await import(`./commands/${command}.ts`);
  await main(args);
} catch (error) {
  console.error(error instanceof CommandError ? `\n${error.message}` : error);
  process.exit(1);
}

function packagesAreInstalled() {
  const stat = (path) => lstatSync(path, { throwIfNoEntry: false });
  // A linked folder is shared with another checkout, which looks after it.
  if (stat("node_modules")?.isSymbolicLink()) return true;
  const installedAt = stat("node_modules/.package-lock.json")?.mtimeMs ?? 0;
  return stat("node_modules/tsx") !== undefined && installedAt >= stat("package-lock.json").mtimeMs;
}

function installPackages() {
  console.log("Installing packages…");
  const { status } = spawnSync("npm ci --include=dev --no-audit --no-fund --prefer-offline", {
    stdio: "inherit",
    shell: true,
  });
  if (status === 0) return;
  console.error("The packages could not be installed. Check the network, then run `npm ci`.");
  process.exit(1);
}
