import type { Page } from "@playwright/test";
import { defineBench, type Figure } from "../tools/bench/defineBench";
import { withPage } from "../tools/browser/withPage";
import { firstScreen, playFirstFight } from "./firstFight";
import { withBuild } from "./withBuild";
import { type LineSpeed, withSlowLine } from "./withSlowLine";

/** How much slower than this machine's processor a phone's is. */
const SLOWDOWN = 4;

const LINES: Record<string, LineSpeed> = {
  "4G": { megabits: 9, latencyMs: 85 },
  "slow 4G": { megabits: 1.6, latencyMs: 150 },
};

/** How long a newcomer with a phone and an empty cache waits. Each line has a server that has yet to see him. */
export default defineBench(async () => {
  const figures: Figure[] = [];
  for (const [name, line] of Object.entries(LINES)) {
    const { screen, blow } = await withBuild((site) =>
      withSlowLine(site, line, (farEnd) =>
        withPage(async (page) => {
          const devTools = await page.context().newCDPSession(page);
          await devTools.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
          return secondsToPlay(page, farEnd);
        }),
      ),
    );
    figures.push(
      { name: `a phone on ${name}, until the first screen`, value: screen, unit: "s" },
      { name: `a phone on ${name}, until the first blow`, value: blow, unit: "s" },
    );
  }
  return figures;
});

async function secondsToPlay(page: Page, url: string): Promise<{ screen: number; blow: number }> {
  const startedAt = performance.now();
  const seconds = () => (performance.now() - startedAt) / 1000;
  const screen = firstScreen(page).then(seconds);
  await playFirstFight(page, url, "newcomer");
  return { screen: await screen, blow: seconds() };
}
