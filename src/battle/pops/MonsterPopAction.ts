/*
 * Lets a monster talk on the timer of the base class: `update` calls `playOnePop` when a line is
 * due, which hands the text to `popChatMsg`. The line count lives as long as the action, so
 * `setData` doesn't restart the turn.
 */
import { GApp } from "@/core/GApp";
import { NodeVO } from "../maps/NodeVO";
import type { BattleAvo } from "../records/BattleAvo";
import { BasePopAction, type Speaker } from "./BasePopAction";

const FIRST_LINE_MS = 1200;
const LINE_INTERVAL_MS = 9000;

/** A monster's bubble, clear of its health bar. A boss node says its `chatPops` in turn. */
export class MonsterPopAction extends BasePopAction {
  protected override _interval = LINE_INTERVAL_MS;
  protected override readonly lift = 30;
  protected override readonly backImage = "game_json.game_pop_bg7_png";
  private linesSaid = 0;

  static create(avatar: Speaker, record: BattleAvo): MonsterPopAction {
    return new MonsterPopAction().setData(avatar, record);
  }

  protected override initAction(): void {
    super.initAction();
    // Must follow the base call, which sets a wait of ten seconds.
    this._nextTime = GApp.timer + FIRST_LINE_MS;
  }

  protected override playOnePop(): void {
    const lines = (this._avo instanceof NodeVO && this._avo.chatPops) || [];
    // Without lines the index is NaN, so nothing is said.
    const line = lines[this.linesSaid++ % lines.length];
    if (line) this.popChatMsg(line);
  }
}
