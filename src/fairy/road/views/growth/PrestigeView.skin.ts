/*
 * Lays out the prestige panel: the emblem beside the progress column, and a row of five round
 * buttons below. It holds no game state. PrestigeView binds the taps and decides what is visible,
 * so the label and visibility given here last just until its first update.
 */
import { column, type PartsOf, row, skin, spacer } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import {
  caption,
  glassPanel,
  heading,
  ONE_LINE,
  primaryButton,
  progressBar,
  roundButton,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { roadArt } from "../../roadArt";

const EMBLEM = 92;
const BAR_WIDTH = 364;

export const prestigeSkin = skin("PrestigeView", () => {
  const emblemImg = iconView({ width: EMBLEM, height: EMBLEM });
  const nameTxt = heading(ONE_LINE);
  const stepBtn = smallButton("fairyroad3");
  const gradeTxt = caption(ONE_LINE);
  const trainingBar = progressBar({ tone: "jade", width: BAR_WIDTH });
  const costView = costLine();
  const upgradeBtn = primaryButton("road_join");
  const maxLab = stamp("public014", "jade");
  // One name yields the art, the label key and the node name: "skill" gives road_skill and
  // skillBtn. A new entry needs art and text under the same name.
  const entry = (name: string) => roundButton(roadArt.button(name), `road_${name}`, { name: `${name}Btn` });
  const [skillBtn, equipBtn, talentBtn, giftBtn] = [entry("skill"), entry("equip"), entry("talent"), entry("gift")];
  const privilegeBtn = entry("privilege");
  // flex: 1 gives this column the width that the emblem leaves. In its last row maxLab and
  // upgradeBtn share a place, as updateView shows one or the other.
  const progress = column(
    { flex: 1, gap: spacing.xs },
    row({ gap: spacing.sm }, nameTxt, spacer(), stepBtn),
    gradeTxt,
    trainingBar,
    row({ gap: spacing.sm, justify: "between" }, costView, maxLab, upgradeBtn),
  );
  return {
    root: glassPanel(
      { gap: spacing.sm },
      row({ gap: spacing.md }, emblemImg, progress),
      row({ justify: "between" }, skillBtn, equipBtn, talentBtn, giftBtn, privilegeBtn),
    ),
    parts: {
      emblemImg,
      nameTxt,
      stepBtn,
      gradeTxt,
      trainingBar,
      costView,
      upgradeBtn,
      maxLab,
      skillBtn,
      equipBtn,
      talentBtn,
      giftBtn,
      privilegeBtn,
    },
  };
});

/**
 * Derived from the skin, so a part renamed or removed above shows up as a type error in the view.
 */
export type PrestigeParts = PartsOf<typeof prestigeSkin>;
