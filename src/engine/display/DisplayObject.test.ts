/*
 * Checks the display tree against the renderer below it: visibility, coordinates, child order,
 * stage events, disposal and texture lifetime. Many tests compare the engine's own answer with
 * that of the renderer's nodes, since the two keep separate state that must agree. The order of
 * steps within a test matters, as later expectations build on what earlier steps left behind.
 */
import { describe, expect, test, vi } from "vitest";
import { ticker } from "../time/ticker";
import { Tween } from "../tween/Tween";
import { Bitmap } from "./Bitmap";
import { Container } from "./Container";
import { census } from "./census";
import { DisplayObject } from "./DisplayObject";
import { Rectangle } from "./Rectangle";
import { Shape } from "./Shape";
import { Stage } from "./Stage";
import { Texture } from "./Texture";

/**
 * Tolerates rounding from sines and cosines: `closeTo` compares to two decimals by default.
 */
const near = (x: number, y: number) => ({ x: expect.closeTo(x), y: expect.closeTo(y) });

test("sight follows every parent, through hiding, moving and leaving", () => {
  const stage = new Stage();
  const shown = stage.addChild(new Container());
  const hidden = stage.addChild(new Container()).set({ visible: false });
  const branch = new Container();
  const leaf = branch.addChild(new DisplayObject());
  // Each change starts from the state the one before left. In the fifth, the branch moves under a
  // visible parent but stays out of sight, because its own `visible` is still false.
  const steps: [change: () => unknown, inSight: boolean][] = [
    [() => shown.addChild(branch), true],
    [() => hidden.addChild(branch), false],
    [() => hidden.set({ visible: true }), true],
    [() => branch.set({ visible: false }), false],
    [() => shown.addChild(branch), false],
    [() => branch.set({ visible: true }), true],
    [() => shown.removeFromParent(), false],
  ];
  for (const [change, inSight] of steps) {
    change();
    // The source text of the change serves as the message, so a failure tells which step broke.
    expect(leaf.visibleOnStage, String(change)).toBe(inSight);
  }
});

describe("geometry", () => {
  test.each<[string, Partial<Bitmap>, number, number]>([
    ["anchor and scale", { anchorOffsetX: 10, anchorOffsetY: 5, scaleX: 2 }, 120, 105],
    ["rotation", { rotation: 90 }, 90, 120],
    ["mirroring by skew", { skewY: 180 }, 80, 110],
    ["leaning", { skewX: 30 }, 115, 108.66],
    ["scrolling", { scrollRect: new Rectangle(5, 5, 50, 50) }, 115, 105],
  ])("%s places a corner where it is drawn", (_, props, x, y) => {
    // The 4 × 4 texture is stretched to 20 × 10, so the object's corner (20, 10) is the point (4,
    // 4) of the content node used below.
    const bitmap = new Bitmap(Texture.blank(4, 4)).set({ x: 100, y: 100, width: 20, height: 10 }).set(props);
    // With anchor and scale, x is 100 + (20 − 10) × 2 = 120 and y is 100 + (10 − 5) = 105. Leaning
    // by 30° gives x = 120 − 10 × sin 30° = 115 and y = 100 + 10 × cos 30° ≈ 108.66.
    expect(bitmap.localToGlobal(20, 10)).toEqual(near(x, y));
    expect(bitmap.renderContent.toGlobal({ x: 4, y: 4 })).toMatchObject(near(x, y));
    expect(bitmap.globalToLocal(x, y)).toEqual(near(20, 10));
  });

  test("a bitmap keeps its place when it turns into a nine-slice and gains a mask", () => {
    const parent = new Container();
    const bitmap = parent.addChild(new Bitmap(Texture.blank(9, 9))).set({ x: 7, alpha: 0.5, anchorOffsetX: 2 });
    const above = parent.addChild(new Shape());
    // The width and grid make the bitmap swap its sprite for a nine-slice. The new node has to
    // take over the old one's place among its siblings, its position and its alpha.
    bitmap.set({ width: 90, scale9Grid: new Rectangle(3, 3, 3, 3), mask: new Shape().circle(0, 0, 5).fill(0) });
    expect(parent.renderContent.children).toEqual([bitmap.renderNode, above.renderNode]);
    // 7 for `x`, plus 90 of width, less the anchor offset of 2, is 95.
    expect(bitmap.renderContent.toGlobal({ x: 90, y: 0 })).toMatchObject(near(95, 0));
    expect(bitmap.renderContent.getGlobalAlpha()).toBe(0.5);
  });

  test("a container measures its visible children unless given a size", () => {
    const parent = new Container();
    parent.addChild(new Bitmap(Texture.blank(10, 10))).set({ x: 5, scaleX: 2 });
    parent.addChild(new Shape().rect(0, 0, 10, 40).fill(0));
    parent.addChild(new Shape().rect(0, 0, 99, 99).fill(0)).visible = false;
    // The bitmap reaches from 5 to 5 + 10 × 2 = 25, and the visible shape is 40 high. The hidden
    // 99 × 99 shape adds nothing.
    expect([parent.width, parent.height]).toEqual([25, 40]);
    expect(parent.set({ width: 7 }).width).toBe(7);
  });
});

