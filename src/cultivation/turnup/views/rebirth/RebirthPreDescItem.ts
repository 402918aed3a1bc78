/*
 * Draws one opened feature as a line of text, with a star before it if it is new. The caller
 * decides what is new: RebirthPrePop clears the mark for the present stage and leaves it as given
 * for the next.
 */
import { ItemRenderer, type PartsOf, row, skin } from "@/engine";
import { caption, star } from "@/widgets/theme";
import type { OpenedFeature } from "../../rules/rebirth";

const preDescItemSkin = skin("RebirthPreDescItem", () => {
  const newImg = star({ width: 18, height: 18 });
  const descLab = caption({ wordWrap: false });
  return { root: row({ gap: 4, justify: "center" }, newImg, descLab), parts: { newImg, descLab } };
});

/** Something that a stage opens. What is still to come is marked. */
export class RebirthPreDescItem extends ItemRenderer<OpenedFeature, PartsOf<typeof preDescItemSkin>> {
  constructor() {
    super(preDescItemSkin);
  }

  protected override dataChanged({ text, isNew }: OpenedFeature): void {
    this.parts.descLab.text = text;
    this.parts.newImg.visible = isNew;
  }
}
