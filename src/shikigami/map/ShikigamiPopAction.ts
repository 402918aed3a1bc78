import { BasePopAction, type Speaker } from "@/battle/pops/BasePopAction";
import type { SkillTemp } from "@/core/config/rows";
import { GApp } from "@/core/GApp";
import { GMath } from "@/core/utils/GMath";
import { chatPops } from "../model/ChatPops";
import { ShikigamiVo } from "./ShikigamiVo";

const FIRST_LINE = { least: 5000, most: 15_000 };
const BETWEEN_LINES = { least: 60_000, most: 120_000 };
const LINE_MS = 5000;
const SKILL_NAME_MS = 1500;
/** A bubble that gives way to a skill's name is gone for this long, so that the change is seen. */
const BLINK_MS = 200;
/** Whoever stands further back than this speaks over the owner's head. */
const BESIDE = 30;

/** A companion's small talk, and its cry when it casts a skill. */
export class ShikigamiPopAction extends BasePopAction {
  /** When the last line ends. Companions stand too close for two bubbles, so one that is due waits its turn. */
  private static quietAt = 0;

  protected override _interval = GMath.randomInt(BETWEEN_LINES.least, BETWEEN_LINES.most);
  protected override readonly lift = 8;
  private cry: { text: string; at: number } | undefined;

  static create(avatar: Speaker, record: ShikigamiVo): ShikigamiPopAction {
    return new ShikigamiPopAction().setData(avatar, record);
  }

  popSkillName({ name }: SkillTemp): void {
    if (!name || !this._avo) return;
    this.cry = { text: name, at: GApp.timer + (this._playing ? BLINK_MS : 0) };
    this._nextTime = GApp.timer + this._interval;
    this.beginLine(SKILL_NAME_MS);
    this.update();
  }

  override update(): void {
    super.update();
    if (!this.cry || GApp.timer < this.cry.at) return;
    if (this._playing) this.showMsg(this.cry.text);
    this.cry = undefined;
  }

  /** Away from its owner, whose face it would hide if it stands before him. */
  protected override get lean(): number {
    const owner = this._avo?.master?.view;
    if (!owner || !this._avatar || this._avatar.y < owner.y - BESIDE) return 0;
    return Math.sign(this._avatar.x - owner.x);
  }

  protected override initAction(): void {
    super.initAction();
    this._nextTime = GApp.timer + GMath.randomInt(FIRST_LINE.least, FIRST_LINE.most);
  }

  protected override playOnePop(): void {
    if (GApp.timer < ShikigamiPopAction.quietAt) {
      this._nextTime = ShikigamiPopAction.quietAt;
      return;
    }
    const record = this._avo;
    const text = record instanceof ShikigamiVo && chatPops.pick(record.id, record.subType);
    if (!text) return;
    this.beginLine(LINE_MS);
    this.showMsg(text);
    ShikigamiPopAction.quietAt = this._showTime;
  }
}
