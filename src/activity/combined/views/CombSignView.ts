/*
 * Shows the gifts of the days as tiles and sends a claim when a waiting one is tapped. Two numbers
 * decide the state of a tile: the player's count in `actData.p1`, which the line above the tiles
 * also shows, and the gift's own day, which `dayOf` reads from the tier's condition. The view only
 * hands over the tiers; each cell works out its marks from its tier whenever its data changes.
 */
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { CENTER, column, FILL, group, type PartsOf, skin, tileList } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  insetPanel,
  ONE_LINE,
  page,
  pill,
  redDot,
  slotHighlight,
  spacing,
  tick,
} from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { isClaimedOut } from "../../model/rules";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";

/**
 * Seven days make two rows, of four and three.
 */
const COLUMNS = 4;
const CELL = { width: 108, height: 128 } as const;
/**
 * The icon of the last day is larger, and its 88 still fits into the cell's width of 108.
 */
const ICON = { size: 72, last: 88 } as const;
const LAST_DAY = 7;

const cellSkin = skin("CombSignItem", () => {
  const itemView = goodsItem({ size: ICON.size });
  // The negative edges let the frame reach 4 beyond the icon on each side, so an icon of 72 gets a
  // frame of 80.
  const todayImg = slotHighlight({ left: -4, right: -4, top: -4, bottom: -4, visible: false });
  const redImg = redDot({ right: -6, top: -6, visible: false });
  const hasImg = tick({ ...CENTER, visible: false });
  const dayLab = caption({ ...ONE_LINE, width: CELL.width });
  const icon = group({ elastic: false }, itemView, todayImg, redImg, hasImg);
  return {
    root: column({ ...CELL, gap: spacing.xs, align: "center", justify: "center" }, icon, dayLab),
    parts: { itemView, todayImg, redImg, hasImg, dayLab },
  };
});

/** The gift of one day. */
class CombSignItem extends BaseItemRenderer<FunnyBagVo, PartsOf<typeof cellSkin>> {
  constructor() {
    super(cellSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      // Tested again at the tap, so a gift that is taken or still to come sends nothing.
      if (this.data && this.isDue(this.data)) FunnyMsgProxy.sendReceiveReward(this.data.id);
    });
  }

  /** A gift that waits is taken by a tap; any other shows its tip. */
  protected override dataChanged(tier: FunnyBagVo): void {
    const { itemView, todayImg, redImg, hasImg, dayLab } = this.parts;
    const day = dayOf(tier);
    const isTaken = isClaimedOut(tier);
    const isDue = this.isDue(tier);
    // While the gift is due, the icon and its children give up their touches, so the tap reaches
    // the cell's own handler. Only the first of the tier's goods is shown.
    itemView.set({ data: tier.rewardGoodsList[0], gray: isTaken, touchEnabled: !isDue, touchChildren: !isDue });
    if (day === LAST_DAY) itemView.size = ICON.last;
    // Only the gift whose day equals the count is framed, and only until it is taken. With a count
    // of 3 and gift 1 taken, gifts 2 and 3 have red dots, but just gift 3 has the frame.
    todayImg.visible = !isTaken && day === tier.activity.actData.p1;
    redImg.visible = isDue;
    hasImg.visible = isTaken;
    dayLab.text = Language.getString("red_envelopes14", StringUtil.getNumString(day));
  }

  private isDue(tier: FunnyBagVo): boolean {
    // The comparison is "at least" and not "equal", so a gift left on an earlier day can still be
    // taken later.
    return !isClaimedOut(tier) && tier.activity.actData.p1 >= dayOf(tier);
  }
}

/**
 * Stands below the class that uses it, which works because the cells call it only after the module
 * has run. A tier without a condition gets day 0.
 */
const dayOf = (tier: FunnyBagVo): number => tier.getConditionInfo()?.p1 ?? 0;

const signSkin = skin("CombSignView", () => {
  const banner = bannerView({ alignSelf: "center" });
  // Whoever joins late cannot come on all days.
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const daysLab = bodyText({ textAlign: "center" });
  const itemGroup = tileList({ renderer: CombSignItem, columns: COLUMNS, gap: spacing.sm });
  const time = group({ height: 30 }, pill(FILL, timeLab));
  return { root: page(banner, time, daysLab, insetPanel(itemGroup)), parts: { banner, timeLab, daysLab, itemGroup } };
});

/** The combined activity's gifts for coming, one a day. */
export class CombSignView extends ActivityView<PartsOf<typeof signSkin>> {
  constructor() {
    super("CombSignView", signSkin);
  }

  protected override updateView(activity: FunnyVo): void {
    const { banner, timeLab, daysLab, itemGroup } = this.parts;
    banner.funnyVo = activity;
    showTimeLeft(timeLab, activity);
    daysLab.richText = Language.getString("comb_signed", activity.actData.p1);
    // The cells receive the tiers themselves and reach the count through `tier.activity`, so the
    // list needs no further data.
    itemGroup.items = activity.bagList;
  }
}
