/*
 * Builds the panel of a duel as two mirrored halves with a versus sign between them. One helper
 * makes the pieces of a half, and the skin hands them out under names that begin with s for the
 * player and e for the foe.
 */
import { column, row, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { caption, colors, glassPanel, ONE_LINE, outlinedText, progressBar, spacing } from "@/widgets/theme";
import { versusSign } from "./versusSign";

/**
 * The head is kept out of the facts column, so that the caller can put it on the outer edge of
 * either half.
 */
function side(tone: "jade" | "red", textAlign: "left" | "right") {
  const head = headView({ size: 56 });
  const nameTxt = outlinedText({ ...ONE_LINE, textAlign, maxWidth: 120 });
  // A maximum of 100 means that the bar takes its value in percent.
  const bar = progressBar({ tone, labelled: false, height: 14, width: 120, maximum: 100 });
  const capTxt = caption({ ...ONE_LINE, textAlign, textColor: colors.textGold });
  return { head, nameTxt, bar, capTxt, facts: column({ gap: 2 }, nameTxt, bar, capTxt) };
}

/** Two fighters side by side. */
export const duelSkin = skin("FairyPvpHpView", () => {
  const own = side("jade", "left");
  const foe = side("red", "right");
  return {
    root: glassPanel(
      { horizontalCenter: 0, top: 130, padding: spacing.sm },
      row({ gap: spacing.sm }, own.head, own.facts, versusSign(), foe.facts, foe.head),
    ),
    parts: {
      sHead: own.head,
      sNameTxt: own.nameTxt,
      sProBar: own.bar,
      sCapTxt: own.capTxt,
      eHead: foe.head,
      eNameTxt: foe.nameTxt,
      eProBar: foe.bar,
      eCapTxt: foe.capTxt,
    },
  };
});
