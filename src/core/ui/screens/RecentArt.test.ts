/*
 * Loads four groups from served files, then keeps and takes them back to see which ones
 * `RecentArt` leaves loaded on a budget of 1000 pixels.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { expect, it } from "vitest";
import { resources } from "@/engine";
import { RecentArt } from "./RecentArt";

const FILES = {
  "a.png": "20x20",
  "b.json": { file: "b.png", frames: {} },
  "b.png": "20x20",
  "c.png": "20x20",
  "huge.png": "40x40",
};
const groups = { a: ["a.png"], b: ["b_json"], c: ["c.png"], huge: ["huge.png"] };

it("keeps the groups that were closed last within its budget, and never releases one that is open again", async () => {
  serveFiles(resources, FILES, { groups, sheets: { "b.json": [] } });
  const names = Object.keys(groups);
  await Promise.all(names.map((name) => resources.loadGroup(name)));
  const loaded = () => names.filter((name) => resources.isGroupLoaded(name));
  const art = new RecentArt(1000);

  // Keeping `a` again puts it behind `b`. At 1600 pixels `huge` exceeds the whole budget and goes
  // at once, pushing nothing else out.
  for (const name of ["a", "b", "a", "huge"]) art.keep(name);
  expect(loaded()).toEqual(["a", "b", "c"]);
  // 400 more make 1200, so `b`, now the longest closed, goes.
  art.keep("c");
  expect(loaded()).toEqual(["a", "c"]);

  art.takeBack("a");
  art.releaseAll();
  expect(loaded()).toEqual(["a"]);
});
