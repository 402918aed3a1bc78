/*
 * Draws a single step of a kind as a panel with a title, its effect and what it needs. StepCards
 * stacks two of these and dims the one behind, and DevourView fills in the texts.
 */
import { Component, FILL, group, type PartsOf, skin } from "@/engine";
import { bodyText, caption, goldPanel, heading } from "@/widgets/theme";

export const STEP_CARD = { width: 424, height: 146 } as const;
const DIMMED = 0x8a8a8a;
const PLAIN = 0xffffff;

const stepCardSkin = skin("StepCard", () => {
  const titleLab = heading();
  const attrLab = bodyText();
  const needLab = caption();
  return {
    root: group(STEP_CARD, goldPanel(FILL, titleLab, attrLab, needLab)),
    parts: { titleLab, attrLab, needLab },
  };
});

/** What a kind gives at one step. The card behind the other is dimmed. */
export class StepCard extends Component<PartsOf<typeof stepCardSkin>> {
  constructor() {
    super(stepCardSkin);
  }

  set dimmed(dimmed: boolean) {
    // White leaves the colours as drawn.
    this.tint = dimmed ? DIMMED : PLAIN;
  }

  show(title: string, effect: string): void {
    this.parts.titleLab.text = title;
    this.parts.attrLab.richText = effect;
  }
}
