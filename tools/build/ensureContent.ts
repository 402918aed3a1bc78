import { buildContent, buildTables, openContent, type PrepareFile } from "@sandbox/content/build/buildContent";
import { ContentError } from "@sandbox/content/build/ContentError";
import { INPUTS_FILE } from "@sandbox/content/build/inputs";
import { paths } from "../paths";
import { withProgress } from "../progress";
import { CommandError } from "../run";
import { whenStale } from "./whenStale";

/** Whatever recipes may import. Of these the build knows which it has loaded, but looking at dates is quicker. */
const INPUTS = ["sandbox", "src", "package-lock.json"];

/** Brings all built content up to date. */
export function ensureContent(isForTests = false): Promise<void> {
  const step = { name: "content", inputs: INPUTS, settings: { isForTests }, output: INPUTS_FILE };
  return whenStale(step, () =>
    withProgress("Bringing the content up to date", () => explained(buildContent(isForTests))),
  );
}

/** Tests look at few pictures, so in a checkout that has none yet they need not be packed as well as for players. */
export const ensureTestContent = (): Promise<void> => ensureContent(true);

/** Texts and tables are there in seconds, and most rule tests read nothing else. */
export function ensureTables(): Promise<void> {
  const step = { name: "tables", inputs: INPUTS, output: paths.tables };
  return whenStale(step, () => withProgress("Bringing the tables up to date", () => explained(buildTables())));
}

/** Plans the content. Its files are made as they are asked for, and the others meanwhile. */
export function contentOnDemand(): Promise<PrepareFile> {
  return withProgress("Planning the content", () => explained(openContent()));
}

/** The build has said already what is wrong. */
function explained<T>(work: Promise<T>): Promise<T> {
  return work.catch((error) => {
    throw error instanceof ContentError ? new CommandError(error.message) : error;
  });
}
