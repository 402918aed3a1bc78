import { readdirSync } from "node:fs";
import { sep } from "node:path";
import type { ScreenList } from "./defineScreens";

const SUFFIX = ".screens.ts";
const TESTS = new URL("../../", import.meta.url);

/** Every list of screens under `tests/`, named after its path. */
export function screenLists(): Promise<{ name: string; list: ScreenList }[]> {
  const files = readdirSync(TESTS, { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(SUFFIX))
    .map((file) => file.replaceAll(sep, "/"));
  return Promise.all(
    files.sort().map(async (file) => ({
      name: [...new Set(file.slice(0, -SUFFIX.length).split("/"))].join("-"),
      list: (await import(new URL(file, TESTS).href)).default,
    })),
  );
}
