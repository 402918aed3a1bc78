/*
 * Drives real lists and scrollers on a `Stage`, with time moved on by `ticker.step` and input fed
 * through `stage.touches`, then reads back rows, scroll positions and stage bounds. Test rows
 * record what they were last filled with as a string like "#3@3", the item's id and then its
 * index, so one comparison checks content, order and refilling together. The stage and the count
 * of constructed rows are shared by the tests and renewed before each one.
 */
import { afterEach, beforeEach, describe, expect, expectTypeOf, it, vi } from "vitest";
import {
  ArrayCollection,
  Button,
  census,
  column,
  FILL,
  type Group,
  group,
  ItemRenderer,
  list,
  rect,
  Stage,
  scroller,
  ticker,
  tileList,
} from "@/engine";

interface Item {
  id: number;
  height: number;
}

/**
 * Rows constructed since the test began, subclasses included, since they run the same constructor.
 * A reused row does not raise it.
 */
let made = 0;

class Row extends ItemRenderer<Item> {
  shown = "";
  /**
   * Set only in `childrenCreated`, so a row filled too early would show "undefined0@0" instead of
   * "#0@0".
   */
  private prefix: string | undefined;

  constructor() {
    super();
    this.width = 50;
    made++;
  }

  protected override childrenCreated(): void {
    this.prefix = "#";
  }

  /**
   * Relies on `itemIndex` being set before `data`. Setting the height here means that a row's size
   * is known only once it has been filled.
   */
  protected override dataChanged({ id, height }: Item): void {
    this.shown = `${this.prefix}${id}@${this.itemIndex}`;
    this.height = height;
  }
}

/**
 * Disposes itself on leaving the stage, so the pool meets dead rows among those it wants to reuse.
 */
class OneOffRow extends Row {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.on("removedFromStage", this.dispose, this);
  }
}

/**
 * Ids count from 0, so an item's id equals its index until a test moves it.
 */
const itemsOf = (count: number, heightOf = (_id: number) => 50): Item[] =>
  Array.from({ length: count }, (_, id) => ({ id, height: heightOf(id) }));
/**
 * Heights run 20, 35, 50 and so on up to 110, then repeat. The first is far below the average of
 * 65, so an estimate taken from it is badly off.
 */
const uneven = (id: number) => 20 + (id % 7) * 15;
const shownBy = ({ rows }: { rows: Row[] }) => rows.map((row) => row.shown);

let stage: Stage;

/**
 * The window sits at the stage's origin, so stage coordinates are also window coordinates. The
 * tick lets the first layout happen before the test goes on.
 */
function inWindow<V extends Group>(viewport: V) {
  const pane = stage.addChild(scroller({ width: 200, height: 200 }, viewport));
  ticker.step();
  return pane;
}

/** Moves a finger from `from` to `to` over `ticks`, and leaves it down. */
function drag([fromX, fromY]: [number, number], [toX, toY]: [number, number], ticks = 5): void {
  // Each move comes after a tick, so the last one has had no tick yet when this returns. From 10
  // to 160 in 5 ticks, the finger passes 40, 70, 100, 130 and 160.
  stage.touches.begin(fromX, fromY);
  for (let tick = 1; tick <= ticks; tick++) {
    ticker.step();
    stage.touches.move(fromX + ((toX - fromX) * tick) / ticks, fromY + ((toY - fromY) * tick) / ticks);
  }
}

beforeEach(() => {
  stage = new Stage();
  made = 0;
});

afterEach(() => stage.dispose());

