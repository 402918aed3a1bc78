import { defineConfig } from "vitest/config";

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    include: ["{src,sandbox,tools,tests}/**/*.test.ts"],
    setupFiles: ["tests/setupNode.ts"],
    testTimeout: 30_000,
    hookTimeout: 30_000,
    silent: "passed-only",
  },
});
