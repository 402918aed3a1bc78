import type { Page } from "@playwright/test";
import { defineBench } from "../tools/bench/defineBench";
import { withPage } from "../tools/browser/withPage";
import { playFirstFight } from "./firstFight";
import { skipPixels } from "./skipPixels";
import { median } from "./timing";
import { type Task, traceTasks } from "./trace";
import { withBuild } from "./withBuild";

const SLOWDOWN = 5;
const LIMIT_MS = 50;
const FILES = /\/(secondWave|second_wave|features\d)/;
/** By then the first monsters' pictures have come, and frames take their usual time. */
const WARM_UP_MS = 10_000;
const WATCHED_MS = 20_000;
/** A garbage collection may fall into any task. What counts is the hitch that a player usually meets. */
const RUNS = 5;

interface Longest {
  task: number;
  frame: number;
  frameBefore: number;
}

/**
 * Holds the second wave back until the veteran's fight has found its pace, and then watches it start, with the
 * processor slowed five times. Frames are listed apart, since the fight has long ones of its own. Each figure is the
 * median of some runs.
 */
export default defineBench(() =>
  withBuild(async (url) => {
    const runs: Longest[] = [];
    for (let run = 0; run < RUNS; run++) runs.push(await withPage((page) => watchStart(page, url)));
    const usual = (figure: keyof Longest) => median(runs.map((run) => run[figure]));
    const unit = "ms";
    return [
      { name: "the second wave's longest task", value: usual("task"), unit, limit: LIMIT_MS },
      { name: "the longest frame meanwhile", value: usual("frame"), unit },
      { name: "the longest frame before it", value: usual("frameBefore"), unit },
    ];
  }),
);

async function watchStart(page: Page, url: string): Promise<Longest> {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(FILES, (route) => released.then(() => route.fallback()));
  await skipPixels(page);
  const asked = page.waitForRequest(FILES, { timeout: 120_000 });
  await playFirstFight(page, url, "veteran");
  await asked;
  await page.waitForTimeout(WARM_UP_MS);

  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
  const before = await traceTasks(page, () => page.waitForTimeout(WATCHED_MS));
  const during = await traceTasks(page, () => {
    release();
    return page.waitForTimeout(WATCHED_MS);
  });
  return { task: longest(during, false), frame: longest(during, true), frameBefore: longest(before, true) };
}

function longest(tasks: readonly Task[], isFrame: boolean): number {
  return Math.max(0, ...tasks.filter((task) => task.isFrame === isFrame).map(({ ms }) => ms));
}
