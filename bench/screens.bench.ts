import type { Game } from "@tests/driver/Game";
import type { ScreenList } from "@tests/driver/sweep/defineScreens";
import { Sweep } from "@tests/driver/sweep/Sweep";
import { screenLists } from "@tests/driver/sweep/screenLists";
import { defineBench } from "../tools/bench/defineBench";
import { skipPixels } from "./skipPixels";
import { median } from "./timing";
import { withGame } from "./withGame";

const LIMIT_MS = 50;
const LOADED_VISITS = 3;
/** A tap, the server's answer and the layout that follows may fall into frames of their own. */
const OPENING_FRAMES = 6;
const FILTER = new RegExp(process.env.SWEEP_FILTER ?? "");
const WORST_SHOWN = Number(process.env.WORST ?? 10);

interface Opening {
  name: string;
  /** With code that has never run, and pictures and glyphs that have never been drawn. */
  first: number;
  loaded: number;
}

/** Opens every frame, tab and pop-up of the sweep's lists, or those that `SWEEP_FILTER` matches. */
export default defineBench(async () => {
  const openings: Opening[] = [];
  for (const { name, list } of await screenLists()) {
    const screens = Object.entries(list.screens).filter(([screen]) => FILTER.test(`${name}.${screen}`));
    if (screens.length === 0) continue;
    openings.push(
      ...(await withGame((game) => timeOpenings(game, name, { ...list, screens: Object.fromEntries(screens) }))),
    );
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

async function timeOpenings(game: Game, listName: string, list: ScreenList): Promise<Opening[]> {
  await skipPixels(game.page);
  await (list.start ? list.start(game) : game.login("veteran"));
  const times = new Map<string, number[]>();
  const sweep = new Sweep(game, {
    async aroundOpening(name, open) {
      await game.peek(({ timeDrawing }) => timeDrawing());
      const frames = await game.timeFrames(open);
      const drawing = await game.peek(({ timeDrawing }) => timeDrawing());
      times.set(name, [...(times.get(name) ?? []), costliestRun(frames) + drawing]);
    },
  });
  for (const [name, screen] of Object.entries(list.screens)) {
    for (let visit = 0; visit <= LOADED_VISITS; visit++) await sweep.walk(name, screen);
  }
  return [...times].map(([name, [first = 0, ...later]]) => ({
    name: `${listName}.${name}`,
    first,
    loaded: median(later),
  }));
}

function costliestRun(frames: number[]): number {
  const runFrom = (start: number) => frames.slice(start, start + OPENING_FRAMES).reduce((sum, ms) => sum + ms);
  return Math.max(...frames.map((_, start) => runFrom(start)));
}
