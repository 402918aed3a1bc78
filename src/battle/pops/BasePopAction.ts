import { GApp } from "@/core/GApp";
import type { XY } from "@/core/utils/GMath";
import { MapChatPop } from "@/world/chat/MapChatPop";
import type { BattleAvo } from "../records/BattleAvo";

const FIRST_LINE_MS = 10_000;
const LINE_MS = 3000;

export interface Speaker extends Readonly<XY> {
  /** The height of the head above the feet. */
  readonly heady: number;
}

/** Keeps a speech bubble over a unit's head. The unit steps it every tick. */
export class BasePopAction {
  protected _avatar: Speaker | undefined;
  protected _avo: BattleAvo | undefined;
  /** When a talking unit says its next line, and the time between two. */
  protected _nextTime = 0;
  protected _interval = LINE_MS;
  protected _playing = false;
  /** When the bubble hides. */
  protected _showTime = 0;
  protected _popView: MapChatPop | undefined;
  /** How far above the head the bubble stands, and its picture if that is not the usual one. */
  protected readonly lift: number = 0;
  protected readonly backImage: string | undefined;

  setData(avatar: Speaker, record: BattleAvo): this {
    this._avatar = avatar;
    this._avo = record;
    this.initAction();
    return this;
  }

  /** The fallen finish their line, and begin no other. */
  update(isFallen = false): void {
    if (!this._avatar || !this._avo) return;
    if (!isFallen && GApp.timer >= this._nextTime) {
      this._nextTime = GApp.timer + this._interval;
      this.playOnePop();
    }
    if (!this._playing) return;
    this.followHead();
    if (GApp.timer >= this._showTime) this.hideBubbles();
  }

  /** Says a line for three seconds. */
  popChatMsg(text: string): void {
    if (!this._avo) return;
    this.beginLine();
    this.showMsg(text);
  }

  showMsg(text: string): void {
    if (!this._popView || this._popView.disposed) this._popView = new MapChatPop();
    this._popView.preData(text, this.backImage);
    this._popView.show();
    this.followHead();
  }

  recycle(): void {
    this.hideBubbles();
    this._avatar = this._avo = undefined;
  }

  dispose(): void {
    this.recycle();
    for (const bubble of this.bubbles) bubble?.dispose();
  }

  protected get bubbles(): readonly (Pick<MapChatPop, "pointAt" | "hide" | "dispose"> | undefined)[] {
    return [this._popView];
  }

  protected initAction(): void {
    this._playing = false;
    this._nextTime = GApp.timer + FIRST_LINE_MS;
  }

  /** Hook of the units that talk by themselves: says one line. */
  protected playOnePop(): void {}

  /** Hook: to which side the bubble leans, as -1 or 1. */
  protected get lean(): number {
    return 0;
  }

  /** Takes away what is showing, for something that shows for this long. */
  protected beginLine(ms = LINE_MS): void {
    this.hideBubbles();
    this._playing = true;
    this._showTime = GApp.timer + ms;
  }

  protected followHead(): void {
    const avatar = this._avatar;
    if (!avatar) return;
    for (const bubble of this.bubbles) bubble?.pointAt(avatar.x, avatar.y - avatar.heady - this.lift, this.lean);
  }

  hideBubbles(): void {
    this._playing = false;
    for (const bubble of this.bubbles) bubble?.hide();
  }
}
