/*
 * Holds the ids picked for an exchange of places, in order of picking and without duplicates.
 * Removing and clearing replace the array, so a reference kept from before goes stale.
 */
import { singleton } from "@/core/utils/singleton";

/** The members who are to change places. */
export class SwapManager {
  menberSwapList: number[] = [];

  static get instance(): SwapManager {
    return singleton(SwapManager);
  }

  get swapLength(): number {
    return this.menberSwapList.length;
  }

  addMenberSwap(id: number): void {
    if (!this.menberSwapList.includes(id)) this.menberSwapList.push(id);
  }

  removeMenberSwap(id: number): void {
    this.menberSwapList = this.menberSwapList.filter((each) => each !== id);
  }

  clear(): void {
    this.menberSwapList = [];
  }
}
