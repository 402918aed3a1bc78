/*
 * Shows the study of one skill and raises it level by level: the attributes of the present level
 * beside those of the next, the grade the skill must have, and the cost. It is opened with a
 * masType and a sonType, and the masType decides the school, and with it the rules, the events and
 * the message. updateView reads the rows of the present and the next level, and a missing next row
 * means that the study is complete. The button goes through raise, which asks the same rule as the
 * red point.
 */
import { attrText } from "@/advance/shared/attrText";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { RaiseOp, SkillTrack } from "@/battle/skills/protocol";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { tipGround } from "@/core/goods/qualities";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { column, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { metColor } from "@/role/soul/views/metColor";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import {
  arrowRight,
  bodyText,
  caption,
  footer,
  heading,
  insetPanel,
  primaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { themeArt } from "@/widgets/theme/themeArt";
import { BOOKS, SHENTONG } from "../protocol";
import { studyRow } from "../rules/curves";
import { BOOK_EVENTS, SHENTONG_EVENTS } from "../skillEvents";

/** The levels of a study come in rings of so many marks. */
const RING = 5;
/** A skill has to gain so many grades for each of them. */
const GRADES_PER_LEVEL = 10;

const yanXiSkin = skin("YanXiUpgPopUI", () => {
  const bgImg = image(FILL);
  const icon = iconView({ width: 78, height: 78 });
  const nameLab = heading();
  const gradeLab = caption();
  const starView = generalStarView({ maxStar: RING, scaleX: 0.7, scaleY: 0.7 });
  // Kept as an array in the parts, so that updateView can light the marks by their index. Their
  // number has to equal RING, as the count of lit ones is worked out from it.
  const marks = Array.from({ length: RING }, () => image({ width: 34, height: 34 }));
  const [nowTitle, nextTitle] = [heading(), heading()];
  const [nowLab, nextLab] = [bodyText(), bodyText()];
  const arrowImg = arrowRight();
  const nextGroup = column({ flex: 1, gap: spacing.xs }, nextTitle, nextLab);
  const descLab = caption({ textAlign: "center" });
  const conditionLab = caption({ textAlign: "center" });
  const cost = costLine();
  const upStepBtn = primaryButton("yx_4");
  const costGroup = column({ gap: spacing.xs }, conditionLab, cost, footer(upStepBtn));
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  const frameGroup = popGroup(
    "yx_title",
    group(
      { height: 98 },
      bgImg,
      row(
        { ...FILL, gap: 16, padding: [0, spacing.md] },
        icon,
        column(
          { flex: 1, gap: spacing.xs },
          nameLab,
          row({ gap: spacing.md }, gradeLab, caption("phantom04", { wordWrap: false }), starView),
        ),
      ),
    ),
    row({ gap: spacing.md, justify: "center" }, ...marks),
    insetPanel(row({ gap: spacing.md }, column({ flex: 1, gap: spacing.xs }, nowTitle, nowLab), arrowImg, nextGroup)),
    descLab,
    costGroup,
    maxImg,
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      bgImg,
      icon,
      nameLab,
      gradeLab,
      starView,
      marks,
      nowTitle,
      nowLab,
      arrowImg,
      nextGroup,
      nextTitle,
      nextLab,
      descLab,
      conditionLab,
      cost,
      costGroup,
      upStepBtn,
      maxImg,
    },
  };
});

/**
 * Any masType other than BookStudy counts as shentong. eventsOf makes the same choice and must
 * stay in step with it.
 */
const schoolOf = (masType: number) => (masType === SkillTrack.BookStudy ? BOOKS : SHENTONG);
const recordOf = (study: UpgradeTemp | undefined) => AttributeUtil.getAttrTempByAttrId(study?.attrid, 1);

/** The study of a skill, whose levels add attributes once the skill's own grade is high enough. */
export class YanXiUpgPopUI extends RefreshingPop<PartsOf<typeof yanXiSkin>, [masType: number, sonType: number]> {
  constructor() {
    super("YanXiUpgPopUI", yanXiSkin);
  }

  protected override eventsOf(masType: number) {
    return masType === SkillTrack.BookStudy ? BOOK_EVENTS : SHENTONG_EVENTS;
  }

  protected override initEvent(): void {
    // raise stands outside the class and takes the pop-up's two parameters in their order, so it
    // can be passed on as it is.
    this.onTap(this.parts.upStepBtn, () => this.withParams(raise));
  }

  protected override updateView(masType: number, sonType: number): void {
    const { parts } = this;
    const school = schoolOf(masType);
    const rules = App.skillGrowth.rulesOf(school);
    const { grade, star, study } = rules.levelsOf(sonType);
    const skill = rowOf(school.skill, sonType);
    const now = studyRow(school, sonType, study);
    const next = studyRow(school, sonType, study + 1);
    // Level 0 needs a row of its own, or nothing is drawn for a study not yet begun. A missing
    // next row is no reason to stop, as it is the normal state at the top.
    if (!skill || !now) return;
    // The grade that is asked for stands in the row of the level to be reached, not in that of the
    // present one. At the top there is no such row, and 0 is used.
    const needed = Number(next?.p1 ?? 0);

    parts.bgImg.source = tipGround(skill.qua ?? 0);
    parts.icon.source = IconManager.getSkillIconByIcon(skill.icon ?? 0);
    parts.nameLab.richText = Language.getString(
      "yx_1",
      GoodsQuality.getColorStringByQuality(skill.qua ?? 0),
      skill.name ?? "",
      study,
    );
    parts.gradeLab.text = Language.getString("family49", grade);
    parts.starView.currStar = star;
    // A full ring stays lit until the next level begins a new one. Level 3 lights 3 marks, level 5
    // has a remainder of 0 and so lights all 5, and level 7 lights 2. Level 0 is taken out first,
    // since it would light all 5 as well.
    const lit = study === 0 ? 0 : study % RING || RING;
    // Past the first ring the lit marks change to violet: level 5 still shows five plain stars,
    // level 6 one violet star and four empty ones.
    const litMark = themeArt(study > RING ? "star_violet" : "star");
    for (const [index, mark] of parts.marks.entries()) mark.source = index < lit ? litMark : themeArt("star_empty");

    parts.nowTitle.text = `${Language.getString("yx_4")}+${study}`;
    // Before the first level, what it will add stands at 0.
    parts.nowLab.richText =
      study > 0 ? attrText(recordOf(now)) : AttributeUtil.getZeroTempTextArr(next?.attrid ?? 0).join("\n");
    // At the last level everything about the next one is hidden together and the stamp takes its
    // place. The texts of the next level are still written below, but they are not seen then.
    parts.arrowImg.visible = parts.nextGroup.visible = parts.costGroup.visible = next !== undefined;
    parts.maxImg.visible = next === undefined;
    parts.nextTitle.text = `${Language.getString("yx_4")}+${study + 1}`;
    parts.nextLab.richText = attrText(recordOf(next));
    parts.descLab.visible = next !== undefined;
    // Names the end of the ring the player is in, and the grade that goes with it. Level 3 gives 5
    // and grade 50, level 7 gives 10 and grade 100. Level 5 already looks ahead to 10.
    const ringEnd = study < RING ? RING : 2 * RING;
    parts.descLab.text = Language.getString("yx_3", ringEnd, GRADES_PER_LEVEL * ringEnd);
    const color = metColor(grade >= needed);
    const conditionKey = school === BOOKS ? "yx_5" : "yx_6";
    // The needed grade is passed twice, before and after the player's own, because the text has a
    // place for each. The colour tells whether the own grade reaches it.
    parts.conditionLab.richText = Language.getString(conditionKey, needed, color, grade, needed);
    // The cost of a step is read from the row of the present level, unlike the needed grade, which
    // comes from the next.
    parts.cost.cost = costOf(now);
    showRedPoint(parts.upStepBtn, rules.study(sonType).ok);
  }
}

/**
 * Raises the study by way of actOn, with the request and the effect both in the callback. Books
 * have a message of their own for this, while shentong sends its usual upgrade message with the
 * Study op.
 */
function raise(masType: number, sonType: number): void {
  const school = schoolOf(masType);
  actOn(App.skillGrowth.rulesOf(school).study(sonType), () => {
    if (school === BOOKS) SkillMsgProxy.sendSkillStudy(sonType);
    else SkillMsgProxy.sendShenTongUpg(RaiseOp.Study, sonType);
    SuccessTips.playEffect(SuccessTips.yanxi);
  });
}
