import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BarView } from "@/core/ui/views/BarView";
import { singleton } from "@/core/utils/singleton";
import { type DisplayObject, type PartsOf, TileLayout } from "@/engine";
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
const MAX_WIDTH = 260;
/** Up to this width all may shrink a little, and stay in one row. */
const SHRINKABLE_WIDTH = 320;
/** The inlaid skills cast themselves, so they make room for several that the player has to reach. */
const BESIDE_TAP_SKILLS = { rows: 2, scale: 0.55 };

/** The skill bar: the inlaid skills with their cooldowns, and those that features add for the player to cast. */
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

  /** Adds the buttons of skills that wait for the player's tap. */
  addTapSkills(buttons: DisplayObject): void {
    this.parts.tapGroup.addChild(buttons);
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
    this.fit();
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.tapGroup, "resize", this.fit);
    this.addGevent(GEvent.SKILL_SVO_UPDATE, () => this.updateSkillItems());
    this.addGevent(GEvent.SKILL_ATTACK_AUTO, (auto) => {
      App.skillai.auto = auto;
    });
  }

  protected override initData(): void {
    this.updateSkillItems();
  }

  private fit(): void {
    const { barGroup, itemGroup, tapGroup } = this.parts;
    const inlaid = this.itemList.filter(({ visible }) => visible).length;
    const isCrowded = inlaid * (SKILL_BUTTON_SIZE + BUTTON_GAP) + tapGroup.width > SHRINKABLE_WIDTH;
    const { rows, scale } = isCrowded && tapGroup.width > 0 ? BESIDE_TAP_SKILLS : { rows: 1, scale: 1 };
    itemGroup.layout = new TileLayout({ columns: Math.max(1, Math.ceil(inlaid / rows)), gap: BUTTON_GAP });
    itemGroup.set({ scaleX: scale, scaleY: scale });
    const fitting = Math.min(1, MAX_WIDTH / barGroup.width);
    barGroup.set({ scaleX: fitting, scaleY: fitting });
  }
}
