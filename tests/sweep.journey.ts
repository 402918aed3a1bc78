import { appendFileSync } from "node:fs";
import { join } from "node:path";
import { expect, journey } from "./driver";
import { Sweep } from "./driver/sweep/Sweep";
import { screenLists } from "./driver/sweep/screenLists";

// Set by `npm run shots` and `npm run unresolved`, which walk the same lists.
const { SWEEP_FILTER = "", SWEEP_SHOTS_DIR, SWEEP_UNRESOLVED_FILE } = process.env;

const wanted = SWEEP_FILTER.split(",");

for (const { name: listName, list } of await screenLists()) {
  const screens = Object.entries(list.screens).filter(([name]) =>
    wanted.some((part) => `${listName}.${name}`.includes(part)),
  );
  if (screens.length === 0) continue;

  journey(`the screens of ${listName}`, async ({ game }) => {
    journey.slow();
    await (list.start ? list.start(game) : game.login("veteran"));
    const sweep = new Sweep(game, {
      async onView(name) {
        if (SWEEP_SHOTS_DIR) await game.screenshot(join(SWEEP_SHOTS_DIR, `${listName}.${name}.png`));
      },
    });
    for (const [name, screen] of screens) await journey.step(name, () => sweep.check(name, screen));

    if (SWEEP_UNRESOLVED_FILE) {
      // On the login screens no feature has started yet, so every name would count.
      const unresolved = await game.evaluate(({ App, Registry }) => ("common" in App ? Registry.unresolved() : []));
      appendFileSync(SWEEP_UNRESOLVED_FILE, unresolved.map(({ registry, key }) => `${registry}: ${key}\n`).join(""));
    }
    expect(sweep.faults).toEqual([]);
  });
}
