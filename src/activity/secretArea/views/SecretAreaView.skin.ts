/*
 * Lays out the draw page: the walk through the cave at the back, with buttons, a side panel and a
 * foot panel over it. It holds no behaviour; SecretAreaView binds the taps and fills in the labels
 * through the parts returned at the end.
 */
import { drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { column, FILL, group, row, skin, spacer } from "@/engine";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, checkBox, glassPanel, helpButton, linkButton, ONE_LINE, roundButton, spacing } from "@/widgets/theme";
import { secretPicture } from "../pictures";
import { SecretAreaWay } from "./SecretAreaWay";

const SIDE = 112;

export const secretAreaSkin = skin("SecretAreaView", () => {
  // The way must stay at 0, 0. The view uses the point from openBox as a point on the page without
  // converting it, so moving the way would make the prizes start beside the box.
  const way = new SecretAreaWay().set({ x: 0, y: 0 });
  const helpBtn = helpButton({ left: 14, top: 10 });
  const previewBtn = roundButton(drawPicture("odds"), "lottery22").set({ left: 14, top: 62 });
  const rankEntry = new NewRankEnterView().set({ left: 14, top: 158 });
  const greatBox = awardBox();
  const stageTxt = caption({ textAlign: "center" });
  const rewardBtn = roundButton(secretPicture("bag"), "secretarea_4");
  // The panel for the great box is fixed to the right edge and keeps its width, whatever the
  // length of the text in stageTxt.
  const side = glassPanel(
    { right: 14, top: 10, width: SIDE, padding: spacing.sm, gap: spacing.sm, align: "center" },
    greatBox,
    stageTxt,
    rewardBtn,
  );
  const timeLab = countdown("time_left", { endedKey: "s4", ...ONE_LINE });
  const sourceBtn = linkButton("secretarea_source");
  const autoBox = checkBox("secretarea_15");
  const oneBtn = drawButton("secretarea_1", { dot: true });
  const tenBtn = drawButton("secretarea_10", { main: true });
  // Set from both sides, so this panel stretches with the page.
  const foot = glassPanel(
    { left: 14, right: 14, bottom: 12, padding: [spacing.sm, spacing.md], gap: spacing.xs },
    row(timeLab, spacer(), autoBox),
    row({ justify: "evenly" }, oneBtn, tenBtn),
    column({ align: "center" }, sourceBtn),
  );
  // The way comes first in the group and therefore lies beneath all the controls.
  return {
    root: group(FILL, way, helpBtn, previewBtn, rankEntry, side, foot),
    parts: {
      way,
      helpBtn,
      previewBtn,
      rankEntry,
      greatBox,
      stageTxt,
      rewardBtn,
      timeLab,
      sourceBtn,
      autoBox,
      oneBtn,
      tenBtn,
    },
  };
});
