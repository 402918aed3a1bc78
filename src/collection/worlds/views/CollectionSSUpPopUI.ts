/*
 * Shows the refining of a world and lets the player pay for the next one. `initEvent` wires the
 * buttons for the refine type that the popup was opened with, and a tap on the main one sends a
 * request through `refine`. On the events of the worlds `updateView` reads grade and step from
 * `App.collectionSec` again and redraws the whole popup. Before it draws, `celebrate` compares the
 * two with those of the last update, kept in `shown`, and picks the effect to play.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { attrText } from "@/advance/shared/attrText";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { ComConst } from "@/core/utils/ComConst";
import { GMath } from "@/core/utils/GMath";
import { CENTER, COVER, column, group, image, type PartsOf, Rectangle, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { centredPower } from "@/widgets/numbers/FightView";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import {
  bodyText,
  caption,
  footer,
  glassPanel,
  goldPill,
  insetPanel,
  outlinedText,
  primaryButton,
  roundButton,
  spacing,
  stamp,
  starRow,
} from "@/widgets/theme";
import { CollectionSecMsgProxy } from "../CollectionSecMsgProxy";
import { worldChecks } from "../redPoints";
import { trackAttrs } from "../WorldState";
import { worldArt } from "../worldArt";
import { REFININGS_PER_STEP } from "../worldCurves";
import { WORLD_EVENTS } from "../worldEvents";
import { placeOf, type World } from "../worlds";
import { inOneLine, skillFigures } from "../worldTexts";
import { CollectionSecPopUI } from "./CollectionSecPopUI";
import { CollectionSecSkillTipPopUI } from "./CollectionSecSkillTipPopUI";
import { WorldAttrPop } from "./WorldAttrPop";

/** The tenth refining takes the world a step further. */
const LAMPS = REFININGS_PER_STEP - 1;
/**
 * The same size serves for the group and for its `scrollRect`, so a figure or background larger
 * than the stage is cut off at its edges.
 */
const STAGE = { width: 460, height: 330 } as const;
const FIGURE_SCALE = { scaleX: 0.72, scaleY: 0.72 };

const refineSkin = skin("CollectionSSUpPopUI", () => {
  const bgImg = image(COVER);
  const nameImg = iconView({ width: 170, height: 48, horizontalCenter: 0, top: 0 });
  const stepBadge = stepView().set({ horizontalCenter: 0, top: 46 });
  const figure = cardFigure({ horizontalCenter: 0, bottom: 36, ...FIGURE_SCALE });
  const skillBtn = slotButton({ right: 8, top: 8 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 8, top: 8 });
  const chanceLab = caption({ wordWrap: false });
  const chanceNum = new NumberView();
  const tipLab = outlinedText({ wordWrap: false });
  // Hidden until a new step gives it something to say; `playRefineTip` reveals it.
  const tipGroup = goldPill({ horizontalCenter: 0, top: 84, visible: false }, tipLab);
  const power = centredPower({ horizontalCenter: 0, bottom: -6 });
  const lamps = starRow({ alignSelf: "center", maximum: LAMPS, pictures: [worldArt.litLamp, worldArt.darkLamp] });
  const attrLab = bodyText({ textAlign: "center" });
  const costItem = costLine();
  const upBtn = primaryButton("collection14");
  const maxLab = stamp("public014", "jade", { alignSelf: "center" });
  const frameGroup = popGroup(
    "collection14",
    group(
      { ...STAGE, alignSelf: "center", scrollRect: new Rectangle(0, 0, STAGE.width, STAGE.height) },
      bgImg,
      frameBone(CENTER),
      figure,
      nameImg,
      stepBadge,
      skillBtn,
      attrBtn,
      glassPanel({ right: 8, bottom: 44, padding: spacing.sm, gap: 2, align: "center" }, chanceLab, chanceNum),
      tipGroup,
      power,
    ),
    lamps,
    insetPanel(attrLab),
    column({ gap: spacing.sm }, costItem, footer(upBtn), maxLab),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      bgImg,
      nameImg,
      figure,
      skillBtn,
      stepBadge,
      attrBtn,
      chanceLab,
      chanceNum,
      tipLab,
      tipGroup,
      power,
      lamps,
      attrLab,
      costItem,
      upBtn,
      maxLab,
    },
  };
});

/** Refines a world: nine refinings light its lamps, and the tenth begins a step. */
export class CollectionSSUpPopUI extends RefreshingPop<PartsOf<typeof refineSkin>, [refine: number]> {
  /**
   * Grade and step as of the last update, undefined until the first one. `celebrate` alone reads
   * and writes it.
   */
  private shown: { grade: number; step: number } | undefined;

  constructor() {
    super("CollectionSSUpPopUI", refineSkin);
  }

  protected override eventsOf() {
    return WORLD_EVENTS;
  }

  protected override initEvent(): void {
    const { costItem, upBtn, attrBtn, skillBtn } = this.parts;
    this.withParams((refine) => {
      const world = placeOf(refine)?.world;
      // The cost line is bound even if no world is found; the two buttons below need one for what
      // they open.
      costItem.bind(upBtn, () => this.refine(refine), { redDot: () => worldChecks.collectionSSUpRed(refine) });
      if (!world) return;
      this.onTap(skillBtn, () => App.ui.popup(null, CollectionSecPopUI, null, rowOf(world.type, 1)));
      this.onTap(attrBtn, () =>
        App.ui.popup(null, WorldAttrPop, null, Language.getString("collection13"), refinedAttrs(refine, world)),
      );
    });
  }

