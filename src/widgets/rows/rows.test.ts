import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { list, Stage, ticker } from "@/engine";
import { ToggleBtnItem2 } from "../buttons/ToggleBtnItem";
import { attrChanges } from "./attrChanges";
import { recordView } from "./GeneralRecordView";

await startTestApp();

it("compares attributes that are gained, kept and lost, and shows the top grade alone", () => {
  expect(attrChanges({ atk: 5, def: 2 }, { hp: 100, atk: 5 })).toEqual([
    { name: "生命", now: "0", next: "100", trend: 1 },
    { name: "攻击", now: "5", next: "5", trend: 0 },
    { name: "防御", now: "2", next: "0", trend: -1 },
  ]);
  expect(attrChanges({ atk: 5 })).toEqual([{ name: "攻击", now: "5", trend: 0 }]);
  expect(attrChanges({ ssummon_time: 200 }, { ssummon_time: 400 })).toMatchObject([{ now: "0.2", next: "0.4" }]);
});

it("stacks records, and draws the same list again only when its length has changed", () => {
  const view = recordView(300);
  const records = ["甲", "乙", "丙"];
  view.setRecordData(records);
  expect(view.totalHeight).toBe(90);
  records[0] = "甲\n甲";
  view.setRecordData(records);
  expect(view.totalHeight).toBe(90);
  records.pop();
  view.setRecordData(records);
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
  ticker.step(500);
  expect(hiddenAfterFilling()).toBe(0);
});
