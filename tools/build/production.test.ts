import { join, relative } from "node:path";
import { build } from "vite";
import { expect, it } from "vitest";
import { paths } from "../paths";

const NOT_FOR_PLAYERS = /^(sandbox|tests|tools|bench)\/|gallery|\.test\.ts$/;

/** The project's own files that a build takes code from. */
async function sourcesOf(mode: string): Promise<string[]> {
  const sources: string[] = [];
  await build({
    configFile: join(paths.root, "vite.config.ts"),
    mode,
    logLevel: "silent",
    build: { write: false, minify: false },
    plugins: [{ name: "list-sources", moduleParsed: ({ id }) => void sources.push(relative(paths.root, id)) }],
  });
  return sources.map((source) => source.replaceAll("\\", "/")).filter((source) => !source.includes("node_modules"));
}

it("keeps the sandbox, the gallery and the driver's hook out of the production build", async () => {
  const [production, journeys] = await Promise.all([sourcesOf("production"), sourcesOf("journeys")]);
  expect(production).toContain("src/main/entry.ts");
  expect(production.filter((source) => NOT_FOR_PLAYERS.test(source))).toEqual([]);
  expect(journeys.filter((source) => NOT_FOR_PLAYERS.test(source))).toEqual(
    expect.arrayContaining(["tests/driver/page/hook.ts", "sandbox/platform/install.ts"]),
  );
});
