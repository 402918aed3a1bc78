/*
 * Times the bubbles of a robot and takes their texts from `App.robotpop`. The first is due 500 ms
 * after the start; `playOnePop` shows nothing when the record is no `RobotVO` or its kind has no
 * unused line left.
 */
import { BasePopAction, type Speaker } from "@/battle/pops/BasePopAction";
import { RobotVO } from "@/battle/records/RobotVO";
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";

const FIRST_LINE_MS = 500;
const INTERVAL_MS = 6000;
const LINE_MS = 3000;

/** The speech bubbles of an opponent that is the copy of a player. */
export class RobotPopAction extends BasePopAction {
  protected override _interval = INTERVAL_MS;

  static create(avatar: Speaker, record: RobotVO): RobotPopAction {
    return new RobotPopAction().setData(avatar, record);
  }

  override popChatMsg(text: string): void {
    if (!this._avo) return;
    super.popChatMsg(text);
    // Set after the base method, so that this time stands whatever that method left in
    // `_nextTime`.
    this._nextTime = GApp.timer + LINE_MS;
  }

  protected override initAction(): void {
    super.initAction();
    this._nextTime = GApp.timer + FIRST_LINE_MS;
  }

  protected override playOnePop(): void {
    const record = this._avo;
    const text = record instanceof RobotVO && App.robotpop.getOnePop(record.robotType);
    if (!text) return;
    this.beginLine(LINE_MS);
    this.showMsg(text);
  }
}
