/*
 * Checks the generated art in two ways: by its markup, which must be free of failed arithmetic and
 * repeatable, and by its pixels, which rasterise and visibleRegion measure. The sample test covers
 * whatever samples lists, so a new entry there is tested without a change here.
 */
import { expect, it } from "vitest";
import { rasterise, visibleRegion } from "../build/encoders/raster";
import { backdrop } from "./recipes/backdrop";
import { goodsIcon } from "./recipes/goodsIcon";
import { lettering } from "./recipes/lettering";
import { samples } from "./samples";
import { scanCode } from "./scanCode";

it.each(Object.entries(samples))("draws %s", async (_, pictures) => {
  for (const picture of pictures) {
    // A bad number or a whole object put into a template string raises no error but ends up as
    // text in the markup, so the body is searched for such words.
    expect(picture.body).not.toMatch(/NaN|undefined|Infinity|\[object/);
    expect(visibleRegion(await rasterise(picture, 0.5)).width).toBeGreaterThan(4);
  }
});

it("scatters by seed, never by chance", () => {
  expect(backdrop("night")).toEqual(backdrop("night"));
  expect(backdrop("night", { seed: 2 })).not.toEqual(backdrop("night"));
});

it("sizes lettering to its text, with nothing cut off", async () => {
  const title = lettering("一骑当千 VIP");
  const { x, y, width, height } = visibleRegion(await rasterise(title, 1));
  for (const margin of [x, y, title.width - x - width, title.height - y - height]) {
    expect(margin).toBeGreaterThan(0);
    expect(margin).toBeLessThan(10);
  }
});

it("suggests icons for a misspelt name", () => {
  expect(() => goodsIcon("brodsword").body).toThrow(/Similar: broadsword/);
});

it("draws a code as a scanner has read it", () => {
  // Each row of cells is read as one binary number and written in base 36: 1, 0, 1, 1 gives 1011,
  // which is 11, or "b". Leading empty cells vanish, hence some shorter words.
  const lines = scanCode("云岫长歌").map((line) => Number.parseInt(line.map(Number).join(""), 2).toString(36));
  expect(lines.join(" ")).toBe(
    "8u4qdb 4idhkx 6gjexp 6h0vh9 6gokt9 4inww1 8tz2pr di4g 1m60zt 5p5mi1 6rfiv0 3880ve 4pdbpr 5fihvi 7ap9j6 " +
      "1ouinj 85dy8u 3y2wlz 4t8zk2 2y69sm 67c1yu szyy 8tr525 4j9tzq 6hbenm 6g8pui 6hc9fx 4ivfyi 8temf3",
  );
});
