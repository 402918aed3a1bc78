/*
 * Builds the layout that the dragon page and the ten-body page share: a picture with badges around
 * it, a row of stars, a strip, a row of cards and a foot panel. Each page passes in its own card
 * renderer, side pieces and strip, then adds its own parts to the ones returned. The foot panel
 * stacks three states on one another, feeding, activation and the stamp of the top grade, and
 * FedTrackView chooses between them by visibility alone.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import type { UpgradeTemp } from "@/core/config/rows";
import { column, type DisplayObject, FILL, group, type ItemRenderer, image, list, row, scroller } from "@/engine";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { costLine } from "@/widgets/kit/CostLine";
import { shortNameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { footer, hint, page, panel, primaryButton, progressBar, spacing, stamp } from "@/widgets/theme";

const ART_SIZE = 296;
const CARD_ROW = 142;
const FOOT_HEIGHT = 118;
/**
 * Milliseconds that the exp bar takes to slide to a new value.
 */
const ROLL_MS = 250;

/**
 * A class and not an instance, since the list makes its own renderers from it.
 */
export type RowRenderer = new () => ItemRenderer<UpgradeTemp>;

/**
 * The root and the parts that both pages have.
 * @param side Stands at the right edge of the picture; `strip` lies beneath it.
 */
export function fedTrackSkin(renderer: RowRenderer, side: readonly DisplayObject[], strip: DisplayObject) {
  const bgImg = image({ horizontalCenter: 0, verticalCenter: -8, width: ART_SIZE, height: ART_SIZE });
  const nameGroup = shortNameGroup({ left: 0, top: 30 });
  const stepBadge = stepView();
  const godForce = godForceAttrView();
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const starView = generalStarView({ star_width: 32, gap: 5, maxStar: GRADES_PER_STEP });
  // A selection is required because the page reads its current row from this list and draws
  // nothing without one.
  const cardList = list({ renderer, horizontal: true, requireSelection: true, gap: spacing.sm });
  const barGlint = loopingEffect({ right: 0, verticalCenter: 0 });
  // The glint is handed over as the head of the bar, so it belongs to the bar and is not placed in
  // the page separately. It must therefore be made first.
  const proBar = progressBar({ width: 420, slideDuration: ROLL_MS, head: barGlint });
  const cost = costLine();
  const onekeyBtn = primaryButton("store088");
  const advanceGroup = column({ ...FILL, gap: spacing.sm, align: "center" }, proBar, cost, footer(onekeyBtn));
  const conditionTxt = hint("", { textAlign: "center" });
  const conditionBar = progressBar({ width: 360 });
  const conditionGroup = column({ gap: spacing.sm, align: "center" }, conditionTxt, conditionBar);
  const activeBtn = effectButton("public153");
  const activeGroup = column(
    { ...FILL, gap: spacing.sm, align: "center", justify: "center" },
    conditionGroup,
    activeBtn,
  );
  const maxImg = stamp("public014", "jade", { horizontalCenter: 0, verticalCenter: 0 });
  // The badge goes out under the name `stepView`, which inside this function is already taken by
  // the imported factory.
  return {
    root: page(
      { gap: spacing.sm },
      group(
        { flex: 1 },
        bgImg,
        nameGroup,
        column({ right: 0, top: 0, gap: spacing.sm, align: "end" }, stepBadge, godForce, ...side),
        power,
      ),
      row({ justify: "center" }, starView),
      strip,
      scroller({ height: CARD_ROW }, cardList),
      panel(group({ height: FOOT_HEIGHT }, advanceGroup, activeGroup, maxImg)),
    ),
    parts: {
      bgImg,
      nameGroup,
      stepView: stepBadge,
      godForce,
      power,
      starView,
      cardList,
      proBar,
      barGlint,
      cost,
      onekeyBtn,
      advanceGroup,
      conditionTxt,
      conditionBar,
      conditionGroup,
      activeBtn,
      activeGroup,
      maxImg,
    },
  };
}

/**
 * Derived from the returned object, so a part added or renamed above changes what FedTrackView and
 * its subclasses are checked against.
 */
export type FedTrackParts = ReturnType<typeof fedTrackSkin>["parts"];
