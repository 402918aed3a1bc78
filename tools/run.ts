import { spawn } from "node:child_process";
import { once } from "node:events";
import { delimiter, join } from "node:path";
import { paths } from "./paths";

/** A failure whose message says it all; the commands print it without a stack. */
export class CommandError extends Error {}

/** Runs a program, the project's own tools included, on this terminal. Gives whether it succeeded. */
export async function tryRun(program: string, args: readonly string[], env: NodeJS.ProcessEnv = {}): Promise<boolean> {
  const PATH = [join(paths.root, "node_modules", ".bin"), process.env.PATH].join(delimiter);
  const child = spawn(program, args, {
    cwd: paths.root,
    env: { ...process.env, PATH, ...env },
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  const [code] = await once(child, "exit").catch(() => [undefined]);
  return code === 0;
}

export async function run(program: string, args: readonly string[], env?: NodeJS.ProcessEnv): Promise<void> {
  if (!(await tryRun(program, args, env))) throw new CommandError(`Failed: ${[program, ...args].join(" ")}`);
}