describe("a list", () => {
  it("has typed rows, fills them only once they are created, and is as large as they are", () => {
    // This list never comes to a stage: asking for its size has to create and fill the rows. Two
    // rows of 50 and a gap of 10 make 110.
    const rewards = list({ renderer: Row, gap: 10 }).set({ items: itemsOf(2) });
    expectTypeOf(rewards.selectedItem).toEqualTypeOf<Item | undefined>();
    expectTypeOf(rewards.rows).toEqualTypeOf<Row[]>();
    expect([rewards.width, rewards.height, shownBy(rewards)]).toEqual([50, 110, ["#0@0", "#1@1"]]);
  });

  // A window of 200 holds 4 rows of 50, so the last view starts at 10,000 - 4 = 9996. The grid
  // fits 4 columns by 4 lines, so it starts at 10,000 - 16 = 9984.
  it.each([
    ["column", () => list({ renderer: Row }), "scrollV", 9996, 4],
    ["row", () => list({ renderer: Row, horizontal: true }), "scrollH", 9996, 4],
    ["grid", () => tileList({ renderer: Row }), "scrollV", 9984, 16],
  ] as const)("as a long %s has only the rows in sight", (_name, build, position, firstIndex, count) => {
    const long = build().set({ items: itemsOf(10_000) });
    const pane = inWindow(long);
    // Steps of 37 leave rows cut at both edges: at 37 the window spans 37 to 237 and touches 5
    // lines. The limit below allows for that, with 6 rows made, or 24 in the grid.
    for (let scrolled = 0; scrolled < 3000; scrolled += 37) pane[position] = scrolled;
    pane[position] = Number.POSITIVE_INFINITY;
    expect(shownBy(long)).toEqual(itemsOf(count).map(({ id }) => `#${firstIndex + id}@${firstIndex + id}`));
    expect(long.children).toEqual(long.rows);
    expect(long.getElementAt(0)).toBeUndefined();
    expect(made).toBeLessThanOrEqual(count * 1.5);
  });

  it("shows a row's new item even when the old one, drawn once more, had the list laid out", () => {
    class MeasuringRow extends Row {
      protected override dataChanged(item: Item): void {
        // Laying out here refills this same row with the new item in a nested call. The outer call
        // then writes the old item over it, and `redraw` must notice that the data has changed and
        // draw again.
        this.parent?.settleLayout();
        super.dataChanged(item);
      }
    }
    const rows = list({ renderer: MeasuringRow });
    rows.items = itemsOf(2);
    inWindow(rows);
    const [row] = rows.rows;
    rows.items = itemsOf(2).slice(1);
    row?.redraw();
    expect(row?.shown).toBe("#1@0");
  });

  it("makes no rows while it is hidden", () => {
    const places = list({ renderer: Row }).set({ items: itemsOf(500) });
    const page = stage.addChild(column(scroller({ width: 200, height: 200 }, places)).set({ visible: false }));
    ticker.step();
    expect(made).toBe(0);
    page.visible = true;
    ticker.step();
    // As many rows exist as were made, so none was built in vain. Four rows of 50 fill the window,
    // which puts the end of item 3 at 200.
    expect(places.rows).toHaveLength(made);
    expect(places.getElementAt(3)?.getStageBounds().bottom).toBe(200);
  });

  it("reaches the true end of uneven rows, and keeps them under the finger on the way back", () => {
    const chat = list({ renderer: Row }).set({ items: itemsOf(500, uneven) });
    inWindow(chat).scrollV = Number.POSITIVE_INFINITY;
    const last = chat.getElementAt(499);
    expect(last?.getStageBounds().bottom).toBe(200);

    // The rows above this one have not been measured yet. As they come in, their true sizes
    // replace the estimates, and the scroll position has to absorb the difference or the held row
    // would jump.
    const [held] = chat.rows;
    const heldTop = held?.getStageBounds().y ?? Number.NaN;
    drag([100, 10], [100, 160]);
    ticker.step();
    expect(held?.getStageBounds().y).toBe(heldTop + 150);
    const boxes = chat.rows.map((row) => row.getStageBounds());
    // Each row starts where the one before it ends, and the first reaches the window's top, so
    // corrected sizes leave neither gaps nor overlaps.
    expect(boxes.slice(1).map((box) => box.y)).toEqual(boxes.slice(0, -1).map((box) => box.bottom));
    expect(boxes[0]?.y).toBeLessThanOrEqual(0);
  });

  it("scrolls to an item whose place it can only guess", () => {
    const ranks = list({ renderer: Row, padding: 8 }).set({ items: itemsOf(500, uneven) });
    inWindow(ranks);
    // Item 300 really starts 19,455 below the first, but at 20 a row it would be guessed at 6000.
    // The position has to be corrected as rows near the target are measured.
    ranks.scrollToIndex(300, "start");
    expect(ranks.getElementAt(300)?.getStageBounds().y).toBe(0);
    // Without "start" the list moves just far enough: an item below ends at the window's bottom,
    // and one above starts at its top.
    ranks.scrollToIndex(400);
    expect(ranks.getElementAt(400)?.getStageBounds().bottom).toBe(200);
    ranks.scrollToIndex(100);
    expect(ranks.getElementAt(100)?.getStageBounds().y).toBe(0);
  });

  it("scrolls to what was asked for before it came to the stage", () => {
    const cards = list({ renderer: Row }).set({ items: itemsOf(10) });
    const page = column(FILL, scroller({ flex: 1 }, cards));
    // The scroller has no size yet, so the request must be kept until there is a layout. Item 7
    // ends at 400, so the list has to scroll by 200.
    cards.scrollToIndex(7);
    stage.addChild(group({ width: 200, height: 200 }, page));
    expect(cards.getElementAt(7)?.getStageBounds().bottom).toBe(200);
  });

  it("follows its collection, and the selection follows the item", () => {
    const collection = new ArrayCollection(itemsOf(3));
    const bag = list({ renderer: Row }).set({ dataProvider: collection, selectedIndex: 1 });
    // The selected item 1 moves from index 1 to 2. Removing index 3, behind it, leaves that as it
    // is.
    collection.addItemAt({ id: 9, height: 50 }, 0);
    collection.removeItemAt(3);
    expect(shownBy(bag)).toEqual(["#9@0", "#0@1", "#1@2"]);
    expect(bag.rows.map((row) => row.selected)).toEqual([false, false, true]);

    // Changes the item in place, so the row gets the same object again and must still redraw.
    collection.itemUpdated(Object.assign(collection.source[0] ?? { height: 0 }, { id: 7 }));
    collection.removeItemAt(2);
    expect([shownBy(bag), bag.selectedIndex]).toEqual([["#7@0", "#0@1"], -1]);
  });

  it("keeps its position for new items as far as they reach, and not for a new collection", () => {
    const bag = list({ renderer: Row }).set({ items: itemsOf(100) });
    const pane = inWindow(bag).set({ scrollV: 1000 });
    // 90 items are 4500 high and can scroll to 4300, so 1000 stands. Six are 300 high, which
    // leaves 100.
    const positions = [itemsOf(90), itemsOf(6)].map((items) => {
      bag.items = items;
      ticker.step();
      return pane.scrollV;
    });
    bag.dataProvider = new ArrayCollection(itemsOf(100));
    expect([...positions, pane.scrollV]).toEqual([1000, 100, 0]);
  });

  it("works as a tab bar that clicks, and whose change can be refused", () => {
    const tabs = stage.addChild(list({ renderer: Row, horizontal: true, requireSelection: true }));
    tabs.items = itemsOf(3);
    const heard: string[] = [];
    Button.clickSound = () => heard.push("click");
    // During `changing`, `selectedItem` is already the new one, so this refuses the third tab. Its
    // tap still gives a click and `itemTap`, but no `change`.
    tabs.on("changing", (event) => tabs.selectedItem?.id === 2 && event.preventDefault());
    tabs.on("change", () => heard.push(`change ${tabs.selectedIndex}`));
    tabs.on("itemTap", (index) => heard.push(`tap ${index}`));
    ticker.step();
    for (const x of [25, 75, 125]) stage.touches.tap(x, 25);
    // The sound is static and would outlast this test, so it is cleared before the checks, which
    // may throw.
    Button.clickSound = undefined;
    expect(heard).toEqual(["click", "tap 0", "click", "change 1", "tap 1", "click", "tap 2"]);
    expect(tabs.rows.map((row) => row.selected)).toEqual([false, true, false]);
    // With the selected tab gone, `requireSelection` falls back to the first, whose row is not
    // refilled and must be marked separately.
    tabs.dataProvider.removeItemAt(1);
    expect(tabs.rows.map((row) => row.selected)).toEqual([true, false]);
  });

  it("never reuses a row that disposed itself, and leaves nothing behind", () => {
    const before = census();
    const bag = list({ renderer: OneOffRow }).set({ items: itemsOf(100) });
    const pane = inWindow(bag);
    bag.items = itemsOf(1);
    ticker.step();
    bag.items = itemsOf(3);
    ticker.step();
    // Leaving the stage disposes the rows still showing, so coming back needs three new ones.
    pane.removeFromParent();
    stage.addChild(pane);
    ticker.step();
    expect(bag.children.map((row) => row.disposed)).toEqual([false, false, false]);
    expect(shownBy(bag)).toEqual(["#0@0", "#1@1", "#2@2"]);

    bag.items = itemsOf(100);
    // The finger is still down when the pane is disposed, so an unfinished drag must be cleaned up
    // too.
    drag([25, 150], [25, 50]);
    pane.dispose();
    expect(census()).toEqual(before);
  });
});

