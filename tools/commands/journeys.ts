import { run } from "../run";

/** The arguments are Playwright's: parts of file names, `-g <title>`, `--headed` and so on. */
export default function journeys(args: string[]): Promise<void> {
  return run("playwright", ["test", ...args]);
}
