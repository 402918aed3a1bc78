/** Actions of one type run one at a time; different types run side by side. */
export const ActionType = {
  Immediate: 1,
  /** Waits until the player is back on the main screen. */
  OnMainScreen: 2,
  /** News that can't wait for the main screen. */
  OverPages: 3,
} as const;
export type ActionType = (typeof ActionType)[keyof typeof ActionType];

const Status = { New: 0, Executed: 1, Finished: 2 } as const;

/** Something to show that must wait its turn. It ends by calling `overAction`. */
export class ActionQueueBase<Params extends unknown[] = unknown[]> {
  readonly actionType: ActionType = ActionType.Immediate;
  /** When it was queued, on the frame clock. */
  atime = 0;

  private _stauts: number = Status.New;

  /** @param paramData The arguments that followed the class in `addAction`. */
  constructor(protected readonly paramData: Params) {}

  get executed(): boolean {
    return this._stauts >= Status.Executed;
  }

  get finish(): boolean {
    return this._stauts === Status.Finished;
  }

  /** Hook: whether the action may start now. It is asked on every frame until it may. */
  beforeCheck(): boolean {
    return true;
  }

  start(): void {
    this._stauts = Status.Executed;
    this.execute();
  }

  overAction(): void {
    this._stauts = Status.Finished;
  }

  /** Hook: the queue has dropped the action, finished or not. */
  dispose(): void {}

  protected execute(): void {
    this.overAction();
  }
}
