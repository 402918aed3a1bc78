import { type ChengFoData, type ChengFoReward, RewardStatus } from "./protocol";

/** The paged track of goal rewards (`App.chengfo`). */
export class ChengFoManager {
  readonly chengFoData: ChengFoData = {};

  get pages(): number[] {
    return Object.keys(this.chengFoData).map(Number);
  }

  /** Whether any reward is still to be earned or taken. */
  get isOpen(): boolean {
    return Object.values(this.chengFoData).some((page) => page.some(({ status }) => status !== RewardStatus.Claimed));
  }

  getRewards(page: number): readonly ChengFoReward[] {
    return this.chengFoData[page] ?? [];
  }

  getRewardItemByIndex(page: number, index: number): ChengFoReward | undefined {
    return this.getRewards(page)[index];
  }
}
