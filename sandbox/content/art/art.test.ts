import { expect, it } from "vitest";
import { rasterise, visibleRegion } from "../build/encoders/raster";
import { backdrop } from "./recipes/backdrop";
import { goodsIcon } from "./recipes/goodsIcon";
import { lettering } from "./recipes/lettering";
import { samples } from "./samples";

it.each(Object.entries(samples))("draws %s", async (_, pictures) => {
  for (const picture of pictures) {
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
