import { defineBench } from "../tools/bench/defineBench";
import { withPage } from "../tools/browser/withPage";
import { playFirstFight } from "./firstFight";
import { skipPixels } from "./skipPixels";
import { type Task, traceTasks } from "./trace";
import { withBuild } from "./withBuild";

const SLOWDOWN = 5;
const LIMIT_MS = 50;
const FILES = /\/(secondWave|second_wave|features\d)/;
/** By then the first monsters' pictures have come, and frames take their usual time. */
const WARM_UP_MS = 10_000;
const WATCHED_MS = 15_000;

/**
 * Holds the second wave back until the veteran's fight has found its pace, and then watches it start, with the
 * processor slowed five times. Frames are listed apart, since the fight has long ones of its own.
 */
export default defineBench(() =>
  withBuild((url) =>
    withPage(async (page) => {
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
      const watch = () => page.waitForTimeout(WATCHED_MS);
      const before = await traceTasks(page, watch);
      const during = await traceTasks(page, async () => {
        release();
        await watch();
      });
      const unit = "ms";
      return [
        { name: "the second wave's longest task", value: longest(during, false), unit, limit: LIMIT_MS },
        { name: "the longest frame meanwhile", value: longest(during, true), unit },
        { name: "the longest frame before it", value: longest(before, true), unit },
      ];
    }),
  ),
);

function longest(tasks: readonly Task[], isFrame: boolean): number {
  return Math.max(0, ...tasks.filter((task) => task.isFrame === isFrame).map(({ ms }) => ms));
}
