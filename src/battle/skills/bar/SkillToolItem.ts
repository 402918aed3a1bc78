import { showTip } from "@/core/common/notices";
import { GApp } from "@/core/GApp";
import { IconManager } from "@/core/resources/IconManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { toChars } from "@/core/utils/basics";
import { Ease, type PartsOf, Tween } from "@/engine";
import type { SkillAttackVO } from "../../records/SkillAttackVO";
import { skillToolItemSkin } from "./SkillToolItem.skin";

const CAST_PULSE = { zoom: 1.25, time: 260 };

/** One button of the skill bar: the skill's icon, under a cover that shrinks as it cools down. */
export class SkillToolItem extends BaseUI<PartsOf<typeof skillToolItemSkin>> {
  private _data: SkillAttackVO | undefined;
  /** Milliseconds until the skill is ready. */
  private _time = 0;
  private shownSeconds: number | undefined;

  constructor() {
    super("SkillToolItem", skillToolItemSkin);
    this.visible = false;
  }

  get data(): SkillAttackVO | undefined {
    return this._data;
  }

  /** A button without a skill takes no room. */
  set data(skill: SkillAttackVO | undefined) {
    this._data = skill;
    this._time = skill ? skill.atkTime - GApp.timer : 0;
    this.visible = skill !== undefined;
    this.parts.iconView.source = skill ? IconManager.getSkillBarIconById(skill.id) : "";
    this.showTime();
  }

  /** The covered share, from 0 to 1. */
  get progress(): number {
    return this.parts.iconDisplay.progress;
  }

  update(): void {
    const skill = this._data;
    if (!skill || skill.wait || !this.stage) return;
    const time = skill.atkTime - GApp.timer;
    if (time > this._time) this.pulse();
    this._time = time;
    this.showTime();
  }

  /** Picks a skill that is ready: its button stands at a full cooldown until the skill is cast. */
  selected(): boolean {
    const skill = this._data;
    if (!skill) return false;
    if (this._time > 0) {
      showTip("skilltool1");
      return false;
    }
    this._time = skill.atkcd;
    skill.wait = true;
    this.showTime();
    return true;
  }

  protected override initEvent(): void {
    GApp.enterFrameMgr.registeEnterFrame(this.update, this);
  }

  private showTime(): void {
    this.parts.iconDisplay.progress = this._data ? this._time / this._data.atkcd : 0;
    const seconds = this._time > 0 ? Math.floor(this._time / 1000) : undefined;
    if (seconds === this.shownSeconds) return;
    this.shownSeconds = seconds;
    this.parts.labelDisplay.text = toChars(seconds);
  }

  private pulse(): void {
    this.zoom = CAST_PULSE.zoom;
    Tween.get(this).to({ zoom: 1 }, CAST_PULSE.time, Ease.sineOut);
  }
}
