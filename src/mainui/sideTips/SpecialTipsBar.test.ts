/*
 * Checks in which order `SpecialTipsBar` shows the tips asked of it. Each case sends its requests
 * to a new bar and then closes tip after tip, comparing the data shown with the expected list. The
 * views are stubs, so the queue runs without layers or tweens.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { SpecialBaseTip } from "./SpecialBaseTip";
import { manyBossCountSlot, SpecialTipsBar, sideTipViews } from "./SpecialTipsBar";
import { equipTipType, type SpecialTipInfo, SpecialTipType } from "./SpecialTipType";

/**
 * Offers with this as their data fail `checkShow` in `TestTip`.
 */
const UNWANTED = 0;
const { TYPE_BOSS_REVIVE, AK_BOSS } = SpecialTipType;

class TestTip extends SpecialBaseTip {
  override show(): void {}

  override checkShow(): boolean {
    return this.specialInfo?.data !== UNWANTED;
  }
}

// `AK_BOSS` is left out on purpose: one case needs a type that has no view.
for (const type of [equipTipType(1), equipTipType(2), TYPE_BOSS_REVIVE]) {
  sideTipViews.register(type, () => new TestTip(type));
}
// With no challenges left, a shown boss tip makes `showTips` drop whatever is asked for next.
manyBossCountSlot.fill(() => 0);

const offer = (part: number, data: number): SpecialTipInfo => ({ tipType: equipTipType(part), data });
let bar: SpecialTipsBar;

/** Closes tip after tip, and gives what each showed. */
function drain(): unknown[] {
  const shown: unknown[] = [];
  while (bar.currTips) {
    shown.push(bar.currTips.specialInfo?.data);
    // Disposing makes the bar show the next wanted tip, so the loop ends when the queue has run
    // out.
    bar.currTips.dispose();
  }
  return shown;
}

beforeEach(() => {
  bar = new SpecialTipsBar();
});

describe("the side tips' queue", () => {
  // In the fourth case the second offer redraws the shown tip, changing its data from 1 to 2, and
  // is queued as well, which gives 2 twice.
  it.each<[string, Parameters<SpecialTipsBar["showTips"]>[], number[]]>([
    ["replaces a waiting tip of the same type", [[offer(1, 1)], [offer(2, 2)], [offer(2, 3)]], [1, 3]],
    ["keeps both when told to", [[offer(1, 1)], [offer(2, 2)], [offer(2, 3), false]], [1, 2, 3]],
    ["redraws the shown tip for its own type", [[offer(1, 1)], [offer(1, 2)]], [2]],
    ["also queues that tip when told to", [[offer(1, 1)], [offer(1, 2), true, true]], [2, 2]],
    ["goes past a type without a view", [[offer(1, 1)], [{ tipType: AK_BOSS }], [offer(2, 2)]], [1, 2]],
    ["goes past a tip that is no longer wanted", [[offer(1, UNWANTED)], [offer(2, 2)]], [2]],
    ["goes past news that has grown old", [[offer(1, 1)], [{ ...offer(2, 2), isCurrent: () => false }]], [1]],
    ["drops requests behind a boss without challenges", [[{ tipType: TYPE_BOSS_REVIVE, data: 7 }], [offer(1, 1)]], [7]],
  ])("%s", (_name, requests, shown) => {
    for (const request of requests) bar.showTips(...request);
    expect(drain()).toEqual(shown);
  });

  it("only queues while it is stopped", () => {
    bar.isStop = true;
    bar.showTips(offer(1, 1));
    expect(bar.currTips).toBeUndefined();
    // Clearing the flag shows the waiting tip by itself, without another request.
    bar.isStop = false;
    expect(drain()).toEqual([1]);
  });
});
