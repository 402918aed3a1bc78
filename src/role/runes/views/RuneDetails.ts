/*
 * Draws the block of details that the rune bag and the compose picker share. The caller passes a
 * rune with its captions to show, which fills every part again, so one instance can go from rune
 * to rune with nothing left over from the last. Essence runes take a reduced form without grade or
 * fixed attributes.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { Component, column, type PartsOf, row, skin } from "@/engine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { caption, divider, heading, spacing } from "@/widgets/theme";
import { fixedAttrsOf } from "../attributes";
import { isEssenceRune } from "../rules";
import { runeIcon } from "./RuneIcon";
import { fixedAttrLines, randomAttrLines } from "./runeTexts";

const SUBHEADING = { size: 17 };

const detailsSkin = skin("RuneDetails", () => {
  const item = runeIcon({ size: 68 });
  const nameTxt = qualityLabel({ size: 20 });
  const powerTxt = caption();
  const gradeTxt = caption();
  const currentTxt = caption();
  const nextTxt = caption();
  const randomTxt = caption();
  // The two columns share the width 2 to 3, the larger part going to the random attributes.
  const fixedGroup = column({ flex: 2, gap: 2 }, heading("store043", SUBHEADING), currentTxt, nextTxt);
  const randomGroup = column({ flex: 3, gap: 2 }, heading("store029", SUBHEADING), randomTxt);
  const root = column(
    { gap: spacing.sm },
    row({ gap: spacing.md }, item, column({ flex: 1, gap: 6 }, nameTxt, row({ gap: spacing.lg }, powerTxt, gradeTxt))),
    divider(),
    row({ align: "start" }, fixedGroup, randomGroup),
  );
  return {
    root,
    parts: { item, nameTxt, powerTxt, gradeTxt, currentTxt, nextTxt, randomTxt, fixedGroup, randomGroup },
  };
});

interface Captions {
  /**
   * A language key, which show fills with the rune's p2. The grade and next captions arrive as
   * finished text instead.
   */
  powerKey: string;
  grade: string;
  /** Beneath the fixed attributes. */
  next?: string;
}

/** A rune's name, power and attributes. */
export class RuneDetails extends Component<PartsOf<typeof detailsSkin>> {
  constructor() {
    super(detailsSkin);
  }

  show(rune: GoodsInfo, { powerKey, grade, next = "" }: Captions): void {
    const { item, nameTxt, powerTxt, gradeTxt, currentTxt, nextTxt, randomTxt, fixedGroup, randomGroup } = this.parts;
    const isEssence = isEssenceRune(rune);
    const randomLines = randomAttrLines(rune);
    item.rune = rune;
    nameTxt.set({ text: rune.name, quality: rune.quality });
    // An essence rune overrides the caller's key with its own sentence, but the number put into it
    // is p2 either way.
    powerTxt.richText = Language.getString(isEssence ? "rune065" : powerKey, rune.p2 ?? 0);
    gradeTxt.richText = isEssence ? "" : grade;
    fixedGroup.visible = !isEssence;
    currentTxt.richText = fixedAttrLines(fixedAttrsOf(rune)).join("\n");
    // An empty text also hides the part, so callers that have no next level, such as the compose
    // picker, can leave it out.
    nextTxt.set({ richText: next, visible: next !== "" });
    randomGroup.visible = randomLines.length > 0;
    randomTxt.richText = randomLines.join("\n");
  }
}
