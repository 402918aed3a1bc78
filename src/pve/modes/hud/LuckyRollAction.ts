import { App } from "@/core/App";
import { PopupAction } from "@/core/ui/actions/PopupAction";
import type { RollEntry } from "@/world/map/protocol";

/** The rolls that the player has yet to see to their end. */
const unseen = new Set<LuckyRollAction>();

/** Whether a roll for a boss's treasure is on show or waits for its turn. */
export const hasUnseenRoll = (): boolean => unseen.size > 0;

/** Shows a roll for a boss's treasure. One blow may bring several, and they take turns. */
export class LuckyRollAction extends PopupAction<[rolls: readonly RollEntry[]]> {
  private readonly mapId = App.scene.mapId;

  constructor(params: [rolls: readonly RollEntry[]]) {
    super(params);
    unseen.add(this);
  }

  override dispose(): void {
    unseen.delete(this);
  }

  /** Nobody hears of a roll on a map that he has left meanwhile. */
  protected override execute(): void {
    if (App.scene.mapId === this.mapId) this.showPopup("LuckyRollFrame", this.paramData);
    else this.overAction();
  }
}
