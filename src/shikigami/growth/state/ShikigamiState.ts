import { totalPower } from "./grownAttrs";
import { TreasureState } from "./TreasureState";

/**
 * Reads the records. It is pure, so that client and sandbox agree on what a player's shikigami are worth. Each class
 * beneath it answers for one subject, and adds that subject's share to `allAttrs`.
 */
export class ShikigamiState extends TreasureState {
  getAllCap(): number {
    return totalPower(this.allAttrs());
  }
}