describe("a scroller", () => {
  it("takes a drag from the row beneath, coasts, and is caught without a tap", () => {
    const bag = list({ renderer: Row }).set({ items: itemsOf(100) });
    const pane = inWindow(bag);
    drag([100, 140], [100, 110], 2);
    stage.touches.end(100, 110);
    expect(pane.scrollV).toBe(30);
    ticker.step(100);
    const caughtAt = pane.scrollV;
    expect(caughtAt).toBeGreaterThan(80);
    // This touch stops the coasting and must not count as a tap on the row beneath.
    stage.touches.tap(100, 100);
    ticker.step(1000);
    expect([pane.scrollV, pane.moving, bag.selectedIndex]).toEqual([caughtAt, false, -1]);

    pane.scrollV = 0;
    // Four pixels are too few for a drag, so this remains a tap, on the row from 50 to 100.
    drag([100, 70], [100, 74]);
    stage.touches.end(100, 74);
    expect([pane.scrollV, bag.selectedIndex]).toEqual([0, 1]);
  });

  it("gives way beyond its end and springs back; the wheel stops at the end", () => {
    const pane = inWindow(column(rect({ height: 500 })));
    const rested = vi.fn();
    pane.on("complete", rested);
    drag([100, 20], [100, 120]);
    // Beyond the end the content follows at half the finger's distance: 100 gives 50.
    expect(pane.scrollV).toBe(-50);
    stage.touches.end(100, 120);
    ticker.step(2000);
    expect([pane.scrollV, rested.mock.calls.length]).toEqual([0, 1]);
    stage.touches.wheel(100, 100, 1000);
    expect(pane.scrollV).toBe(300);
  });

  it("shares drags with one inside it by their direction", () => {
    const strip = scroller({ height: 50 }, list({ renderer: Row, horizontal: true }).set({ items: itemsOf(20) }));
    const page = inWindow(column(rect({ height: 100 }), strip, rect({ height: 500 })));
    drag([150, 125], [50, 105]);
    // Holding the finger still lets its speed fade, so the strip stays at 100 after release
    // instead of coasting.
    ticker.step(200);
    stage.touches.end(50, 105);
    // Starts on the strip but goes 100 up and 20 sideways, so the page takes it.
    drag([150, 125], [130, 25]);
    expect([strip.scrollH, page.scrollV]).toEqual([100, 100]);
  });
});
