/*
 * Puts the flower controls and the two main contributors of the first place on the stage of a
 * world rank page. `initView` attaches them once; `showFirst` refreshes the contributors whenever
 * the base class hands over the first place. The buttons lead to the sending popup, the gift
 * frame, the sources of flowers and the help, and the first two carry the same dots that are
 * combined for the tabs.
 */
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { helpButton, smallButton, smallPrimaryButton } from "@/widgets/theme";
import { WorldRankView } from "../../ranks/kit/WorldRankView";
import type { RankType } from "../../ranks/RankType";
import type { RankVO } from "../../ranks/RankVO";
import { giftsDot, sendDot } from "../flowerChecks";
import { flowerOf } from "../rules";
import { FlowerContributor } from "./FlowerContributor";
import { FlowerRankMainItem } from "./FlowerRankMainItem";

/**
 * The order counts: the left side shows entry 0 of `rankBoss`, the right side entry 1.
 */
const SIDES = [
  { left: 0, top: 150 },
  { right: 0, top: 150 },
];

/** One list of the flower event. */
export class FlowerRankMainView extends WorldRankView {
  private readonly contributors = SIDES.map((place) => FlowerContributor.besideFirst().set(place));

  constructor(type: RankType) {
    super(type, FlowerRankMainItem);
  }

  protected override initView(): void {
    const { stage } = this.parts;
    for (const contributor of this.contributors) stage.addChild(contributor);
    const sendBtn = stage.addChild(smallPrimaryButton("flower_send", { name: "bouquetBtn", left: 0, top: 0 }));
    this.onTap(sendBtn, () => SwitchHelps.openFlowerSendPop());
    const giftBtn = stage.addChild(smallButton("flowerrank_25", { name: "giftBtn", right: 0, top: 52 }));
    this.onTap(giftBtn, () => void App.ui.open("FlowerGiftFrame"));
    bindRedPoint(giftBtn, giftsDot.check, giftsDot.events);
    const sourceBtn = stage.addChild(smallButton("flowerrank_26", { name: "sourceBtn", right: 0, top: 104 }));
    this.onTap(sourceBtn, this.showSources);
    const helpBtn = stage.addChild(helpButton({ left: 106, top: 2 }));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "FLOWER_RANK"));
    bindRedPoint(sendBtn, sendDot.check, sendDot.events);
  }

  /** How to come by flowers. */
  private showSources(): void {
    // Uses the first tier as it stands in `bagList`. Without an activity or tiers there is nothing
    // to look up, and the tap does nothing.
    const [plainest] = App.funny.getFlowerMainVo()?.bagList ?? [];
    if (plainest) OutputAlert.showSources(flowerOf(plainest).tid);
  }

  protected override showFirst(first: RankVO | undefined): void {
    super.showFirst(first);
    // Tells a list that has not arrived from one without a first place: both give no `first`, but
    // only the second may say that nobody is there.
    const isKnown = App.rank.getData(this.rankType) !== undefined;
    for (const [index, contributor] of this.contributors.entries()) {
      contributor.show(first?.rankBoss?.[index], isKnown);
    }
  }
}
