import { join } from "node:path";
import { BUILD_FOLDER, PROJECT_ROOT, RESOURCE_FOLDER, TABLES_FOLDER } from "../sandbox/content/build/locations.ts";

/** Where the commands find and put things. */
export const paths = {
  root: PROJECT_ROOT,
  build: BUILD_FOLDER,
  resources: RESOURCE_FOLDER,
  /** For a server without pictures. */
  tables: TABLES_FOLDER,
  /** The client as built in a mode other than production. */
  client: (mode: string) => join(BUILD_FOLDER, `client-${mode}`),
  dist: join(PROJECT_ROOT, "dist"),
  shots: join(PROJECT_ROOT, "shots"),
};
