import { defineBench, measureInPage } from "../tools/bench/defineBench";
import type measureSprites from "./sprites.page";

export default defineBench(async () => {
  const page = new URL("sprites.page.ts", import.meta.url);
  const { bareMs, engineMs, ratio, drawCalls } = await measureInPage<typeof measureSprites>(page);
  return [
    { name: "2,000 moving animated sprites, bare PixiJS", value: bareMs, unit: "ms of script a frame" },
    { name: "2,000 moving animated sprites, engine", value: engineMs, unit: "ms of script a frame" },
    { name: "engine against bare PixiJS, median of paired trials", value: ratio, unit: "×", limit: 1.25 },
    { name: "draw calls", value: drawCalls, unit: "a frame", limit: 1 },
  ];
});
