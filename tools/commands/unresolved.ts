import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { paths } from "../paths";
import { CommandError, tryRun } from "../run";

/** Walks every listed screen, then prints the names that were looked up or expected and that no feature registers. */
export default async function unresolved(options: string[]): Promise<void> {
  const file = join(paths.build, "unresolved.txt");
  mkdirSync(paths.build, { recursive: true });
  writeFileSync(file, "");
  const args = ["test", "sweep.journey", "--reporter=dot", ...options];
  const isComplete = await tryRun("playwright", args, { SWEEP_UNRESOLVED_FILE: file });

  const names = [...new Set(readFileSync(file, "utf8").split("\n"))].filter(Boolean).sort();
  console.log([`\n${names.length} unresolved`, ...names].join("\n  "));
  if (!isComplete) throw new CommandError("The sweep failed, so the list may be incomplete.");
}
