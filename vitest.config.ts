import { join } from "node:path";
import { defineConfig } from "vitest/config";
import { BaseSequencer, type TestSpecification } from "vitest/node";
import { SERVER_TESTS } from "./tests/serverTests.ts";
import { paths } from "./tools/paths.ts";

/** Hours of play, for `npm run soak` alone. */
const LONG_TESTS = process.env.SOAK_FIGURES ? [] : ["tests/soak/{week,month}Of*.test.ts"];

/**
 * The longest first, as far as a fresh checkout can tell: the server's, then stories, then single rules. So none is left
 * alone at the end, and those that look at pictures find them made.
 */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const turnOf = ({ moduleId }: TestSpecification) =>
      SERVER_TESTS.test(moduleId) ? 0 : moduleId.startsWith(join(paths.root, "tests")) ? 1 : 2;
    return (await super.sort(files)).sort((a, b) => turnOf(a) - turnOf(b));
  }
}

export default defineConfig({
  cacheDir: join(paths.build, "vitest"),
  resolve: { tsconfigPaths: true, alias: [{ find: /^pixi\.js\/.+/, replacement: "pixi.js" }] },
  test: {
    include: ["{src,sandbox,tools,tests}/**/*.test.ts"],
    exclude: ["**/node_modules/**", ...LONG_TESTS],
    // As shipped, the renderer is hundreds of modules, so it and its parts are one bundle.
    deps: { optimizer: { ssr: { enabled: true, include: ["pixi.js"] } } },
    // A thread starts in less time than a process. Its files share the compiled code.
    pool: "threads",
    isolate: false,
    setupFiles: ["tests/setupNode.ts", "tests/freshModules.ts"],
    // Only for what hangs: on a busy machine, weeks on the server take minutes.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    silent: "passed-only",
    // By default one core is left to the main process, which needs it only at the start.
    maxWorkers: "100%",
    sequence: { sequencer: LongestFirst },
  },
});
