/*
 * Checks the loaded game data in two ways: texts that the code asks for by name must exist, and
 * goods other than equipment must have distinct names.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsMasterType, masterTypeOf } from "@/core/goods/goodsKinds";
import { Language } from "@/core/text/Language";
import { paths } from "../../../tools/paths";

/**
 * Catches only literal keys in double quotes; a key built at run time goes unchecked. The g flag
 * is required, as matchAll throws without it.
 */
const NAMED_TEXT = /\b(?:getString|showTip|refuseWithTip)\(\s*"(\w+)"/g;

beforeAll(loadGameData);

/** Many a tip shows so rarely that no journey meets it. */
it("has every text that the code names", () => {
  // The recursive listing is relative to its folder, hence the second join.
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

/** A piece of equipment bears the same name in every quality. */
it("calls no two goods alike, except equipment", () => {
  const names = TemplateManager.getRows("goodstemp")
    .filter(({ tid }) => masterTypeOf(tid) !== GoodsMasterType.Equipment)
    .map(({ name }) => name);
  // Keeps the second and later uses of a name, so a failure prints the names themselves: a, b, a
  // leaves a.
  expect(names.filter((name, index) => names.indexOf(name) < index)).toEqual([]);
});
