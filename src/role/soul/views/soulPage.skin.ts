import { advanceArt } from "@/advance/shared/advanceArt";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { column, type DisplayObject, FILL, group, row } from "@/engine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, footer, glow, insetPanel, page, roundButton, spacing, textSizes } from "@/widgets/theme";
import { SoulSkillBtn } from "./SoulSkillBtn";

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
  /** What turns behind the figure. */
  seal?: DisplayObject;
  /** They stand round the figure. */
  slots?: DisplayObject[];
  /** Below the attribute button. */
  left?: DisplayObject[];
  right?: DisplayObject[];
}

/** The upper half of a soul page: a named figure and its power, with round buttons at its sides. */
export function soulStage<Figure extends DisplayObject>(
  figure: Figure,
  { seal = frameBone({}), slots = [], left = [], right = [] }: StageContent,
) {
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false, horizontalCenter: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const slotGroup = group(FILL, ...slots.map((slot, index) => slot.set(placeOnRing(index, slots.length))));
  const halo = glow({ ...MIDDLE, width: 400, height: 400 });
  const stage = group(
    { flex: 1 },
    halo,
    seal.set(MIDDLE),
    figure.set(MIDDLE),
    nameLab,
    slotGroup,
    column({ left: 0, top: 0, gap: spacing.sm }, attrBtn, ...left),
    column({ right: 0, top: 0, gap: spacing.sm }, ...right),
    power,
  );
  return { stage, halo, figure, nameLab, slotGroup, power, attrBtn };
}

/** The stage, and beneath it the rows of controls, which enter as one. */
export function soulPage(stage: DisplayObject, ...rows: DisplayObject[]) {
  const contentGroup = column({ gap: spacing.sm }, ...rows);
  return { root: page({ gap: spacing.sm, padding: [12, 20] }, stage, contentGroup), contentGroup };
}

/** A skill with what it gives, and what its next grade asks for. */
export function skillPanel(...buttons: DisplayObject[]) {
  const skillIcon = new SoulSkillBtn();
  const skillTxt = caption();
  const conditionTxt = caption();
  const texts = column({ flex: 1, gap: spacing.xs }, skillTxt, conditionTxt);
  const skillGroup = insetPanel({ padding: [8, 12] }, row({ gap: spacing.sm }, skillIcon, texts, ...buttons));
  return { skillGroup, skillIcon, skillTxt, conditionTxt };
}

/** It keeps its height whichever of the controls show. */
export const actionBar = (...controls: DisplayObject[]) =>
  column({ height: 66, justify: "center" }, footer(...controls));
