import { join } from "node:path";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("..", import.meta.url));
const build = join(root, ".build");

/** Where the commands find and put things. */
export const paths = {
  root,
  build,
  resources: join(build, "resource"),
  /** The client as built in a mode other than production. */
  client: (mode: string) => join(build, `client-${mode}`),
  dist: join(root, "dist"),
  shots: join(root, "shots"),
};
