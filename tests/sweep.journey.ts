import { appendFileSync, readdirSync } from "node:fs";
import { join, sep } from "node:path";
import { expect, journey } from "./driver";
import type { ScreenList } from "./driver/sweep/defineScreens";
import { Sweep } from "./driver/sweep/Sweep";

// Set by `npm run shots` and `npm run unresolved`, which walk the same lists.
const { SWEEP_FILTER = "", SWEEP_SHOTS_DIR, SWEEP_UNRESOLVED_FILE } = process.env;
const SUFFIX = ".screens.ts";

const files = readdirSync(new URL(".", import.meta.url), { recursive: true, encoding: "utf8" })
  .filter((file) => file.endsWith(SUFFIX))
  .map((file) => file.replaceAll(sep, "/"));

for (const file of files.sort()) {
  const { default: list }: { default: ScreenList } = await import(`./${file}`);
  const listName = [...new Set(file.slice(0, -SUFFIX.length).split("/"))].join("-");
  const screens = Object.entries(list.screens).filter(([name]) => `${listName}.${name}`.includes(SWEEP_FILTER));
  if (screens.length === 0) continue;

  journey(`the screens of ${listName}`, async ({ game }) => {
    journey.slow();
    await (list.start ? list.start(game) : game.login("veteran"));
    const sweep = new Sweep(game, async (name) => {
      if (SWEEP_SHOTS_DIR) await game.screenshot(join(SWEEP_SHOTS_DIR, `${listName}.${name}.png`));
    });
    for (const [name, screen] of screens) await journey.step(name, () => sweep.check(name, screen));

    if (SWEEP_UNRESOLVED_FILE) {
      const unresolved = await game.evaluate(({ Registry }) => Registry.unresolved());
      appendFileSync(SWEEP_UNRESOLVED_FILE, unresolved.map(({ registry, key }) => `${registry}: ${key}\n`).join(""));
    }
    expect(sweep.faults).toEqual([]);
  });
}
