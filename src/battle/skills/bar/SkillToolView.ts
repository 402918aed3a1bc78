import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BarView } from "@/core/ui/views/BarView";
import { singleton } from "@/core/utils/singleton";
import type { PartsOf } from "@/engine";
import { SkillType } from "../../records/SkillType";
import { SkillUtils } from "../SkillUtils";
import { SkillToolItem } from "./SkillToolItem";
import { SKILL_BUTTON_SIZE } from "./SkillToolItem.skin";
import { BUTTON_GAP, skillToolViewSkin } from "./SkillToolView.skin";
import { SKILL_BARS } from "./skillBars";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    SKILL_ATTACK_AUTO: [auto: boolean];
  }
}

const BUTTON_COUNT = 6;
/** What the task bar leaves free. More buttons than fit are drawn smaller. */
const MAX_WIDTH = 268;

/** The skill bar: the inlaid skills and their cooldowns. */
export class SkillToolView extends BarView<PartsOf<typeof skillToolViewSkin>> {
  protected override _barType = SKILL_BARS;
  readonly itemList = Array.from({ length: BUTTON_COUNT }, () => this.parts.itemGroup.addChild(new SkillToolItem()));
  /** Nothing before the first refill. */
  private _preSkillIds: readonly number[] | undefined;

  constructor() {
    super("SkillToolView", skillToolViewSkin);
  }

  static get instance(): SkillToolView {
    return singleton(SkillToolView);
  }

  updateSkillItems(): void {
    const inlaid = [...App.skillai.takeSkill.values()].filter((skill) => skill.asSType(SkillType.Inlaid));
    const ids: number[] = [];
    this.itemList.forEach((item, index) => {
      const skill = inlaid[index];
      if (skill) ids.push(skill.id);
      const isNew = skill && this._preSkillIds?.includes(skill.id) === false;
      if (isNew && App.playerVo.newbie) SkillUtils.startCooldown(skill);
      item.data = skill;
    });
    this._preSkillIds = ids;
    const { itemGroup } = this.parts;
    itemGroup.scaleX = itemGroup.scaleY = Math.min(1, MAX_WIDTH / (ids.length * (SKILL_BUTTON_SIZE + BUTTON_GAP)));
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SKILL_SVO_UPDATE, () => this.updateSkillItems());
    this.addGevent(GEvent.SKILL_ATTACK_AUTO, (auto) => {
      App.skillai.auto = auto;
    });
  }

  protected override initData(): void {
    this.updateSkillItems();
  }
}
