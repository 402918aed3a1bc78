import { BaseSkgmFightItem } from "../../frame/views/BaseSkgmFightItem";
import { BaseSkgmFightView } from "../../frame/views/BaseSkgmFightView";
import { TALENT_EVENTS, talentChecks } from "../redPoints";

class SkgTalentTopItem extends BaseSkgmFightItem {
  protected override readonly dotEvents = TALENT_EVENTS;

  protected override checkRedPoint(slot: number): boolean {
    return talentChecks.checkSKMTopItemRed5(slot);
  }
}

export class SkgTalentPositionView extends BaseSkgmFightView {
  constructor() {
    super("SkgTalentPositionView", SkgTalentTopItem);
  }
}
