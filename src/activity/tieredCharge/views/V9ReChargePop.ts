/*
 * Lists the packs that belong to one amount paid and lets the player claim one of them. The amount
 * given on opening is the only thing kept; at the start and after every user update the activity,
 * the tier and its packs are looked up again from it. Each pack then becomes a claim row, whose
 * claim sends the tier's id together with the pack's.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bodyText, colors, cssColor } from "@/widgets/theme";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import { isClaimedOut } from "../../model/rules";
import { V9_PACK_TYPE } from "../rules";

const v9PopSkin = skin("V9ReChargePop", () => {
  const conditionLab = bodyText({ textAlign: "center" });
  const packList = claimList({ height: 440, flex: undefined });
  const frameGroup = popGroup("recharge28", conditionLab, packList);
  return { root: frameGroup, parts: { frameGroup, conditionLab, packList } };
});

/** The packs of one tier, of which the player takes one. It opens with the amount that the tier asks for. */
export class V9ReChargePop extends BasePopFrame<PartsOf<typeof v9PopSkin>> {
  /**
   * Set by preData and serves as the key to the tier, so it has to be in place before the first
   * update.
   */
  private amount = 0;

  constructor() {
    super("V9ReChargePop", v9PopSkin);
  }

  override preData(amount: number): void {
    this.amount = amount;
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FUNNY_USER_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const activity = App.funny.getExistFunnyVoByType(ActivityType.TieredCharge);
    // Two tiers with the same amount could not be told apart here: the first would be shown for
    // both.
    const tier = activity?.bagList.find((bag) => bag.getConditionInfo()?.value === this.amount);
    // When the activity is gone or no tier asks for this amount, the popup keeps what it last
    // showed.
    if (!activity || !tier) return;
    const paid = activity.actData.p1;
    const color = cssColor(paid >= this.amount ? colors.gain : colors.warning);
    const packs = IndulgenceGiftCate.instance.getTempByMasAndsontypeOfP4(
      V9_PACK_TYPE,
      tier.getConditionInfo()?.p1 ?? 0,
    );
    this.parts.conditionLab.richText = Language.getString("recharge27", color, paid, this.amount);
    this.parts.packList.entries = packs.map((pack) => optionOf(tier, pack, paid >= this.amount));
  }
}

/**
 * Payment and claiming belong to the tier, while being open belongs to the pack. With 120 paid
 * towards a tier of 100, an open pack counts as reached and a closed one does not. Once the tier
 * is claimed out, that is passed on for all its packs alike.
 */
function optionOf(tier: FunnyBagVo, pack: GiftPackTemp, isPaid: boolean): ClaimEntry {
  const isOpen = isGPackCanShowByTemp(pack, false);
  return {
    state: claimStateOf(isPaid && isOpen, isClaimedOut(tier)),
    title: pack.name ?? "",
    note: isOpen ? "" : pack.desc,
    rewards: App.goods.getGoodsListByPreId(pack.preview ?? ""),
    claimKey: "recharge29",
    // The pack's own condition is asked again here, so a closed pack answers with a tip and sends
    // no request.
    claim: () => (isOpen ? FunnyMsgProxy.sendReceiveReward(tier.id, null, pack.tid) : showTip("turnup090")),
  };
}
