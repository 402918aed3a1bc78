import type { UpgradeTemp } from "@/core/config/rows";
import { Component, type PartsOf, row, skin } from "@/engine";
import { builder } from "../builder";
import { spacing, textSizes } from "../theme";
import { qualityBadge } from "./QualityBadge";
import { qualityLabel } from "./QualityLabel";

const sealedNameSkin = skin("SealedName", () => {
  const quaImg = qualityBadge();
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  return { root: row({ gap: spacing.sm }, quaImg, nameLab), parts: { quaImg, nameLab } };
});

/** The name of what a page is about, in the colour of its quality and beside that quality's seal. */
export class SealedName extends Component<PartsOf<typeof sealedNameSkin>> {
  constructor() {
    super(sealedNameSkin);
  }

  show({ name = "", qua = 0 }: Pick<UpgradeTemp, "name" | "qua">): void {
    this.parts.quaImg.show(qua);
    this.parts.nameLab.set({ text: name, quality: qua });
  }
}

export const sealedName = builder(SealedName);
