import { FILL, Group, image } from "@/engine";
import { zhenFaPicture } from "../zhenFaArt";

/** The last of the small nodes stands for the break. */
const BREAK = 9;
const MARK_MARGIN = -5;

/** A stage between two breaks of a formation: a trigram of the circle, or one of the beads below it. */
export class StageNode extends Group {
  private readonly markImg = this.addChild(
    image({ left: MARK_MARGIN, right: MARK_MARGIN, top: MARK_MARGIN, bottom: MARK_MARGIN }),
  );
  private readonly picture = this.addChild(image(FILL));

  constructor(
    private readonly kind: "b" | "s",
    private readonly place: number,
    side: number,
  ) {
    super();
    this.set({ width: side, height: side });
    this.markImg.source = zhenFaPicture(place === BREAK ? "zf_sel_3" : "zf_sel_4");
  }

  /** The stage after the last one that is done is marked. */
  show(done: number): void {
    const { kind, place } = this;
    this.picture.source = zhenFaPicture(`zf_${done >= place ? "light" : "gray"}_${kind}_${place}`);
    this.markImg.visible = place === done + 1;
  }
}
