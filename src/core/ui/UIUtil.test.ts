/*
 * Checks the arithmetic of `UIUtil` on real engine objects: scrolling to one item, and lining up a
 * group's children.
 */
import { expect, it } from "vitest";
import { Container, Group, Rect, Scroller, Stage, ticker } from "@/engine";
import { UIUtil } from "./UIUtil";

// 400 / 100 makes four items visible. Index 8 is past 10 - 4 = 6, so the target is infinite and
// ends at 1000 - 400 = 600.
it.each([
  [2, 0],
  [5, 500],
  [8, 600],
])("brings item %i of ten into a view of four by scrolling to %i", (index, position) => {
  const viewport = new Group();
  viewport.addChild(new Rect().set({ width: 1000, height: 50 }));
  const scroller = new Stage().addChild(new Scroller(viewport).set({ width: 400, height: 50 }));
  UIUtil.scrollerToHorizon(scroller, { dataProvider: { length: 10 } }, index, 100);
  ticker.step();
  expect(scroller.scrollH).toBe(position);
});

it("lines up the visible children, centred across, and takes their width", () => {
  const group = new Container().set({ height: 40 });
  // The hidden child takes neither width nor gap: 10 + 6 = 16, 16 + 20 + 6 = 42, 42 + 30 = 72.
  for (const width of [10, 99, 20, 30]) group.addChild(new Rect().set({ width, height: width, visible: width < 99 }));
  UIUtil.resizeGroupH(group);
  expect(group.children.filter(({ visible }) => visible).map(({ x, y }) => `${x},${y}`)).toEqual([
    "0,15",
    "16,10",
    "42,5",
  ]);
  expect(group.width).toBe(72);
});
