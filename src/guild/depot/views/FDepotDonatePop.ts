/*
 * Shows the equipment that the player can spare, adds up the points for what is chosen and sends
 * the donation. The choice lives in App.fdepot.sectDonateArr, not in the window: the cells write
 * it and dispatch SECTDEPOT_DONATESELECT, upon which the points are counted anew. A change of the
 * equipment bag rebuilds the cells, and their ticks are restored from those ids.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sumOf } from "@/core/utils/lists";
import { FILL, group, type PartsOf, scroller, skin, tileList } from "@/engine";
import { padCells } from "@/items/bag/views/cells";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, footer, insetPanel, primaryButton } from "@/widgets/theme";
import { FamilyDepotMsgProxy } from "../FamilyDepotMsgProxy";
import { depotRoom, donationPoints } from "../rules";
import { FDepotDonateItem } from "./FDepotDonateItem";

const COLUMNS = 5;
const LEAST_CELLS = 20;

const donateSkin = skin("FDepotDonatePop", () => {
  const goodsList = tileList({ renderer: FDepotDonateItem, columns: COLUMNS, gap: 8, lineGap: 8, justify: "center" });
  const pointsTxt = bodyText({ textAlign: "center" });
  const okBtn = primaryButton("family210");
  const frameGroup = popGroup(
    "family210",
    caption("family_depot_donate_hint", { textAlign: "center" }),
    insetPanel(group({ height: 380 }, scroller(FILL, goodsList))),
    pointsTxt,
    footer(okBtn),
  );
  return { root: frameGroup, parts: { frameGroup, goodsList, pointsTxt, okBtn } };
});

/** Lets the player choose spare equipment for the depot. */
export class FDepotDonatePop extends BasePopFrame<PartsOf<typeof donateSkin>> {
  constructor() {
    super("FDepotDonatePop", donateSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.donate);
    this.refreshOn([GEvent.EQUIP_BAG_UPDATE], this.showGoods);
    this.refreshOn([GEvent.SECTDEPOT_DONATESELECT], this.showPoints);
  }

  protected override initData(): void {
    // Has to come before showGoods, which takes the ticks from this list; a choice left from an
    // earlier opening would show again.
    App.fdepot.sectDonateArr = [];
    this.showGoods();
  }

  /** What improves on the worn pieces is not offered. */
  private get spares() {
    // A piece that is worth no points is left out as well.
    return App.goods
      .getGoodsListByBagType(BagType.Equipment)
      .filter((piece) => donationPoints(piece.tid) > 0 && !App.goods.isWorthWearing(piece));
  }

  private showGoods(): void {
    const { sectDonateArr } = App.fdepot;
    // The padding cells are null, so they carry no goods and are never selected.
    this.parts.goodsList.items = padCells(this.spares, LEAST_CELLS, COLUMNS).map((goodsInfo) => ({
      goodsInfo,
      isSelect: goodsInfo !== null && sectDonateArr.includes(goodsInfo.id),
    }));
    this.showPoints();
  }

  /** A chosen piece may have been smelted since, as play goes on behind the window. */
  private get chosen() {
    return this.spares.filter(({ id }) => App.fdepot.sectDonateArr.includes(id));
  }

  private showPoints(): void {
    // Counts the chosen pieces that are still spare, not the raw ids, so a piece that has left the
    // bag adds no points.
    const points = sumOf(this.chosen, ({ tid }) => donationPoints(tid));
    this.parts.pointsTxt.richText = Language.getString("family_depot_points", points);
  }

  private donate(): void {
    const { fdepot, family } = App;
    // The request takes no arguments, so the stale ids must be gone from the shared list before it
    // is sent and before the count is compared.
    fdepot.sectDonateArr = this.chosen.map(({ id }) => id);
    // Room for 50 with 48 pieces lying there leaves 2 places: a choice of 3 is refused as a whole,
    // and the tip names the 2. A guild level without a known room counts as 0, and the tip never
    // shows a negative number.
    const places = (depotRoom(family.familyInfo.g ?? 0) ?? 0) - fdepot.sectGoodsIdList.length;
    if (fdepot.sectDonateArr.length === 0) showTip("family_depot_choose");
    else if (fdepot.sectDonateArr.length > places) showTip("family_depot_full", Math.max(0, places));
    else FamilyDepotMsgProxy.donate();
  }
}
