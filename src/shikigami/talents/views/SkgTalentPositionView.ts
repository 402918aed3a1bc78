import { BaseSkgmFightView } from "../../frame/views/BaseSkgmFightView";
import { ElementFightItem } from "../../frame/views/ElementFightItem";
import { TALENT_EVENTS, talentChecks } from "../redPoints";

class SkgTalentTopItem extends ElementFightItem {
  protected override readonly dotEvents = TALENT_EVENTS;

  protected override checkRedPoint(slot: number): boolean {
    return talentChecks.checkSKMTopItemRed5(slot);
  }
}

/** The slots of the talent skills, which can be learnt in closed ones too. */
export class SkgTalentPositionView extends BaseSkgmFightView {
  constructor() {
    super("SkgTalentPositionView", SkgTalentTopItem);
  }

  protected override checkChange(): boolean {
    return true;
  }
}
