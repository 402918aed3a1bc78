import type { OpenStatus } from "./protocol";

/** The start of a player's cultivation, and its award (`App.openxiuxian`). */
export class OpenXiuxianManager {
  readonly openStatus: OpenStatus = {};

  get isClaimed(): boolean {
    return this.openStatus.noviceaward === 1;
  }
}
