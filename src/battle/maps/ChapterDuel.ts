import type { XY } from "@/core/utils/GMath";
import type { RobotVO } from "../records/RobotVO";
import { BattleRobotHandler } from "../units/BattleRobotHandler";
import { PlayerHandler } from "../units/PlayerHandler";
import { companionsSlot, duelSlot } from "./fightSlots";

/** A fight on the chapter map against the copy of another player, which the client decides. */
export class ChapterDuel {
  /** Nothing until its entrance has played. The controller owns it, as it does every foe. */
  _robot: BattleRobotHandler | undefined;
  private readonly hpView = duelSlot.get()?.createHpView();
  private readonly follow = companionsSlot.get()?.createRobotFollow({
    foeNear: (robot) => robot.selectedFoe,
    foes: () => [PlayerHandler.instance],
  });

  constructor(private readonly _robotVo: RobotVO) {}

  begin({ x, y }: XY): BattleRobotHandler {
    this._robot = new BattleRobotHandler(Object.assign(this._robotVo, { x, y }));
    this.follow?.start(this._robot, this._robotVo.skgms ?? []);
    return this._robot;
  }

  showHp(): void {
    if (this._robot) this.hpView?.show(this._robot);
  }

  finish(won: boolean): void {
    this.follow?.stop();
    if (this._robot) this._robot.selectedFoe = undefined;
    if (won) this.hpView?.showeProBarZero();
    else this.hpView?.showsProBarZero();
    duelSlot.get()?.finish(won, this._robotVo);
  }

  dispose(): void {
    this.hpView?.dispose();
    this.follow?.dispose();
  }
}
