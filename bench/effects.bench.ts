/*
 * Runs effects.page.ts in a browser page and turns the three numbers it returns into figures with
 * limits. The import is for types only, so the page's code isn't loaded here.
 */
import { defineBench, measureInPage } from "../tools/bench/defineBench";
import type measureEffects from "./effects.page";

export default defineBench(async () => {
  const page = new URL("effects.page.ts", import.meta.url);
  const { shownMs, hiddenMs, drawCalls } = await measureInPage<typeof measureEffects>(page);
  return [
    { name: "200 moving numbers and 100 sheet effects", value: shownMs, unit: "ms of script a frame", limit: 3 },
    { name: "their draw calls", value: drawCalls, unit: "a frame", limit: 1 },
    { name: "100 hidden sheet effects", value: hiddenMs, unit: "ms of script a tick", limit: 0.1 },
  ];
});