describe("the tree", () => {
  test("indices are clamped, and the renderer follows every reordering", () => {
    const parent = new Container();
    const add = (name: string, index: number) => parent.addChildAt(new DisplayObject().set({ name }), index);
    const expectOrder = (names: string) => {
      expect(parent.children.map(({ name }) => name).join("")).toBe(names);
      // Comparing node ids catches a reordering that changed the child list but did not reach the
      // renderer.
      expect(parent.renderContent.children.map(({ uid }) => uid)).toEqual(
        parent.children.map((child) => child.renderNode.uid),
      );
    };
    // Both 9 and -1 are out of range and mean the top, so "a" and "b" are appended; index 0 then
    // puts "c" in front.
    const [a, b] = [add("a", 9), add("b", -1), add("c", 0)];
    expectOrder("cab");
    parent.setChildIndex(a, 99);
    expectOrder("cba");
    // Now "b" sorts first, while "c" and "a" both have the default index and keep their order.
    b.zIndex = -1;
    parent.sortChildren();
    expectOrder("bca");
  });

  test("stage events come once, parents first, also for children made by a listener, and not for a move", () => {
    const stage = new Stage();
    const heard: string[] = [];
    const watched = (name: string) =>
      new Container()
        .on("addedToStage", () => heard.push(`+${name}`))
        .on("removedFromStage", () => heard.push(`-${name}`));
    const view = watched("view");
    view.addChild(watched("old"));
    // The new child joins a view already on stage and hears of it at once, before "old" does. When
    // the view then passes the stage on to its children, "new" must not hear it a second time.
    view.once("addedToStage", () => view.addChild(watched("new")));
    stage.addChild(view);
    // Goes straight from one parent on the stage to another, which must raise no event at all.
    stage.addChild(new Container()).addChild(view);
    view.removeFromParent();
    expect(heard).toEqual(["+view", "+new", "+old", "-view", "-old", "-new"]);
  });

  test("disposing, also from within its own removal, leaves nothing alive", () => {
    const stage = new Stage();
    // Taken after the stage is made but before the view, so the stage itself counts in both
    // readings.
    const before = census();
    const view = stage.addChild(new Container());
    const onDispose = vi.fn();
    const row = view.addChild(new Bitmap(Texture.blank(1, 1))).on("DISPOSE", onDispose);
    // Makes the row dispose itself while it is being taken off the stage, so disposal is entered
    // again in the middle of the view's own.
    row.on("removedFromStage", row.dispose, row);
    row.mask = view.addChild(new Shape());
    view.own(ticker.every(100, () => {}));
    Tween.get(row, { loop: true }).to({ x: 1 }, 100);
    view.dispose();
    // The second call must do nothing; the listener count below would show a repeat.
    view.dispose();
    expect(census()).toEqual(before);
    expect([onDispose.mock.calls.length, stage.numChildren]).toEqual([1, 0]);
  });
});

describe("textures", () => {
  test("a released image keeps its video memory until no part of it is shown", () => {
    const sheet = Texture.blank(20, 10);
    const unloaded = vi.fn();
    sheet.renderTexture.source.on("unload", unloaded);
    const bitmap = new Bitmap(sheet.sub(new Rectangle(0, 0, 10, 10)));
    sheet.release();
    // The old half is let go while the new half of the same sheet is shown, so the released sheet
    // must still not unload.
    bitmap.texture = sheet.sub(new Rectangle(10, 0, 10, 10));
    expect(unloaded).not.toHaveBeenCalled();
    bitmap.dispose();
    expect(unloaded).toHaveBeenCalledOnce();
  });

  test("a cut from a trimmed frame keeps its margins and takes nothing from the neighbours", () => {
    // The frame is a 20 × 20 picture of which only 10 × 10 pixels are stored, placed 5 in from the
    // left and top.
    const frame = Texture.blank(99, 99).sub(new Rectangle(50, 50, 10, 10), { trim: new Rectangle(5, 5, 20, 20) });
    // The cut spans x from 0 to 8 and the stored pixels begin at 5, so 3 columns remain. The full
    // height keeps all 10 rows.
    const { renderTexture, width } = frame.sub(new Rectangle(0, 0, 8, 20));
    expect(width).toBe(8);
    expect(renderTexture.frame).toMatchObject({ x: 50, y: 50, width: 3, height: 10 });
    expect(renderTexture.trim).toMatchObject({ x: 5, y: 5, width: 3, height: 10 });
  });
});
