import { readdirSync } from "node:fs";
import { sep } from "node:path";

const TESTS = new URL("../", import.meta.url);

/** The default exports of all files under `tests/` that end so, each named after its path. */
export function modulesNamed<T>(suffix: string): Promise<{ name: string; content: T }[]> {
  const files = readdirSync(TESTS, { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(suffix))
    .map((file) => file.replaceAll(sep, "/"));
  return Promise.all(
    files.sort().map(async (file) => ({
      name: [...new Set(file.slice(0, -suffix.length).split("/"))].join("-"),
      content: (await import(new URL(file, TESTS).href)).default,
    })),
  );
}
