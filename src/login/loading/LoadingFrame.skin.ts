/*
 * Lays out the loading screen: two progress bars near the bottom, with texts and a dividing line
 * under them. Positions are measured from the bottom edge, so the block stays there at any stage
 * height. The view drives the bars and runners through the named parts.
 */
import { column, FILL, group, image, ProgressBar, rect, row, skin } from "@/engine";
import { colors, hint, ONE_LINE, outlinedText, progressBarSkin } from "@/widgets/theme";
import { loginArt } from "../kit/loginArt";

const SKILL_CARDS = 4;
const BAR_WIDTH = 440;
const LINE = { left: 12, right: 12, textAlign: "center" } as const;

/**
 * With a maximum of 1 the bar takes fractions. The runner stays out of the layout because the view
 * moves it by setting `x`.
 */
function runnerBar(tone: "gold" | "jade", bottom: number) {
  const bar = new ProgressBar(progressBarSkin(tone, false)).set({ maximum: 1, width: BAR_WIDTH });
  const runner = image(loginArt("loading_lotus"), { includeInLayout: false, anchorOffsetX: 20, y: -14 });
  return { root: group({ horizontalCenter: 0, bottom }, bar, runner), bar, runner };
}

/**
 * Kept out of the skin, since the view adds the cards on request. The art is numbered from 0 to 3.
 */
export function skillCards() {
  const cards = Array.from({ length: SKILL_CARDS }, (_, index) => image(loginArt(`select_role_s_${index}`)));
  return column(
    { name: "skillCards", horizontalCenter: 0, bottom: 216, gap: 6 },
    image(loginArt("select_title")),
    row({ gap: 18 }, ...cards),
  );
}

export const loadingFrameSkin = skin("LoadingFrame", () => {
  const step = runnerBar("jade", 180);
  const total = runnerBar("gold", 150);
  const msgTxt = outlinedText("MSG_1", { ...LINE, ...ONE_LINE, bottom: 117 });
  const proLab = outlinedText({ ...LINE, bold: false, bottom: 91 });
  const splitImg = rect({ left: 0, right: 0, bottom: 80, height: 1, fillColor: colors.goldLight, alpha: 0.3 });
  const infoTxt = hint("MSG_7", { ...LINE, bottom: 16, lineSpacing: 8 });
  // Grouped so that the view can hide bars and message together; `proLab` stays outside and
  // remains visible.
  const progressGroup = group(FILL, step.root, total.root, msgTxt);
  return {
    root: group(FILL, progressGroup, proLab, splitImg, infoTxt),
    parts: {
      progressGroup,
      currBar: step.bar,
      curr_run: step.runner,
      totalBar: total.bar,
      total_run: total.runner,
      msgTxt,
      proLab,
      splitImg,
      infoTxt,
    },
  };
});
