import { App } from "../../App";
import { GApp } from "../../GApp";
import { appendTo } from "../../utils/lists";
import { singleton } from "../../utils/singleton";
import { type ActionQueueBase, ActionType } from "./ActionQueueBase";

/** Counted from queueing: what waited that long is no longer news. */
const TIMEOUT_MS = 300_000;

/** Keeps rewards, unveilings and login pop-ups from piling up on each other (`App.aqueue`). */
export class ActionQueueManager {
  /** The first action of each list is the running one. */
  private readonly actionsDict = new Map<ActionType, ActionQueueBase[]>();

  static get instance(): ActionQueueManager {
    return singleton(ActionQueueManager);
  }

  /** How many of those that wait for the main screen are queued or on show. */
  get popupCount(): number {
    return this.actionsDict.get(ActionType.OnMainScreen)?.length ?? 0;
  }

  addAction<Params extends unknown[]>(
    actionClass: new (params: Params) => ActionQueueBase<Params>,
    ...params: NoInfer<Params>
  ): void {
    const action = new actionClass(params);
    action.atime = GApp.timer;
    appendTo(this.actionsDict, action.actionType, action);
    App.enterFrame.registeEnterFrame2(this.checkNextAction, this);
  }

  private checkNextAction(): void {
    for (const type of [...this.actionsDict.keys()]) this.advance(type);
    const idle = [...this.actionsDict.values()].every((actions) => actions.length === 0);
    if (idle) App.enterFrame.unRegisteEnterFrame2(this.checkNextAction, this);
  }

  private advance(type: ActionType): void {
    const actions = this.actionsDict.get(type);
    const action = actions?.[0];
    if (!action) return;
    if (action.finish || GApp.timer - action.atime > TIMEOUT_MS) {
      actions.shift();
      action.dispose();
    } else if (!action.executed && mayStart(action)) {
      action.start();
    }
  }
}

function mayStart(action: ActionQueueBase): boolean {
  const covered = action.actionType === ActionType.OnMainScreen && App.ui.existUI;
  return !covered && action.beforeCheck();
}
