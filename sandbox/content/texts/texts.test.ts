import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { loadGameData } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { Language } from "@/core/text/Language";
import { paths } from "../../../tools/paths";

const NAMED_TEXT = /\b(?:getString|showTip|refuseWithTip)\(\s*"(\w+)"/g;

/** Many a tip shows so rarely that no journey meets it. */
it("has every text that the code names", async () => {
  await loadGameData();
  const files = ["src", "sandbox/server"].flatMap((folder) =>
    readdirSync(join(paths.root, folder), { recursive: true, encoding: "utf8" })
      .filter((file) => file.endsWith(".ts") && !file.endsWith(".test.ts"))
      .map((file) => join(folder, file)),
  );
  const missing = files.flatMap((file) =>
    [...readFileSync(join(paths.root, file), "utf8").matchAll(NAMED_TEXT)].flatMap(([, key = ""]) =>
      Language.find(key) === undefined ? `${key} in ${file}` : [],
    ),
  );
  expect(missing).toEqual([]);
});
