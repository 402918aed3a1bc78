/*
 * Builds the skin that the step lotteries share: a heading row on top, a panel with the draw
 * buttons at the bottom, and between them whatever `middle` supplies. The parts of `middle` are
 * merged with the shared ones, so a view reaches both through a single `parts` object.
 */
import { drawButton } from "@/draw/shared/views/DrawButton";
import { skipCheckBox } from "@/draw/shared/views/skipCheckBox";
import { column, type DisplayObject, FILL, group, image, row, skin, spacer } from "@/engine";
import { caption, figure, glassPanel, hint, ONE_LINE, roundButton, spacing } from "@/widgets/theme";
import { MOST_AT_ONCE } from "../rules";

const art = (name: string) => `lottery_json.lottery_${name}_png`;

/** What both lotteries have: the step, the way to its grand prize, the buttons; and the middle of each. */
export function stepLotterySkin<Parts extends Record<string, DisplayObject>>(
  name: string,
  middle: () => { content: DisplayObject; parts: Parts },
) {
  return skin(name, () => {
    // Called inside the builder, so that each build of the skin makes its own middle.
    const { content, parts } = middle();
    const stepImg = image({ width: 64, height: 64 });
    const stepTxt = figure({ wordWrap: false });
    const prizeTxt = caption({ wordWrap: false });
    const previewBtn = roundButton(art("preview"), "public107");
    const leftTxt = hint({ ...ONE_LINE, size: 15 });
    const skipBox = skipCheckBox();
    // The view changes how many draws this button offers, so the dot is limited to an offer of
    // exactly `MOST_AT_ONCE`.
    const oneBtn = drawButton("lottery02", { dot: ({ draws }) => draws === MOST_AT_ONCE });
    const tenBtn = drawButton("lottery03", { main: true });
    const root = group(
      FILL,
      row(
        { left: 20, right: 16, top: 16, gap: spacing.md },
        stepImg,
        column({ gap: 4 }, stepTxt, prizeTxt),
        spacer(),
        previewBtn,
      ),
      content,
      glassPanel(
        { left: 14, right: 14, bottom: 14, padding: [spacing.md, spacing.sm], gap: spacing.sm },
        row({ justify: "evenly" }, oneBtn, tenBtn),
        row({ gap: spacing.lg, justify: "center" }, skipBox, leftTxt),
      ),
    );
    // The shared parts come last and win if `middle` uses one of their names.
    return { root, parts: { ...parts, stepImg, stepTxt, prizeTxt, previewBtn, leftTxt, skipBox, oneBtn, tenBtn } };
  });
}

/**
 * Step 3 gives "lottery_json.lottery_step3_png".
 */
export const stepPicture = (step: number): string => art(`step${step}`);
