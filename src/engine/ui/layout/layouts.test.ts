/*
 * Builds groups through the public engine API, settles them and compares the areas their children
 * end up with. A table covers sizes and places; separate tests cover text height, timing within a
 * tick, sizes given back on removal, and touch. Where calls are counted, a spy sits on the
 * layout's `arrange` and `ticker` is stepped by hand to decide when pending layout runs.
 */
import { describe, expect, it, vi } from "vitest";
import {
  Bitmap,
  CENTER,
  column,
  type DisplayObject,
  FILL,
  type Group,
  group,
  label,
  type Props,
  type Rect,
  rect,
  row,
  Stage,
  spacer,
  Texture,
  Tween,
  ticker,
  tiles,
} from "@/engine";

/**
 * With both sizes explicit, a box is not stretched by the line it stands in, unlike a `rect` with
 * a side left open.
 */
const box = (width: number, height: number, props: Props<Rect> = {}) => rect({ width, height, ...props });
const picture = (width: number, height: number) => new Bitmap(Texture.blank(width, height));

function areaOf(object: DisplayObject): string {
  const { x, y, width, height } = object.getBoundsInParent();
  return `${x},${y} ${width}x${height}`;
}

/** The group's size, then the area of each visible child. */
function picturesOf(parent: Group): string[] {
  parent.validateNow();
  return [`${parent.width}x${parent.height}`, ...parent.children.filter((child) => child.visible).map(areaOf)];
}

