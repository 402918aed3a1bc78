import { join } from "node:path";
import { defineConfig } from "vitest/config";
import { paths } from "./tools/paths.ts";

export default defineConfig({
  cacheDir: join(paths.build, "vitest"),
  resolve: { tsconfigPaths: true, alias: [{ find: /^pixi\.js\/.+/, replacement: "pixi.js" }] },
  test: {
    include: ["{src,sandbox,tools,tests}/**/*.test.ts"],
    setupFiles: ["tests/setupNode.ts"],
    // Every test file loads the renderer anew. As shipped it is hundreds of modules, so it and its parts are one bundle.
    deps: { optimizer: { ssr: { enabled: true, include: ["pixi.js"] } } },
    testTimeout: 30_000,
    hookTimeout: 30_000,
    silent: "passed-only",
  },
});
