/*
 * Offers the single gift of the older first recharge. The skin puts a picture, a description, the
 * rewards and a claim button into one column. On opening, the rewards are set once, and the button
 * is then drawn from App.frcharge again after each FIRST_CHARGE_INFO, so a payment or a claim
 * shows without reopening.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, group, image, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimButton } from "@/widgets/kit/ClaimButton";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bodyText, insetPanel } from "@/widgets/theme";
import { FirstRechargeMsgProxy } from "../FirstRechargeMsgProxy";
import { acceptFirstCharge } from "../offerFirstCharge";
import { FIRST_CHARGE_GIFT } from "../protocol";

/**
 * Used for the group and its background alike, to keep them the same size.
 */
const STAGE = { width: 430, height: 253 } as const;

const firstChargePopSkin = skin("FirstChargePopFrame", () => {
  const dataGroup = rewardStrip();
  const getBtn = claimButton({ alignSelf: "center" });
  const frameGroup = popGroup(
    "first_charge_title",
    group(
      STAGE,
      image("firstcharge2_json.fc2_stage_png", STAGE),
      image("firstcharge2_json.fc2_gift_png", CENTER),
      image("firstcharge2_json.fc2_slogan_png", { left: 12, top: 12 }),
    ),
    bodyText("first_gift_desc", { textAlign: "center" }),
    insetPanel(dataGroup),
    getBtn,
  );
  return { root: frameGroup, parts: { frameGroup, dataGroup, getBtn } };
});

/** The older offer of the first recharge: a single gift for any amount. */
export class FirstChargePopFrame extends BasePopFrame<PartsOf<typeof firstChargePopSkin>> {
  constructor() {
    super("FirstChargePopFrame", firstChargePopSkin);
  }

  protected override initData(): void {
    // The rewards come from a fixed preview key and don't depend on the player, so updateView
    // leaves them alone.
    this.parts.dataGroup.goods = previewGoods(FIRST_CHARGE_GIFT);
    this.refreshOn([GEvent.FIRST_CHARGE_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // firstChargeDay holds the second at which the gift was taken, not a count of days, so it is
    // only compared with 0. Paid and not taken gives true and false, which is the case for a
    // claim.
    const { firstChargeMoney, firstChargeDay } = App.frcharge;
    this.parts.getBtn.show({
      state: claimStateOf(firstChargeMoney > 0, firstChargeDay > 0),
      claim: () => FirstRechargeMsgProxy.sendGetGift(),
      go: acceptFirstCharge,
    });
  }
}
