/*
 * Runs list.page.ts in a browser page and reports how scrolling costs compare between a short and
 * a long list. The ratio's limit lets 10,000 rows cost at most a quarter more than 50.
 */
import { defineBench, measureInPage } from "../tools/bench/defineBench";
import type measureLists from "./list.page";

export default defineBench(async () => {
  const { short, long } = await measureInPage<typeof measureLists>(new URL("list.page.ts", import.meta.url));
  return [
    { name: "scrolling a list of 50 rows", value: short.frameMs, unit: "ms of script a frame" },
    { name: "scrolling a list of 10,000 rows", value: long.frameMs, unit: "ms of script a frame" },
    { name: "10,000 rows against 50", value: long.frameMs / short.frameMs, unit: "×", limit: 1.25 },
    { name: "rows made for 10,000 items", value: long.rowsMade, unit: "rows", limit: 20 },
  ];
});
