/*
 * Shows the lives of a legend card side by side, with the name, figure and attack of the selected
 * one. preData gathers the life rows and selects the last. The list's selection is then the only
 * state, and updateView draws from it after a tap as well as at the opening.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sequence } from "@/core/utils/lists";
import { list, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { bodyText, heading, insetPanel, textSizes } from "@/widgets/theme";
import { attackText } from "../../growth/attackText";
import { SkgmType } from "../../model/protocol";
import { LegendSkgmPreSelItem } from "./LegendSkgmPreSelItem";

const previewSkin = skin("LegendSkgmStepPrePop", () => {
  const nameLab = qualityLabel({ size: textSizes.large, textAlign: "center" });
  const figure = cardFigure({ alignSelf: "center" });
  const lifeList = list({ renderer: LegendSkgmPreSelItem, horizontal: true, requireSelection: true, gap: 2 });
  const skillLab = heading();
  const descLab = bodyText();
  const frameGroup = popGroup(
    "skgm_lives",
    nameLab,
    figure,
    row({ justify: "center" }, lifeList),
    insetPanel(skillLab, descLab),
  );
  return { root: frameGroup, parts: { frameGroup, nameLab, figure, lifeList, skillLab, descLab } };
});

/** All lives of a legend card. It opens on the last. */
export class LegendSkgmStepPrePop extends BasePopFrame<PartsOf<typeof previewSkin>> {
  constructor() {
    super("LegendSkgmStepPrePop", previewSkin);
  }

  override preData(card: number): void {
    // The number of lives is read from a row of the card itself. A card without one counts 0 lives
    // and gets an empty list.
    const { maxgrade = 0 } = rowOf(SkgmType.LifeGrade, card) ?? {};
    // Lives are numbered from 1, hence index + 1: for maxgrade 3, the rows 1, 2 and 3. A life
    // without a row adds an empty array, which flatMap drops, so the list holds no undefined
    // items.
    const lives = sequence(maxgrade).flatMap((index) => rowOf(SkgmType.LifeGrade, card, index + 1) ?? []);
    this.parts.lifeList.set({ items: lives, selectedIndex: lives.length - 1 });
    // Draws the last life at once, without waiting for a change of the selection.
    this.updateView();
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.lifeList, "change", this.updateView);
  }

  private updateView(): void {
    const { nameLab, figure, lifeList, skillLab, descLab } = this.parts;
    const life = lifeList.selectedItem;
    // With no lives the selected index above is -1, so nothing is selected and the parts stay as
    // the skin made them.
    if (!life) return;
    const skill = TemplateManager.getSkillTempById(life.skillid ?? 0);
    nameLab.set({ text: life.name ?? "", quality: life.qua ?? 0 });
    figure.showCard(life);
    // A life without a known skill clears the heading, so the skill of the life shown before does
    // not remain.
    skillLab.text = skill?.name ?? "";
    descLab.richText = attackText(life);
  }
}
