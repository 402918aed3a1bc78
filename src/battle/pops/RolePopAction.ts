/*
 * Adds an emoticon bubble to the chat bubble of the base class. Both share one hide time, and
 * `beginLine` hides either before the next shows.
 */
import { MapEmoticonPop } from "@/world/chat/MapEmoticonPop";
import type { BattleAvo } from "../records/BattleAvo";
import { BasePopAction, type Speaker } from "./BasePopAction";

/** A player's chat line or emoticon; the newer takes the other's place. */
export class RolePopAction extends BasePopAction {
  private _emotView: MapEmoticonPop | undefined;

  static create(avatar: Speaker, record: BattleAvo): RolePopAction {
    return new RolePopAction().setData(avatar, record);
  }

  popEmoticonMsg(emoticon: number): void {
    if (!this._avo) return;
    this.beginLine();
    if (!this._emotView || this._emotView.disposed) this._emotView = new MapEmoticonPop();
    this._emotView.preData(emoticon);
    this._emotView.show();
    this.followHead();
  }

  /**
   * The base class moves, hides and disposes what is listed here; an unlisted view would stay
   * behind.
   */
  protected override get bubbles() {
    return [this._popView, this._emotView];
  }
}
