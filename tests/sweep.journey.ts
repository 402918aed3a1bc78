import { appendFileSync } from "node:fs";
import { join } from "node:path";
import { appendTo } from "@/core/utils/lists";
import { expect, journey } from "./driver";
import { Sweep } from "./driver/sweep/Sweep";
import { screenLists } from "./driver/sweep/screenLists";

// Set by `npm run shots` and `npm run unresolved`, which walk the same lists.
const { SWEEP_FILTER = "", SWEEP_SHOTS_DIR, SWEEP_UNRESOLVED_FILE } = process.env;

const wanted = SWEEP_FILTER.split(",");

/** Lists without a start of their own share the veteran's login with the others of their folder. */
const journeys = new Map<string, Awaited<ReturnType<typeof screenLists>>>();
for (const named of await screenLists()) {
  const [folder = ""] = named.name.split("-");
  appendTo(journeys, named.list.start ? named.name : folder, named);
}

for (const [title, lists] of journeys) {
  const screens = lists
    .flatMap(({ name, list }) =>
      Object.entries(list.screens).map(([key, screen]) => [`${name}.${key}`, screen] as const),
    )
    .filter(([name]) => wanted.some((part) => name.includes(part)));
  if (screens.length === 0) continue;

  journey(`the screens of ${title}`, async ({ game }) => {
    journey.slow();
    const start = lists[0]?.list.start;
    await (start ? start(game) : game.login("veteran"));
    const sweep = new Sweep(game, {
      async onView(name) {
        if (SWEEP_SHOTS_DIR) await game.screenshot(join(SWEEP_SHOTS_DIR, `${name}.png`));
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
