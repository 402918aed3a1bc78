/*
 * Shows one kind of donation as a row: the item handed in and how many are held, what the guild
 * gains, what the donor earns, and a button to give. The row's data is just the kind; donationOf
 * looks up the rest from configuration whenever it is needed. Tapping the item shows where to get
 * it, and tapping the button either donates or, with none held, points to the item too.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { COVER, column, group, image, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { plainItem } from "@/widgets/items/BaseItemView";
import { goodsCount } from "@/widgets/items/GoodsCountView";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, smallPrimaryButton, spacing, valueText } from "@/widgets/theme";
import { DonationRequest } from "../protocol";
import { BUILD_POINTS, type DonationKind, donationOf } from "../rules";

const CARD = { width: 450, height: 104 };

const donateItemSkin = skin("FamilyDonateItem", () => {
  const backImg = image(COVER);
  const item = plainItem({ size: 68 });
  const heldTxt = valueText(ONE_LINE);
  // Item and count form one touch area, with touchThrough off so that the gaps between them take
  // the tap as well.
  const hotArea = column({ gap: 0, width: 78, touchThrough: false }, item, heldTxt);
  const kindTxt = qualityLabel({ bold: true });
  // The goods id is fixed here, so dataChanged sets only the count; for earnedView it has to set
  // both, as the goods depend on the kind.
  const builtView = goodsCount({ goodsId: BUILD_POINTS });
  const earnedView = goodsCount();
  const donateBtn = smallPrimaryButton("family_donate_give");
  const content = row(
    { left: spacing.md, right: spacing.md, top: 0, bottom: 0, gap: spacing.md },
    hotArea,
    column({ flex: 1, gap: spacing.xs }, kindTxt, row({ gap: spacing.sm, justify: "start" }, builtView, earnedView)),
    donateBtn,
  );
  return {
    root: group(CARD, backImg, content),
    parts: { backImg, item, heldTxt, hotArea, kindTxt, builtView, earnedView, donateBtn },
  };
});

/** A kind of donation: what is handed in, and what guild and donor have of it. */
export class FamilyDonateItem extends BaseItemRenderer<DonationKind, PartsOf<typeof donateItemSkin>> {
  /**
   * Belongs to this row alone, so a tap on one kind does not hold up another.
   */
  private readonly guard = new TapGuard();

  constructor() {
    super(donateItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.hotArea, this.showSources);
    this.onTap(this.parts.donateBtn, this.donate);
    // The held count changes with the bag and not with the row's data, so it has to be refreshed
    // on its own event.
    this.refreshOn([GEvent.GOODS_UPDATE]);
  }

  protected override dataChanged(kind: DonationKind): void {
    const donation = donationOf(kind);
    // A kind without configured values leaves the row as it stands.
    if (!donation) return;
    const { backImg, item, heldTxt, kindTxt, builtView, earnedView } = this.parts;
    const held = App.goods.getCountByTId(donation.item);
    backImg.source = `family_json.family_donate${kind}_png`;
    item.data = new GoodsInfo(donation.item, 1);
    // One item is handed in at a time, hence the 1: holding three gives "3/1" in Color.C, holding
    // none "0/1" in Color.D.
    heldTxt.set({ text: `${held}/1`, textColor: held > 0 ? Color.C : Color.D });
    // Kind 1 takes QUALITY_3; kinds 2 and 3 both take QUALITY_7.
    kindTxt.set({
      text: Language.getString(`family328_${kind}`),
      quality: kind === 1 ? GoodsQuality.QUALITY_3 : GoodsQuality.QUALITY_7,
    });
    builtView.goodsCount = donation.built;
    earnedView.set({ goodsId: donation.earned.tid, goodsCount: donation.earned.count });
  }

  private showSources(): void {
    // Kinds start at 1, so this test fails only when the row has no data.
    const donation = this.data && donationOf(this.data);
    if (donation) OutputAlert.showSources(donation.item);
  }

  private donate(): void {
    const donation = this.data && donationOf(this.data);
    if (!this.data || !donation) return;
    // The count comes first, so a tap with nothing to give opens the alert without troubling the
    // guard. With an item in hand, a tap that the guard turns down does nothing. The request
    // carries the kind, not the item.
    if (App.goods.getCountByTId(donation.item) === 0) OutputAlert.show(donation.item);
    else if (this.guard.accept()) App.socket.sendArgs(DonationRequest.donate, this.data);
  }
}
