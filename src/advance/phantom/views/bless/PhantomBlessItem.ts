/*
 * Draws one step of the blessing path from three inputs: its index, whether it is selected, and
 * how many steps the model counts as passed. Both setters redraw at once, but the item listens to
 * no events, so its owner has to call `refresh` or set the index again after the model moves on.
 */
import { App } from "@/core/App";
import { alter, Component, FILL, group, image, type PartsOf, skin } from "@/engine";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { slotHighlight } from "@/widgets/theme";
import { STEPS_PER_PAGE } from "../../blessing";
import { phantomArt } from "../../phantomArt";

const itemSkin = skin("PhantomBlessItem", () => {
  const bgImg = image(FILL);
  const boxImg = image({ horizontalCenter: 0, bottom: 16, source: phantomArt("bless_box") });
  const selImg = slotHighlight({ left: -2, right: -2, top: -8, bottom: -2, visible: false });
  const stepNum = pictureNumber({ font: NumberFont.Level, horizontalCenter: 0, bottom: 2 });
  return {
    root: group({ width: 74, height: 66, touchThrough: false }, bgImg, boxImg, selImg, stepNum),
    parts: { bgImg, boxImg, selImg, stepNum },
    states: { box2: [alter(boxImg, { source: phantomArt("bless_bigbox"), bottom: 14 })] },
  };
});

/** A step of the blessing, with its box until it is passed. Every tenth one is a big one. */
export class PhantomBlessItem extends Component<PartsOf<typeof itemSkin>> {
  private _index = 0;
  private _selected = false;

  constructor() {
    super(itemSkin);
  }

  get index(): number {
    return this._index;
  }

  set index(index: number) {
    this._index = index;
    this.refresh();
  }

  get selected(): boolean {
    return this._selected;
  }

  set selected(selected: boolean) {
    this._selected = selected;
    this.refresh();
  }

  refresh(): void {
    const { bgImg, boxImg, selImg, stepNum } = this.parts;
    // Indexes start at 0 and the model's count is of passed steps: with 3 passed, steps 0 to 2 are
    // light and step 3 is the first one ahead.
    const isAhead = this._index >= App.phd.god.getBlessIndex();
    // The last step of a page gets the big box; with ten to a page those are indexes 9, 19 and so
    // on.
    this.currentState = this._index % STEPS_PER_PAGE === STEPS_PER_PAGE - 1 ? "box2" : "";
    bgImg.source = phantomArt(isAhead ? "bless_gray" : "bless_light");
    boxImg.visible = isAhead;
    // A passed step shows no highlight, though it stays selected.
    selImg.visible = isAhead && this._selected;
    stepNum.text = this._index + 1;
  }
}
