/*
 * Lays out the ten-day draw page and leaves the drawing itself to a DrawDesk, which takes the
 * single and tenfold buttons. The preview list of the luck template fills the page: its first
 * goods goes to the grand card, the others to the lanterns in order. The pity line is written when
 * the page gets its data and again on each LOTTERY_SKGM event.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { LuckType } from "@/draw/shared/protocol";
import { LotterySkgmEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { type DisplayObject, Ease, type PartsOf, Tween } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TEN_DAY_ODDS, TEN_DAY_TICKET } from "../protocol";
import { tenDaySkin } from "./TenDayDrawView.skin";

const SWING = { degrees: 4, ms: 1600, staggerMs: 130 };

/** Stays open when tickets run out. */
class TenDayDrawEffView extends LotterySkgmEffView {
  protected override readonly leavesWhenShort = false;
}

/** Ten lanterns with what they may hold, round the finest prize. */
export class TenDayDrawView extends BaseUI<PartsOf<typeof tenDaySkin>> {
  private readonly desk = new DrawDesk(this, { type: LuckType.TenDay, resultView: TenDayDrawEffView });

  constructor() {
    super("TenDayDrawView", tenDaySkin);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, helpBtn, sourceBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.onTap(helpBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, TEN_DAY_ODDS));
    this.onTap(sourceBtn, () => OutputAlert.showSources(TEN_DAY_TICKET));
    this.refreshOn([GEvent.LOTTERY_SKGM], this.updatePity);
  }

  protected override initData(): void {
    const { preview = "" } = TemplateManager.getLuckTemplete(LuckType.TenDay) ?? {};
    const [grand, ...others] = preview.split(",").map((tid) => new GoodsInfo(Number(tid), 1));
    const { grandCard, lanterns } = this.parts;
    if (grand) grandCard.data = grand;
    for (const [index, lantern] of lanterns.entries()) {
      // A lantern past the end of the preview list gets undefined here, as it has no goods to
      // show.
      lantern.parts.goodsView.data = others[index];
      // Each swing is a looping tween, so it is started only where the display setting passes this
      // check.
      if (App.gamesetting.isHigher(DisplayQuality.Middle)) swing(lantern, index);
    }
    this.updatePity();
    this.desk.showNext();
  }

  private updatePity(): void {
    this.parts.pityTxt.richText = Language.getString("td_5", App.td.getLastCount());
  }
}

/**
 * Both legs take equally long and the second ends where the first began, so the loop has no jump.
 * Every further lantern is 130 ms slower per leg: index 0 takes 1600 ms and index 9 takes 2770 ms,
 * so they drift out of step.
 */
function swing(lantern: DisplayObject, index: number): void {
  // Neighbours lean opposite ways at the start: even indexes begin at -4 degrees, odd ones at 4.
  const side = index % 2 ? -1 : 1;
  Tween.get(lantern.set({ rotation: -SWING.degrees * side }), { loop: true })
    .to({ rotation: SWING.degrees * side }, SWING.ms + index * SWING.staggerMs, Ease.sineInOut)
    .to({ rotation: -SWING.degrees * side }, SWING.ms + index * SWING.staggerMs, Ease.sineInOut);
}
