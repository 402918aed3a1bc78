/*
 * Checks when the atlas paints, reuses and refuses cells, by counting calls of a stub painter and
 * comparing the cells handed out. No renderer is needed: a written image is only stored until its
 * page is uploaded.
 */
import { expect, it, vi } from "vitest";
import { type AtlasPicture, TextAtlas } from "./TextAtlas";

function atlasWithPainter() {
  const atlas = new TextAtlas();
  const paint = vi.fn((): ImageData => ({ data: new Uint8ClampedArray(), width: 0, height: 0, colorSpace: "srgb" }));
  // The default size takes a 510 by 96 cell, so five idle pictures fill the idle row (5 × 510 ≥
  // 2048).
  const hold = (key: string, width = 500, height = 90) => atlas.hold(key, width, height, paint);
  const show = (key: string) => {
    const picture = hold(key);
    if (picture) atlas.release(picture);
    return picture;
  };
  return { atlas, paint, hold, show };
}

it("paints a text once, however many show it and however often it comes back, until a font arrives", () => {
  const { atlas, paint, hold, show } = atlasWithPainter();
  expect(hold("wolf")).toBe(hold("wolf"));
  for (const second of ["2", "1", "2", "1"]) show(second);
  // One call for "wolf" and one each for "2" and "1"; repeats are found by key.
  expect(paint).toHaveBeenCalledTimes(3);

  atlas.forget();
  show("2");
  expect(paint).toHaveBeenCalledTimes(4);
});

it("reuses the cells of texts that are gone, and never that of one on show", () => {
  const { hold, show } = atlasWithPainter();
  const kept = hold("name");
  // One holder remains, so the picture does not become idle.
  show("name");
  const cells = new Set(Array.from({ length: 1000 }, (_, second) => show(String(second))?.cell));
  // Five cells are carved, then each new second evicts the longest idle picture.
  expect(cells.size).toBeLessThan(10);
  expect(cells).not.toContain(kept?.cell);
  expect(cells).not.toContain(undefined);
});

it("hands out cells that do not overlap, and refuses what is too large or too much", () => {
  const { hold } = atlasWithPainter();
  expect(hold("wide", 600, 20)).toBeUndefined();
  expect(hold("tall", 20, 200)).toBeUndefined();

  // Nothing is released, so no cell can be evicted and the pages run out.
  const pictures = Array.from({ length: 600 }, (_, n) => hold(String(n), 20 + ((n * 37) % 480), 20 + (n % 70)));
  expect(pictures).toContain(undefined);
  const cells = pictures.filter((it): it is AtlasPicture => it !== undefined).map(({ cell }) => cell);
  for (const a of cells) {
    // The comparisons include equality, so cells without a gutter between them would count too.
    const touching = cells.filter(
      (b) =>
        b.page === a.page &&
        b.x <= a.x + a.width &&
        a.x <= b.x + b.width &&
        b.y <= a.y + a.height &&
        a.y <= b.y + b.height,
    );
    expect(touching.length).toBe(1);
    expect(Math.max(a.x + a.width, a.y + a.height)).toBeLessThanOrEqual(a.page.width);
  }
});
