/*
 * Checks how list rows come and go, how far a carousel turns to its front and how cut lines fade.
 * The row tests start the app and step the ticker by hand; the others need neither.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeAll, describe, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import settingsFeature from "@/core/settings/feature";
import { column, group, scroller, ticker } from "@/engine";
import { BaseListTween, BaseListTween2, BaseListTween3 } from "./BaseListTween";
import { FRONT, modifyAngle, turnToFront } from "./carouselMath";
import { fadeCutRows } from "./fadeCutRows";

function rowWith(tween: BaseListTween, index: number) {
  const mainGroup = group({ width: 400, height: 100 });
  tween.registerTarget({ parts: { mainGroup } }, index);
  return mainGroup;
}

describe("list tweens", () => {
  beforeAll(() => startTestApp(settingsFeature));

  it.each([
    [BaseListTween, { shiftX: -200, shiftY: 0 }],
    [BaseListTween2, { shiftX: 0, shiftY: 50 }],
    [BaseListTween3, { shiftX: 200, shiftY: 0 }],
  ])("%o brings the first rows in once", (Kind, start) => {
    const [first, late] = [new Kind(3), new Kind(3)];
    // Both tweens are made with 3: the row at index 3 still comes in, the one at 4 stands in place
    // from the start.
    const [firstRow, lateRow] = [rowWith(first, 3), rowWith(late, 4)];
    first.enterTween();
    late.enterTween();
    expect([firstRow, lateRow]).toMatchObject([{ ...start, alpha: 0 }, { alpha: 1 }]);

    ticker.step(700);
    // A second call must leave the settled row alone, not send it back to its start.
    first.enterTween();
    expect(firstRow).toMatchObject({ shiftX: 0, shiftY: 0, alpha: 1 });
  });

  it("calls back once for a row that is claimed twice, and at once when nothing can move", () => {
    const claim = vi.fn();
    const tween = new BaseListTween3();
    rowWith(tween, 0);
    tween.leaveTween(claim);
    tween.leaveTween(claim);
    expect(claim).not.toHaveBeenCalled();
    ticker.step(500);
    expect(claim).toHaveBeenCalledTimes(1);

    new BaseListTween3().leaveTween(claim);
    vi.spyOn(App.gamesetting, "tweenPlay", "get").mockReturnValue(false);
    tween.leaveTween(claim);
    // One call from the row claimed twice, one without a registered row, and one with `tweenPlay`
    // off.
    expect(claim).toHaveBeenCalledTimes(3);
  });
});

// 0.5π is the very back, where both ways are equally long; the positive one is expected.
it.each([
  [0, -0.5],
  [0.5, 1],
  [1.25, 0.25],
  [1.75, -0.25],
])("a carousel item at %fπ turns by %fπ to the front", (from, by) => {
  const turn = turnToFront(from * Math.PI);
  expect(turn).toBeCloseTo(by * Math.PI);
  expect(modifyAngle(from * Math.PI + turn)).toBeCloseTo(FRONT);
});

it("a log hides the lines that its window cuts in half", () => {
  const rows = [1, 2, 3].map(() => group({ width: 100, height: 20 }));
  const log = fadeCutRows(scroller({ height: 50 }, Object.assign(column(...rows), { rows })));
  log.validateNow();
  // The third row starts at 40 in a window of 50: 10 of its 20 pixels show, and 2 * 10 / 20 - 1 is
  // 0.
  expect(rows.map(({ alpha }) => alpha)).toEqual([1, 1, 0]);

  log.scrollV = 10;
  expect(rows.map(({ alpha }) => alpha)).toEqual([0, 1, 1]);
});