describe("layouts", () => {
  // Expected values can be traced by hand. In the row with padding, the width is 20 + 30 + 10, two
  // gaps of 5 and twice 10, so 90; the first box is centred at 2 + (20 - 10) / 2 = 7, and the last
  // ends the line at 2 + 20 - 4 = 18.
  it.each<[string, () => Group, string[]]>([
    [
      "edges, centres and percentages",
      () =>
        group(
          { width: 200, height: 100 },
          rect({ ...FILL, left: 10, bottom: 20 }),
          box(20, 10, { right: 5, bottom: 5 }),
          box(20, 10, { ...CENTER, verticalCenter: -15 }),
          rect({ x: 7, percentWidth: 50, percentHeight: 100, maxHeight: 30 }),
        ),
      ["200x100", "10,0 190x80", "175,85 20x10", "90,30 20x10", "7,0 100x30"],
    ],
    [
      "anchored, scaled and mirrored children are placed by their boxes",
      () =>
        group(
          { width: 100, height: 100 },
          box(40, 20, { ...CENTER, anchorOffsetX: 20, anchorOffsetY: 10, scaleX: 0.5, scaleY: 0.5 }),
          box(40, 20, { right: 0, top: 0, scaleX: -1 }),
        ),
      ["100x100", "40,45 20x10", "60,0 40x20"],
    ],
    [
      "a group is as large as its content, which a stretched background follows",
      () => group(picture(64, 64).set(FILL), box(30, 10, { x: 5, top: 4 }), box(99, 99, { includeInLayout: false })),
      ["35x14", "0,0 35x14", "5,4 30x10", "0,0 99x99"],
    ],
    [
      "a row with gap and padding",
      () => row({ gap: 5, padding: [2, 10] }, box(20, 10), box(30, 20), box(10, 4, { alignSelf: "end" })),
      ["90x24", "10,7 20x10", "35,2 30x20", "70,18 10x4"],
    ],
    [
      "flex shares what is left",
      () => row({ width: 200, gap: 10 }, box(30, 10), spacer(), box(5, 10, { flex: 2 })),
      ["200x10", "0,0 30x10", "40,5 50x0", "100,0 100x10"],
    ],
    [
      "who needs more than his share leaves less to the others",
      () => column({ height: 100 }, box(10, 10), spacer(), rect({ width: 10, flex: 1, minHeight: 70 }), box(10, 10)),
      ["10x100", "0,0 10x10", "0,10 10x10", "0,20 10x70", "0,90 10x10"],
    ],
    [
      "justify",
      () => row({ width: 100, justify: "between" }, box(10, 10), box(10, 10), box(10, 10)),
      ["100x10", "0,0 10x10", "45,0 10x10", "90,0 10x10"],
    ],
    [
      "a column stretches what is elastic and centres the rest",
      () => column({ width: 100, height: 100 }, rect({ height: 5 }), picture(20, 20), rect({ flex: 1 }), box(40, 10)),
      ["100x100", "0,0 100x5", "40,5 20x20", "0,25 100x65", "30,90 40x10"],
    ],
    [
      "hidden children take no room unless they keep it",
      () => row(box(10, 10, { visible: false }), box(20, 10, { visible: false, keepSpace: true }), box(5, 10)),
      ["25x10", "20,0 5x10"],
    ],
    [
      "tiles wrap where the width ends",
      () => tiles({ width: 75, gap: 10, justify: "center" }, box(20, 10), box(20, 14), box(20, 10)),
      ["75x34", "12.5,0 20x10", "42.5,0 20x14", "27.5,24 20x10"],
    ],
  ])("%s", (_name, build, expected) => {
    expect(picturesOf(build())).toEqual(expected);
  });

  it("gives wrapped text, and all around it, the right height at once", () => {
    const text = label("一二三四", { size: 20 });
    const oneLine = text.height;
    const below = box(10, 10);
    // The row leaves the text 130 - 30 = 100 pixels, which is five characters of 20 to a line.
    const card = column({ width: 130 }, row(box(30, 5), column({ flex: 1 }, text)), below);
    expect(card.height).toBe(oneLine + 10);

    text.text = "一二三四五六七八九十甲";
    // Eleven characters need three lines. The height is read before `validateNow`, so measuring
    // alone has to notice the new text.
    expect([card.height, text.width, text.numLines]).toEqual([oneLine * 3 + 10, 100, 3]);
    card.validateNow();
    expect(below.y).toBe(oneLine * 3);

    const bubble = label("一二三四五", { size: 20, maxWidth: 60 });
    expect([bubble.width, bubble.numLines]).toEqual([60, 2]);
    expect(bubble.set({ text: "一" }).width).toBe(20);
  });

  it("lays out once at the end of a tick, after the tweens that drive constraints", () => {
    const child = box(20, 20, CENTER);
    const parent = new Stage().addChild(group({ width: 100, height: 100 }, child));
    // Gets the first layout out of the way, so that the spy counts just what the changes below
    // cause.
    ticker.step();
    const arrange = vi.spyOn(parent.layout, "arrange");
    child.set({ width: 30 }).set({ width: 40 });
    Tween.get(child).to({ verticalCenter: -15 }, 1);
    ticker.step();
    // From the last width set, x is (100 - 40) / 2 = 30; from the finished tween, y is (100 - 20)
    // / 2 - 15 = 25.
    expect([child.x, child.y]).toEqual([30, 25]);
    ticker.step(100);
    // One call covers both ticks: the new widths and the tween share the first, and the second has
    // nothing left to lay out.
    expect(arrange).toHaveBeenCalledTimes(1);
    arrange.mockRestore();
  });

  it("gives a child its own size back when it leaves the layout", () => {
    const child = box(10, 10, FILL);
    const parent = group({ width: 100, height: 100 }, child);
    expect(child.width).toBe(100);
    // The imposed 100 must not have overwritten the child's own 10, or there would be nothing to
    // go back to.
    parent.removeChild(child);
    expect(child.width).toBe(10);
  });

  it("lets touches through empty areas and decorations", () => {
    const stage = new Stage();
    const beneath = stage.addChild(box(200, 200)).on("tap", () => {});
    const link = box(20, 20, { x: 50 }).on("tap", () => {});
    stage.addChild(group({ width: 200, height: 200 }, box(20, 20), link));
    // At 10 lies a box without a listener and at 150 nothing, so both touches fall through to
    // `beneath`; at 60 the link takes its own.
    expect([10, 60, 150].map((x) => stage.touchTargetAt(x, 10))).toEqual([beneath, link, beneath]);
  });
});

it("lays a row out again for a new text only if its size is new", () => {
  const [clock, neighbour] = [label({ size: 20, text: "一二" }), box(10, 10)];
  const line = new Stage().addChild(row({}, clock, neighbour));
  const arrange = vi.spyOn(line.layout, "arrange");
  const show = (text: string) => {
    arrange.mockClear();
    clock.text = text;
    ticker.step();
    return [arrange.mock.calls.length, neighbour.x];
  };
  // Without this tick the row's first layout would fall into the first `show` and be counted
  // there.
  ticker.step();
  // Two characters of 20 keep the label 40 wide; a third makes it 60 and moves the neighbour.
  expect([show("三四"), show("五六"), show("七八九")]).toEqual([
    [0, 40],
    [0, 40],
    [1, 60],
  ]);
});
