/*
 * Lays out the pop-up for raising a god ware or microcosm, from the name and step badge at the top
 * to the cost and button at the foot. Every part is built at once, including those that some
 * things lack; `SteppedUpPop` fills them and switches their visibility. The names under `parts`
 * are what that class relies on, so renaming one means changing both.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { column, group, image, row, skin } from "@/engine";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { centredPower } from "@/widgets/numbers/FightView";
import { lampBar } from "@/widgets/progress/LightLampProgress";
import { bodyText, caption, footer, heading, insetPanel, spacing, stamp } from "@/widgets/theme";

const STAGE_HEIGHT = 270;
const LAMPS_WIDTH = 400;
/**
 * Fixed, because the foot holds two alternatives in one place, the cost with its button or the
 * stamp of the top grade. Swapping them leaves the height unchanged.
 */
const FOOT_HEIGHT = 128;

export const steppedUpSkin = skin("SteppedUpPop", () => {
  // Without a size of its own and centred, the group has its origin in the middle of the stage, so
  // children are placed around that point.
  const stage = group({ horizontalCenter: 0, verticalCenter: 0, width: 0, height: 0 });
  const stepBadge = stepView();
  const godForce = godForceAttrView();
  const nameImg = image();
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const skillIcon = iconView({ width: 64, height: 64 });
  const skillName = heading({ textAlign: "left" });
  const skillDesc = bodyText();
  const skillBox = insetPanel(
    row({ gap: spacing.md }, skillIcon, column({ flex: 1, gap: spacing.xs }, skillName, skillDesc)),
  );
  const descTxt = caption({ textAlign: "center" });
  // Nine for ten lamps, because the bar's progress is set to one less than the lit lamps: ten lit
  // fill it at 9.
  const proView = lampBar({ totalWidth: LAMPS_WIDTH, maximum: 9 });
  // This row is a part as well, since `updateView` hides it for things that only take steps.
  const lamps = row({ justify: "center" }, proView);
  const cost = costLine();
  const upBtn = effectButton();
  const riseGroup = column({ left: 0, right: 0, verticalCenter: 0, gap: spacing.sm }, cost, footer(upBtn));
  const maxImg = stamp("public014", "jade", { horizontalCenter: 0, verticalCenter: 0 });
  const frameGroup = popGroup(
    undefined,
    row({ justify: "center", gap: spacing.md }, nameImg, stepBadge, godForce),
    group({ height: STAGE_HEIGHT }, stage, power),
    descTxt,
    skillBox,
    lamps,
    group({ height: FOOT_HEIGHT }, riseGroup, maxImg),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      stage,
      stepView: stepBadge,
      godForce,
      nameImg,
      power,
      skillBox,
      skillIcon,
      skillName,
      skillDesc,
      descTxt,
      proView,
      lamps,
      cost,
      upBtn,
      riseGroup,
      maxImg,
    },
  };
});
