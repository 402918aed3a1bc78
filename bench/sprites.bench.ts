/*
 * Runs the sprite measurement PAGES times, one page after another, and reports the middle value of
 * each figure. Only the ratio and the draw calls carry a limit.
 */
import { defineBench, measureInPage } from "../tools/bench/defineBench";
import type measureSprites from "./sprites.page";
import { median } from "./timing";

/** How the browser lays out code and memory differs from page to page, by some percent. */
const PAGES = 7;

export default defineBench(async () => {
  const script = new URL("sprites.page.ts", import.meta.url);
  const pages: Awaited<ReturnType<typeof measureSprites>>[] = [];
  while (pages.length < PAGES) pages.push(await measureInPage<typeof measureSprites>(script));
  // Each figure has its own median, so the ratio reported need not equal the two reported times
  // divided.
  const middle = (figure: keyof (typeof pages)[number]) => median(pages.map((page) => page[figure]));
  return [
    { name: "2,000 moving animated sprites, bare PixiJS", value: middle("bareMs"), unit: "ms of script a frame" },
    { name: "2,000 moving animated sprites, engine", value: middle("engineMs"), unit: "ms of script a frame" },
    { name: "engine against bare PixiJS, median of paired trials", value: middle("ratio"), unit: "×", limit: 1.25 },
    { name: "draw calls", value: middle("drawCalls"), unit: "a frame", limit: 1 },
  ];
});