  private refine(refine: number): void {
    // The verdict is worked out at the tap and not taken from the last redraw, so it reflects what
    // the player has at that moment. The request is handed over as a callback and always concerns
    // son type 1.
    actOn(App.collectionSec.raiseVerdict(refine), () => CollectionSecMsgProxy.requsetWorld(refine, 1));
  }

  protected override updateView(refine: number): void {
    const { parts } = this;
    const { collectionSec } = App;
    const world = placeOf(refine)?.world;
    const row = rowOf(refine, 1);
    const worldRow = rowOf(world?.type, 1);
    // All three must be found before anything is drawn. As this comes ahead of `celebrate`, a
    // failed lookup leaves `shown` untouched and sets off no effect later.
    if (!world || !row || !worldRow) return;
    const grade = collectionSec.getGradeByMasAndSonType(refine);
    // The step is the world's own grade, kept under the world's master type, while `grade` belongs
    // to the refining track.
    const step = collectionSec.getGradeByMasAndSonType(world.type);
    const grows = grade < row.maxgrade;
    this.celebrate(refine, grade, step);

    parts.bgImg.source = worldArt.scenery(world.type);
    parts.nameImg.source = worldArt.name(world.type);
    parts.figure.showCard(worldRow);
    parts.skillBtn.show(worldArt.icon(world.type, 1), Language.getString("cts_world_skill"), step > 0);
    parts.stepBadge.updateStep(step);
    parts.attrBtn.visible = grade > 0;
    // Only the first of the skill's figures has room on the stage. If there is none, its caption
    // is left empty.
    const [chance] = skillFigures(world);
    parts.chanceLab.text = chance?.desc ?? "";
    App.bitmapNum.getView(NumberFont.Percent, chance?.value, 0, parts.chanceNum);
    parts.power.update(collectionSec.getCapByMasAndSonType(refine, 1));
    // With ten refinings to a step, grade 23 lights 3 lamps and grade 20 none, as a new step has
    // just begun. At the top all nine are lit instead of the remainder, which would be 0 for a top
    // grade such as 50.
    parts.lamps.value = grows ? grade % REFININGS_PER_STEP : LAMPS;
    // Below the top this is what the next step adds: at step 4 the text names step 5 and lists the
    // difference between the totals of 5 and 4. At the top there is no next step, so the full
    // total is shown.
    parts.attrLab.richText =
      step < worldRow.maxgrade
        ? Language.getString("collection12", step + 1, inOneLine(attrText(gainOf(worldRow, step + 1))))
        : inOneLine(attrText(trackAttrs(worldRow, step)));
    // At the top the cost is left undefined and the line is hidden along with the button, and the
    // stamp takes their place.
    parts.costItem.set({ cost: grows ? collectionSec.costOf(row) : undefined, visible: grows });
    parts.upBtn.visible = grows;
    parts.maxLab.visible = !grows;
  }

  private celebrate(refine: number, grade: number, step: number): void {
    // The old values are taken out before the new ones go in, and the new ones are stored even
    // when nothing is played, so that the next update has the right pair to compare with.
    const before = this.shown;
    this.shown = { grade, step };
    const world = placeOf(refine)?.world;
    const row = rowOf(world?.type, 1);
    // The first update has nothing to compare with. Without this check, merely opening the popup
    // would count as progress.
    if (!before || !world || !row) return;
    // A step comes before a grade: when grade 9 turns to 10 and the step changes in the same
    // update, the skill popup and the tip appear and the plain refining effect is left out.
    if (step !== before.step) {
      App.ui.popup(UIConst.COLLECTION_SEC, CollectionSecSkillTipPopUI, null, row, step);
      this.playRefineTip(world);
    } else if (grade !== before.grade) SuccessTips.playEffect(SuccessTips.jilian);
  }

  /** The world has a word to say at each new step. */
  private playRefineTip({ series }: World): void {
    const { tipLab, tipGroup } = this.parts;
    // One language string holds all the lines of a series, parted by `SPL2`, and one of them is
    // drawn at random.
    const words = Language.getString(`collection15_${series}`).split(ComConst.SPL2);
    tipLab.text = words[GMath.randomInt(0, words.length - 1)] ?? "";
    // With tweens switched off, the words are set but the group is not revealed.
    if (!App.gamesetting.tweenPlay) return;
    tipGroup.visible = true;
    TweenPlugin.showBtnTween(tipGroup);
  }
}

/** What a step adds to the one before. The first gives more than the others. */
const gainOf = (row: UpgradeTemp, step: number) =>
  AttributeUtil.multiAttrSubtract(trackAttrs(row, step), trackAttrs(row, step - 1));

/**
 * Worked out when the button is tapped, so the popup gets the sum as it stands then: the refining
 * track's attributes plus those of the world's skill.
 */
const refinedAttrs = (refine: number, { type }: World) => {
  const { collectionSec } = App;
  return sumAttrs([collectionSec.getUpgradeTemp(refine), collectionSec.getSkillAttr(type, 1)]);
};
