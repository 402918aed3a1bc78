import type { ScreenList } from "@tests/driver/sweep/defineScreens";
import { Sweep } from "@tests/driver/sweep/Sweep";
import { screenLists } from "@tests/driver/sweep/screenLists";
import { defineBench } from "../tools/bench/defineBench";
import { watchProcessorShare } from "./processorShare";
import { skipPixels } from "./skipPixels";
import { median } from "./timing";
import { withGame } from "./withGame";

const LIMIT_MS = 50;
const LOADED_VISITS = Number(process.env.VISITS ?? 3);
/** A tap, the server's answer and the layout that follows may fall into frames of their own. One of them is drawn. */
const OPENING_FRAMES = 6;
const FILTER = new RegExp(process.env.SWEEP_FILTER ?? "");
const WORST_SHOWN = 10;

interface Opening {
  name: string;
  /** With code that has never run, and pictures and glyphs that have never been drawn. */
  first: number;
  /** For a screen that a player can open only once, this is `first`. */
  loaded: number;
}

/** Opens every frame, tab and pop-up of the sweep's lists, or the screens that `SWEEP_FILTER` matches. */
export default defineBench(async () => {
  const openings: Opening[] = [];
  for (const { name, list } of await screenLists()) {
    const screens = Object.entries(list.screens).filter(([screen]) => FILTER.test(`${name}.${screen}`));
    if (screens.length === 0) continue;
    const timed = await timeList(name, { ...list, screens: Object.fromEntries(screens) });
    for (const { name, loaded } of timed) console.log(`  ${loaded.toFixed(0).padStart(4)} ms  ${name}`);
    openings.push(...timed);
  }
  const unit = "ms of script";
  const worst = openings.toSorted((a, b) => b.loaded - a.loaded).slice(0, WORST_SHOWN);
  const firsts = openings.map(({ first }) => first);
  return [
    { name: `median of ${openings.length} loaded screens`, value: median(openings.map(({ loaded }) => loaded)), unit },
    ...worst.map(({ name, loaded }) => ({ name, value: loaded, unit, limit: LIMIT_MS })),
    { name: "first visit, median", value: median(firsts), unit },
    { name: "first visit, worst", value: Math.max(...firsts), unit },
  ];
});

/** A screen that fails to open again leaves the game anywhere, so the list then starts afresh and visits it once. */
async function timeList(listName: string, list: ScreenList, singleUse: readonly string[] = []): Promise<Opening[]> {
  const times = new Map<string, number[]>();
  const usedUp = await withGame(async (game) => {
    await skipPixels(game.page);
    const measure = await watchProcessorShare(game.page);
    await (list.start ? list.start(game) : game.login("veteran"));
    const sweep = new Sweep(game, {
      async aroundOpening(name, open) {
        const { result: frames, share } = await measure(() => game.timeFrames(open));
        times.set(name, [...(times.get(name) ?? []), costliestRun(frames) * share]);
      },
    });
    for (const [name, screen] of Object.entries(list.screens)) {
      await sweep.walk(name, screen);
      try {
        for (let visit = 0; visit < LOADED_VISITS && !singleUse.includes(name); visit++) await sweep.walk(name, screen);
      } catch {
        return name;
      }
    }
    return undefined;
  });
  if (usedUp) return timeList(listName, list, [...singleUse, usedUp]);
  return [...times].map(([name, [first = 0, ...later]]) =>
    later.length > 0
      ? { name: `${listName}.${name}`, first, loaded: median(later) }
      : { name: `${listName}.${name} (opens only once)`, first, loaded: first },
  );
}

function costliestRun(frames: number[]): number {
  const runFrom = (start: number) => frames.slice(start, start + OPENING_FRAMES).reduce((sum, ms) => sum + ms);
  return Math.max(...frames.map((_, start) => runFrom(start)));
}
