import { App } from "@/core/App";
import { Registry } from "@/core/features/Registry";
import { ActionQueueBase, ActionType } from "@/core/ui/actions/ActionQueueBase";

/** By luck type, how its page opens. The page itself then shows the result that waits for it. */
export const drawPages = new Registry<number, () => void>("draw pages");

class OpenDrawAction extends ActionQueueBase<[type: number]> {
  override readonly actionType = ActionType.OnMainScreen;

  protected override execute(): void {
    drawPages.find(this.paramData[0])?.();
    this.overAction();
  }
}

/** Brings a player who left in the middle of a draw back to it. */
export function openUnseen(): void {
  const [type] = App.lottery.waitingTypes;
  if (type !== undefined) App.aqueue.addAction(OpenDrawAction, type);
}
