/*
 * Shows one comment in a pill, as rich text. The head starts hidden and appears only through
 * `setHeadIcon`, so a label without a speaker is text alone.
 */
import { Component, type PartsOf, skin } from "@/engine";
import { type HeadRecord, headView } from "@/widgets/names/BaseHeadView";
import { caption, pill } from "@/widgets/theme";

const HEAD_SIZE = 28;

const barrageLabelSkin = skin("BarrageLabel", () => {
  const head = headView({ size: HEAD_SIZE, visible: false });
  const textLab = caption({ wordWrap: false });
  return { root: pill({ padding: [0, 15] }, head, textLab), parts: { head, textLab } };
});

/** A comment in a pill, with or without the head of whoever says it. */
export class BarrageLabel extends Component<PartsOf<typeof barrageLabelSkin>> {
  constructor() {
    super(barrageLabelSkin);
  }

  /**
   * Markup takes effect here, so players' words must be escaped beforehand, as
   * `ManyBossBarrageLabel` does.
   */
  set text(richText: string) {
    this.parts.textLab.richText = richText;
  }

  setHeadIcon(player: HeadRecord): void {
    this.parts.head.set({ visible: true }).player = player;
  }
}
