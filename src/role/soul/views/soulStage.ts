import { advanceArt } from "@/advance/shared/advanceArt";
import { POWER_OFFSET } from "@/advance/shared/views/parts/powerOffset";
import { column, type DisplayObject, group } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { fightView } from "@/widgets/numbers/FightView";
import { glow, roundButton, spacing, textSizes } from "@/widgets/theme";

const FIGURE_SIDE = 176;
const RADIUS = { x: 142, y: 138 } as const;
const MIDDLE = { horizontalCenter: 0, verticalCenter: -6 } as const;

/** The place of one of so many things round the figure, clockwise from the right of the top. */
export function placeOnRing(index: number, count: number) {
  const angle = ((2 * index + 1) * Math.PI) / count;
  return {
    horizontalCenter: Math.round(RADIUS.x * Math.sin(angle)),
    verticalCenter: MIDDLE.verticalCenter - Math.round(RADIUS.y * Math.cos(angle)),
  };
}

interface StageContent {
  /** They stand round the figure. */
  slots?: DisplayObject[];
  /** Below the attribute button. */
  left?: DisplayObject[];
  right?: DisplayObject[];
}

/** The upper half of a soul page: a named figure and its power, with round buttons at its sides. */
export function soulStage({ slots = [], left = [], right = [] }: StageContent) {
  const figure = iconView({ ...MIDDLE, width: FIGURE_SIDE, height: FIGURE_SIDE });
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false, horizontalCenter: 0, top: 0 });
  const power = fightView({ horizontalCenter: POWER_OFFSET, bottom: -8 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const stage = group(
    { flex: 1 },
    glow({ ...MIDDLE, width: 400, height: 400 }),
    figure,
    nameLab,
    ...slots.map((slot, index) => slot.set(placeOnRing(index, slots.length))),
    column({ left: 0, top: 0, gap: spacing.sm }, attrBtn, ...left),
    column({ right: 0, top: 0, gap: spacing.sm }, ...right),
    power,
  );
  return { stage, figure, nameLab, power, attrBtn };
}
