/*
 * Draws one box of the achievement track from its place and the player's progress. Setting index
 * or selected stores the value and redraws at once, so their order does not matter. Progress is
 * read from App.godsplane and not stored, so the owner must call refresh when it changes.
 */
import { App } from "@/core/App";
import { alter, Component, FILL, group, image, type PartsOf, skin } from "@/engine";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { redDot, slotHighlight } from "@/widgets/theme";
import { achievementArt, BOX_SIDE } from "../achievementArt";
import { isBigBox } from "../rules";

const SMALL = { horizontalCenter: 0, bottom: 18, width: 56, height: 56 } as const;
/**
 * Replaces just the size in state box2; the centring and the bottom edge from SMALL stay, so big
 * and small boxes stand on one line.
 */
const BIG = { width: 76, height: 76 };

const itemSkin = skin("PlanesAchvItem", () => {
  const bgImg = image(FILL);
  const boxImg = image({ ...SMALL });
  const selectImg = slotHighlight({ ...FILL, visible: false });
  const boxNum = pictureNumber({ font: NumberFont.Level, horizontalCenter: 0, bottom: 2 });
  const redImg = redDot({ right: 4, top: 4, visible: false });
  return {
    root: group({ width: BOX_SIDE, height: BOX_SIDE, touchThrough: false }, bgImg, selectImg, boxImg, boxNum, redImg),
    parts: { bgImg, boxImg, selectImg, boxNum, redImg },
    states: { box2: [alter(boxImg, BIG)] },
  };
});

/** A box of the track. Once it is taken, only its lit ground is left. */
export class PlanesAchvItem extends Component<PartsOf<typeof itemSkin>> {
  private place = 0;
  private isChosen = false;

  constructor() {
    super(itemSkin);
  }

  /** From 0. */
  get index(): number {
    return this.place;
  }

  set index(box: number) {
    this.place = box;
    this.refresh();
  }

  set selected(selected: boolean) {
    this.isChosen = selected;
    this.refresh();
  }

  refresh(): void {
    const { bgImg, boxImg, selectImg, boxNum, redImg } = this.parts;
    const { godsplane } = App;
    // getAchvIndex counts the boxes taken, so at 7 the places 0 to 6 are passed and place 7 is
    // next.
    const isPassed = this.place < godsplane.getAchvIndex();
    const isBig = isBigBox(this.place);
    // The empty state restores the small size when an item is given another place. Places 4, 9 and
    // 14 are big.
    this.currentState = isBig ? "box2" : "";
    bgImg.source = achievementArt.ground(isPassed ? "light" : "gray");
    boxImg.set({ source: achievementArt.box(isBig ? "big" : "small"), visible: !isPassed });
    selectImg.visible = this.isChosen && !isPassed;
    // Places count from 0, the shown numbers from 1.
    boxNum.text = this.place + 1;
    redImg.visible = !isPassed && godsplane.getAchvCanDraw(this.place);
  }
}
