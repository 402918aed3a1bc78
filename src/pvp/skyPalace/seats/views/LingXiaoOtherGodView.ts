import { LingXiaoMasterView } from "./LingXiaoMasterView";
import { seatWay } from "./seatTexts";

/** A seat that another mode gives away: nobody is challenged for it here. */
export class LingXiaoOtherGodView extends LingXiaoMasterView {
  protected override readonly help = "LINGXIAO_GUILD_SEAT";

  constructor(seat: number) {
    super(seat, "LingXiaoOtherGodView");
  }

  protected override updateView(): void {
    super.updateView();
    const { timeTxt, challengeGroup, descTxt } = this.parts;
    timeTxt.visible = challengeGroup.visible = false;
    descTxt.richText = seatWay(this.seat);
  }
}
