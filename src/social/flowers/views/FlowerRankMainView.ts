import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { Component, column, type PartsOf, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { outlinedText, smallPrimaryButton } from "@/widgets/theme";
import { WorldRankView } from "../../ranks/kit/WorldRankView";
import type { Contributor } from "../../ranks/protocol";
import type { RankType } from "../../ranks/RankType";
import type { RankVO } from "../../ranks/RankVO";
import { flowerChecks } from "../flowerChecks";
import { FlowerRankMainItem } from "./FlowerRankMainItem";

const SIDES = [
  { left: 0, top: 150 },
  { right: 0, top: 150 },
];

const contributorSkin = skin("FlowerContributor", () => {
  const head = headView({ size: 60 });
  const nameTxt = outlinedText({ textAlign: "center" });
  return { root: column({ width: 96, gap: 2, align: "center" }, head, nameTxt), parts: { head, nameTxt } };
});

/** One of the two who share the most flowers with the first place. */
class FlowerContributor extends Component<PartsOf<typeof contributorSkin>> {
  constructor() {
    super(contributorSkin);
  }

  set data(contributor: Contributor | undefined) {
    const { head, nameTxt } = this.parts;
    head.player = contributor ?? { hfrm: 1 };
    head.alpha = contributor ? 1 : 0.5;
    nameTxt.text = contributor
      ? Language.getString("flowerrank_23", contributor.name, StringUtil.formatNumber_6(contributor.score))
      : Language.getString("rank10");
  }
}

/** One list of the flower event. */
export class FlowerRankMainView extends WorldRankView {
  private readonly contributors = SIDES.map((place) => new FlowerContributor().set(place));

  constructor(type: RankType) {
    super(type, FlowerRankMainItem);
  }

  protected override initView(): void {
    const { stage } = this.parts;
    for (const contributor of this.contributors) stage.addChild(contributor);
    const sendBtn = stage.addChild(smallPrimaryButton("flower_send", { name: "bouquetBtn", left: 0, top: 0 }));
    this.onTap(sendBtn, () => SwitchHelps.openFlowerSendPop());
    bindRedPoint(sendBtn, flowerChecks.checkFlowerSendPR, [GEvent.GOODS_UPDATE, GEvent.FUNNY_TEMP_UPDATE]);
  }

  protected override showFirst(first: RankVO | undefined): void {
    super.showFirst(first);
    for (const [index, contributor] of this.contributors.entries()) contributor.data = first?.rankBoss?.[index];
  }
}
