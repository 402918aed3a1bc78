/*
 * Shows the whole suit: the figure with its part tiles around it, the total power, the suit's
 * talent panel and a row of buttons. The tiles are made once in initView and refresh themselves,
 * while updateView redraws the rest on CLOTHES_EVENTS. Raising goes out through
 * GoldClothesMsgProxy, and this view changes no grade on its own, so new values appear with the
 * next of those events.
 */
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, group, type PartsOf, row, skin } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import { targetTitle } from "@/shop/target/targetArt";
import { ModelTargetBtn } from "@/shop/target/views/ModelTargetBtn";
import { enterRing } from "@/widgets/effects/enterRing";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { centredPower } from "@/widgets/numbers/FightView";
import { page, primaryButton, roundButton, spacing, stamp } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { athenaArt, GOLDEN_GODDESS } from "../../athena/athenaArt";
import { TalentPanel } from "../../athena/views/TalentPanel";
import { PlaneTrack } from "../../godsPlane/protocol";
import { CLOTHES_SUIT, clothesAttrs, clothesParts } from "../../godsPlane/rules/clothes";
import { suitGoalText } from "../clothesText";
import { GoldClothesMsgProxy } from "../GoldClothesMsgProxy";
import { CLOTHES_TARGETS } from "../protocol";
import { CLOTHES_EVENTS, canRaisePart, canRaiseSuit } from "../redPoints";
import { GoldClothesAttrPop } from "./GoldClothesAttrPop";
import { GoldClothesItem } from "./GoldClothesItem";

/** Five parts on either side of the figure. */
const PLACES = [
  { x: 43, y: 55 },
  { x: 0, y: 137 },
  { x: 0, y: 235 },
  { x: 25, y: 330 },
  { x: 74, y: 410 },
  { x: 371, y: 55 },
  { x: 414, y: 137 },
  { x: 414, y: 235 },
  { x: 389, y: 330 },
  { x: 340, y: 410 },
];

const viewSkin = skin("GoldClothesView", () => {
  const { root: stand, figure } = figureStand();
  const partGroup = group({ horizontalCenter: 0, verticalCenter: -26, width: 494, height: 490 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const attrBtn = roundButton(athenaArt.button("attrs"), "athena_btn_attrs", { width: 64 });
  const targetBtn = new ModelTargetBtn();
  // The request is handed over detached from its object, so raiseSuit has to work without a this
  // of its own.
  const talentGroup = new TalentPanel(PlaneTrack.ClothesSuit, GoldClothesMsgProxy.raiseSuit);
  const oneKeyBtn = primaryButton("soul18");
  const maxImg = stamp("public014");
  const stage = group({ flex: 1 }, stand.set({ horizontalCenter: 0, verticalCenter: 0 }), partGroup, power);
  const footGroup = column(
    { gap: spacing.sm },
    talentGroup,
    row({ justify: "between" }, attrBtn, oneKeyBtn, maxImg, targetBtn),
  );
  // The parts are what the view's methods touch later; stage and stand stay reachable through the
  // root alone. The foot group is listed because the entry effect needs it as a whole.
  return {
    root: page({ gap: spacing.sm }, stage, footGroup),
    parts: { figure, partGroup, power, attrBtn, targetBtn, talentGroup, oneKeyBtn, maxImg, footGroup },
  };
});

/** The gold clothes on Athena, part by part, and the skill that they give together. */
export class GoldClothesView extends BaseUI<PartsOf<typeof viewSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("GoldClothesView", viewSkin);
  }

  protected override initView(): void {
    const { figure, partGroup, targetBtn } = this.parts;
    figure.updatePart(GOLDEN_GODDESS, AvatarConsts.PART_BODY);
    const parts = clothesParts();
    // Places and parts are paired by index, so the order of clothesParts decides who stands where:
    // index 0 goes to x 43, y 55 as clothes1, and index 5 opens the right side at x 371. With
    // fewer than ten parts the last places stay empty, and an eleventh part would get no tile.
    for (const [index, place] of PLACES.entries()) {
      const part = parts[index];
      if (part) partGroup.addChild(new GoldClothesItem(part.sonType, index + 1).set(place));
    }
    targetBtn.setTitleIcon(targetTitle);
  }

  protected override initEvent(): void {
    const { attrBtn, oneKeyBtn } = this.parts;
    this.onTap(attrBtn, () => App.ui.popup(UIConst.ATHENA, GoldClothesAttrPop, null, CLOTHES_SUIT));
    this.onTap(oneKeyBtn, this.raiseAll);
    bindRedPoint(oneKeyBtn, canRaiseAny, CLOTHES_EVENTS);
    this.refreshOn(CLOTHES_EVENTS, this.updateView);
  }

  protected override initData(): void {
    const { partGroup, figure, footGroup } = this.parts;
    // Comes before the entry effect, so that texts and button visibility are settled when the
    // groups start to move.
    this.updateView();
    enterRing(partGroup, figure, footGroup);
  }

  private updateView(): void {
    const { power, talentGroup, targetBtn, oneKeyBtn, maxImg } = this.parts;
    power.update(capOf(...clothesAttrs(App.godsplane)));
    talentGroup.show(canRaiseSuit(), suitGoalText());
    // Each part is held against its own maxgrade, so one part a single grade short keeps the stamp
    // hidden. For an empty list every() is true, and the stamp shows.
    maxImg.visible = clothesParts().every(
      ({ sonType, maxgrade }) => App.godsplane.getGoldClothesPartGrade(sonType) >= maxgrade,
    );
    // Derived from the stamp, so it must follow the line that sets it; exactly one of the two is
    // visible.
    oneKeyBtn.visible = !maxImg.visible;
    targetBtn.preData(CLOTHES_TARGETS);
    targetBtn.visible = !App.directBuy.checkModelTargetIsOver(CLOTHES_TARGETS);
  }

  private raiseAll(): void {
    // The check precedes the guard, so a tap with nothing to raise gets its tip without the guard
    // being asked. A tap that the guard turns down does nothing.
    if (!canRaiseAny()) showTip("revelry09");
    else if (this.guard.accept()) {
      SuccessTips.playEffect(SuccessTips.jinjie);
      GoldClothesMsgProxy.raiseAll();
    }
  }
}

/**
 * One raisable part is enough, and an empty list gives false. The red dot and the tap share this
 * test, so they cannot disagree on the same data.
 */
const canRaiseAny = (): boolean => clothesParts().some(({ sonType }) => canRaisePart(sonType).ok);
