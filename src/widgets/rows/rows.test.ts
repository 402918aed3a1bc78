/*
 * Checks the row helpers against a started test app. The list tests put real lists on a `Stage`
 * and move time by hand with `ticker.step`, so layout, animation and tap pauses run without
 * waiting on a clock.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { list, Stage, scroller, ticker } from "@/engine";
import { ToggleBtnItem2 } from "../buttons/ToggleBtnItem";
import { attrChanges } from "./attrChanges";
import { BaseItemRenderer } from "./BaseItemRenderer";
import { recordView } from "./GeneralRecordView";
import { listFor } from "./listFor";

await startTestApp();

it("compares attributes that are gained, kept and lost, and shows the top grade alone", () => {
  expect(attrChanges({ atk: 5, def: 2 }, { hp: 100, atk: 5 })).toEqual([
    { name: "生命", now: "0", next: "100", trend: 1 },
    { name: "攻击", now: "5", next: "5", trend: 0 },
    { name: "防御", now: "2", next: "0", trend: -1 },
  ]);
  // `attrChanges` returns `next: undefined` here, which `toEqual` treats as an absent key.
  expect(attrChanges({ atk: 5 })).toEqual([{ name: "攻击", now: "5", trend: 0 }]);
  // Durations are written in thousandths of the stored value, so 200 reads as 0.2.
  expect(attrChanges({ ssummon_time: 200 }, { ssummon_time: 400 })).toMatchObject([{ now: "0.2", next: "0.4" }]);
});

it("stacks records, and draws the same list again only when its length has changed", () => {
  const view = recordView(300);
  const records = ["甲", "乙", "丙"];
  view.setRecordData(records);
  expect(view.totalHeight).toBe(90);
  records[0] = "甲\n甲";
  view.setRecordData(records);
  // The first record now has two lines, but list and length are the same, so the height stays; a
  // redraw would give 52 + 30 + 30 = 112.
  expect(view.totalHeight).toBe(90);
  records.pop();
  view.setRecordData(records);
  // The shorter length forces the redraw, which also picks up the changed record: 52 + 30 = 82.
  expect(view.totalHeight).toBe(82);
});

it("pops in the first five tabs of a bar, once", () => {
  const tabs = new Stage().addChild(list({ renderer: ToggleBtnItem2<number>, horizontal: true }));
  const hiddenAfterFilling = () => {
    tabs.items = [1, 2, 3, 4, 5, 6, 7];
    ticker.step();
    return tabs.rows.filter((tab) => !tab.parts.mainGroup.visible).length;
  };
  expect(hiddenAfterFilling()).toBe(5);
  // Lets the first entrance run out, so that a tab still hidden after the next filling would mean
  // a second one.
  ticker.step(500);
  expect(hiddenAfterFilling()).toBe(0);
});

it("starts another choice's rows at the top, and leaves the player where he is when the same one's change", () => {
  const days = list({ renderer: ToggleBtnItem2<number> });
  const view = new Stage().addChild(scroller({ width: 100, height: 60 }, days));
  const scrolled = (choice: number, rows: number[]) => {
    listFor(days, choice, rows);
    ticker.step();
    return view.scrollV;
  };
  scrolled(1, [1, 2, 3, 4, 5, 6, 7]);
  view.scrollV = 50;
  // The same choice keeps the offset of 50 although its rows are reversed; choice 2 gets a new
  // collection and starts at 0.
  expect([scrolled(1, [7, 6, 5, 4, 3, 2, 1]), scrolled(2, [1, 2, 3, 4, 5, 6, 7])]).toEqual([50, 0]);
});

it("takes a second tap in haste for no decision about whoever moves up", () => {
  const refused: string[] = [];
  class Suitor extends BaseItemRenderer<string> {
    protected override initEvent(): void {
      this.set({ width: 100, height: 20 });
      this.onDecision(this, (name) => {
        refused.push(name);
        people.items = people.items.filter((each) => each !== name);
      });
    }
  }
  const stage = new Stage();
  const people = stage.addChild(list({ renderer: Suitor, width: 100, height: 100 }));
  people.items = ["ann", "bob", "cat"];
  // Ann goes at the first tap. The second comes about 150 ms later, when Bob has moved up, and is
  // ignored; the third follows a pause of 1000 ms and counts for Bob.
  for (const pause of [150, 1000, 0]) {
    ticker.step();
    // Hits the middle of the top row, which is 100 by 20, whoever is in it.
    stage.touches.tap(50, 10);
    ticker.step(pause);
  }
  expect(refused).toEqual(["ann", "bob"]);
});
