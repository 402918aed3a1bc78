/*
 * Shows one big skill at a time, picked from a list at the bottom, and lets the player raise its
 * stars or put it to use. The list's selected item is the single source for what is drawn and
 * acted on; `choose` also copies its son type to `App.skill.currSelectedSubType`, which the fight
 * slots read. Requests go out through `SkillMsgProxy`, and the pop-up names the big skill events
 * as those it refreshes on. Stars are read afresh from `App.skill`, since the rows hold only
 * configuration.
 */
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, sourceTextOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { requestStar } from "@/advance/shared/views/cards/requestStar";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { group, list, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { sealedName } from "@/widgets/names/SealedName";
import { centredPower } from "@/widgets/numbers/FightView";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import {
  caption,
  footer,
  insetPanel,
  primaryButton,
  progressBar,
  secondaryButton,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { BIG_SKILL_EVENTS } from "../../skillEvents";
import { playSkill } from "../playSkill";
import { BigSkillItem } from "./BigSkillItem";
import { bigSkillAt } from "./bigSkillAt";

const STAGE_LOOK = { look: { part: "b" } } as const;

const upStarSkin = skin("BigSkillUpStarPop", () => {
  const namePlate = sealedName({ horizontalCenter: 0, top: 0 });
  const starView = generalStarView({ horizontalCenter: 0, top: 36, maxStar: 5 });
  const figure = cardFigure({ horizontalCenter: 0, top: 30 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const usedImg = stamp("skill_worn", "jade", { right: 0, top: 0 });
  const playBtn = smallButton("skill_preview", { left: 0, top: 0 });
  const stage = group({ height: 340 }, figure, namePlate, starView, usedImg, power, playBtn);
  const descLab = caption({ textAlign: "center" });
  const itemIcon = smallIcon();
  const stockBar = progressBar({ tone: "gold", width: 200, slideDuration: 250 });
  const sourceBtn = smallButton("");
  // Grouped so that one flag hides the icon, the bar and the source button together at the top
  // star.
  const stockGroup = row({ gap: spacing.sm, justify: "center" }, itemIcon, stockBar, sourceBtn);
  const useBtn = secondaryButton("skill_use");
  const activeBtn = primaryButton();
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  // `requireSelection` goes with the `skill` getter, on which the drawing and the buttons depend.
  const skillList = list({ renderer: BigSkillItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  const frameGroup = popGroup(
    "skill203",
    stage,
    insetPanel(descLab),
    stockGroup,
    footer(useBtn, activeBtn),
    maxImg,
    row({ justify: "center" }, skillList),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      stage,
      namePlate,
      starView,
      figure,
      power,
      usedImg,
      playBtn,
      descLab,
      itemIcon,
      stockBar,
      sourceBtn,
      stockGroup,
      useBtn,
      activeBtn,
      maxImg,
      skillList,
    },
  };
});

/** The big skills one by one, with their stars. */
export class BigSkillUpStarPop extends RefreshingPop<PartsOf<typeof upStarSkin>, []> {
  constructor() {
    super("BigSkillUpStarPop", upStarSkin);
    // It opens without parameters, and draws itself all the same.
    this.preData();
  }

  protected override eventsOf() {
    return BIG_SKILL_EVENTS;
  }

  protected override initEvent(): void {
    const { skillList, useBtn, activeBtn, playBtn, stage, sourceBtn } = this.parts;
    const skills = App.skillGrowth.big.datasSort();
    skillList.items = skills;
    // `findIndex` gives -1 when no skill of the list is in use, and `Math.max` turns that into the
    // first entry. The items have to be set before an index into them is chosen.
    skillList.selectedIndex = Math.max(
      0,
      skills.findIndex(({ sonType }) => sonType === App.skill.getCurrIll()),
    );
    this.addEnginEvent(skillList, "change", this.choose);
    this.onTap(activeBtn, this.raise);
    this.onTap(useBtn, this.use);
    this.onTap(sourceBtn, () => this.skill && OutputAlert.showSources(costOf(this.skill).tid));
    // The play button is passed as a resting part, so it hides while the skill plays over the
    // stage.
    this.onTap(playBtn, () => this.skill && playSkill(bigSkillAt(this.skill), stage, [playBtn]));
  }

  protected override updateView(): void {
    const { parts, skill } = this;
    // With an empty list there is no selection, and the parts keep their former look.
    if (!skill) return;
    const { big } = App.skillGrowth;
    const { sonType, maxgrade } = skill;
    const star = App.skill.getBigSkillCurrStar(sonType);
    // At the top there is no next star to pay for: with a `maxgrade` of 5, star 5 hides the stock
    // and the button and shows the stamp instead.
    const atTop = star >= maxgrade;
    const isUsed = App.skill.getCurrIll() === sonType;
    parts.namePlate.show(skill);
    parts.starView.currStar = star;
    parts.figure.show(STAGE_LOOK, skill);
    // A skill without stars shows the power of its first star, in line with `bigSkillAt`, which
    // describes it at that star too.
    parts.power.update(powerOf(big.starAttrs(sonType, Math.max(1, star))));
    parts.usedImg.visible = isUsed;
    // Only a skill that has a star and is not yet in use can be put to use.
    parts.useBtn.visible = star > 0 && !isUsed;
    parts.descLab.richText = TemplateManager.getSkillTempById(bigSkillAt(skill))?.desc ?? "";
    parts.stockGroup.visible = !atTop;
    parts.activeBtn.visible = !atTop;
    parts.maxImg.visible = atTop;
    this.showStock(skill);
    parts.activeBtn.label = Language.getString(star > 0 ? "public086" : "public012");
    // The dot follows the same verdict that `raise` hands to `actOn`, so the hint and the tap
    // follow one rule.
    showRedPoint(parts.activeBtn, big.star(sonType).ok);
  }

  /** How much of the next star is held. */
  private showStock(skill: UpgradeTemp): void {
    const { itemIcon, stockBar, sourceBtn } = this.parts;
    const { tid, count: need } = costOf(skill);
    const held = App.goods.getCountByTId(tid);
    const labelFunction = () => Language.getString("public022", held, need);
    itemIcon.goodsTid = tid;
    // The bar stops at full while the label tells the true stock: with 70 held and 50 needed, the
    // value is 50 of 50 but the text is given 70 and 50.
    stockBar.set({ labelFunction, maximum: need, value: Math.min(held, need) });
    sourceBtn.label = sourceTextOf(skill);
  }

  private get skill(): UpgradeTemp | undefined {
    return this.parts.skillList.selectedItem;
  }

  private choose(): void {
    // Shared state: `BigSkillFightItem.place` reads it as the skill to put into the tapped slot.
    // Without a selection it becomes 0.
    App.skill.currSelectedSubType = this.skill?.sonType ?? 0;
    this.updateView();
  }

  private raise(): void {
    const { skill } = this;
    if (!skill) return;
    const { sonType } = skill;
    // Read before the request, because the stars may have changed by the time `send` runs. A 0
    // here means that the skill is being activated, which picks the other success effect.
    const star = App.skill.getBigSkillCurrStar(sonType);
    // The effect plays as soon as the request is sent and does not wait for an answer.
    const send = () => {
      SkillMsgProxy.bigSkillStar(sonType);
      SuccessTips.playEffect(star === 0 ? SuccessTips.jihuo : SuccessTips.shengxing);
    };
    actOn(App.skillGrowth.big.star(sonType), () => requestStar(skill, star, send));
  }

  /** It takes the place of the big skill in use. */
  private use(): void {
    // The slot is the position of the skill in use: with slots 3 and 7 and skill 7 in use, it is
    // 1. If that skill is in no slot, `indexOf` gives -1 and the first slot is taken.
    const slot = App.skillGrowth.big.getUseBigSkills().indexOf(App.skill.getCurrIll());
    if (this.skill) SkillMsgProxy.sendUse(Math.max(0, slot), this.skill.sonType);
  }
}
