import { mergeGoods } from "@/core/goods/goodsList";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import { LotteryMsgProxy } from "@/draw/shared/LotteryMsgProxy";
import { parsePrize } from "@/draw/shared/prizes";
import type { DrawResult } from "@/draw/shared/protocol";
import { RewardBoxFrame } from "@/widgets/reward/RewardBoxFrame";

/** Holds back what a page's draws have won until it is time, and then shows it in one box. It opens with the page's end. */
export class PrizeBox {
  private results: DrawResult[] = [];
  private box: RewardBoxFrame | undefined;

  constructor(page: BaseUI<object>) {
    page.own(() => {
      this.holdOn();
      this.open();
    });
  }

  /** Answers the view with which the draw ends. */
  add(result: DrawResult): RewardBoxFrame {
    this.results.push(result);
    this.box = new RewardBoxFrame();
    return this.box;
  }

  /** Ends the draw, but keeps its prizes for the next box. */
  holdOn(): void {
    this.box?.dispose();
    this.box = undefined;
  }

  open(): void {
    const { results } = this;
    if (results.length === 0) return;
    const box = this.box ?? new RewardBoxFrame();
    this.box = undefined;
    this.results = [];
    box.preData(mergeGoods(results.flatMap(({ i }) => i.map(parsePrize))));
    box.show();
    for (const result of results) LotteryMsgProxy.reportShown(result);
  }
}
