/*
 * A band carries news of a player's prize across the page, with a packet on it that can be tapped
 * open. Between follow and leave a timer keeps asking the server, and LSKGM_BARRAGE brings the
 * news to the data setter, which restarts the crossing. Whether a packet is open is read from the
 * gold draw's record, so LOTTERY_SKGM refreshes it.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { LuckType } from "@/draw/shared/protocol";
import { type Cancel, group, image, type PartsOf, skin, Tween } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { BarrageMsgProxy } from "@/social/barrage/BarrageMsgProxy";
import { AttentionOp } from "@/social/barrage/protocol";
import { scatterGoods } from "@/widgets/flying/scatterGoods";
import { onceTrue } from "@/widgets/kit/onceTrue";
import { outlinedText, pill } from "@/widgets/theme";
import { LuckMsgProxy } from "../LuckMsgProxy";
import { DRAW_COMMENTS, type LuckNews } from "../protocol";

/** News comes so often while the page is open, and takes so long to cross it. */
const ASK_EVERY_MS = 20_000;
const CROSSING_MS = 9000;
const PACKET = 28;
/** They burst out of a packet. */
const COINS = 6;

const barrageSkin = skin("LskgmBarrageLab", () => {
  const redBtn = image({ source: "lotteryskgm_json.lskgm_packet_png", width: PACKET, height: PACKET });
  const newsTxt = outlinedText({ wordWrap: false });
  const line = pill({ height: 34, x: 0 }, redBtn, newsTxt);
  return { root: group({ height: 34, touchThrough: true }, line), parts: { line, redBtn, newsTxt } };
});

/** Tells of another player's luck on a band that crosses the page, with a red packet to catch. */
export class LskgmBarrageLab extends BaseUI<PartsOf<typeof barrageSkin>> {
  private news: LuckNews | undefined;
  private stopAsking: Cancel | undefined;

  constructor() {
    super("LskgmBarrageLab", barrageSkin);
    this.parts.line.visible = false;
    // As the view's cleanup this stops the timer and tells the server, even if the owner has not
    // called leave.
    this.own(() => this.leave());
  }

  set data(news: LuckNews) {
    const { line, redBtn, newsTxt } = this.parts;
    // Has to be set before isOpened is read below, which looks the packet up by this id.
    this.news = news;
    newsTxt.richText = newsText(news);
    redBtn.visible = !this.isOpened;
    // In a view 600 wide, a band of 200 goes from 600 to -200, so it starts and ends fully out of
    // sight. Its width depends on the text, which is therefore set first.
    line.set({ visible: newsTxt.richText !== "", x: this.width });
    // An earlier crossing would go on moving the band, and its last call would hide the new text
    // too soon.
    Tween.removeTweens(line);
    Tween.get(line)
      .to({ x: -line.width }, CROSSING_MS)
      .call(() => line.set({ visible: false }));
  }

  protected override initEvent(): void {
    this.onTap(this.parts.redBtn, this.grab);
    this.addGevent(GEvent.LSKGM_BARRAGE, (news) => this.set({ data: news }));
    this.refreshOn([GEvent.LOTTERY_SKGM], () => this.parts.redBtn.set({ visible: !this.isOpened }));
  }

  /** Each time it is said again, the server answers with the latest news. */
  follow(): void {
    // A running timer is kept, so repeated calls do not stack intervals.
    if (this.stopAsking) return;
    const ask = () => BarrageMsgProxy.attentionFrame(AttentionOp.Follow, DRAW_COMMENTS);
    this.stopAsking = ClockManager.setInterval(ask, this, ASK_EVERY_MS);
    ask();
  }

  leave(): void {
    // Without a running timer nothing is sent, so the cleanup may safely follow an explicit leave.
    if (!this.stopAsking) return;
    this.stopAsking();
    this.stopAsking = undefined;
    BarrageMsgProxy.attentionFrame(AttentionOp.Leave, DRAW_COMMENTS);
  }

  private get record() {
    return App.lottery.skgmInfo[LuckType.Gold];
  }

  private get isOpened(): boolean {
    return Boolean(this.news && this.record?.brps?.[this.news.id]);
  }

  private grab(): void {
    if (!this.news) return;
    // The count is checked first: at 0, or without a record, even an opened packet gets this tip
    // and not the next one.
    if ((this.record?.brpc ?? 0) <= 0) showTip("lottery42");
    else if (this.isOpened) showTip("lottery28");
    else {
      const { id } = this.news;
      // The place is read when the coins fly, not at the tap, because the band moves on meanwhile.
      // With the band at 300 they burst at 328.
      const scatter = () => scatterGoods(this, Currency.gold, { x: this.parts.line.x + PACKET, y: 0 }, COINS);
      LuckMsgProxy.openRedPacket(id);
      // Newer news may have taken its place.
      this.own(onceTrue([GEvent.LOTTERY_SKGM], () => Boolean(this.record?.brps?.[id]), scatter));
    }
  }
}

/** A name that a player typed is shown as typed. */
export function newsText({ n, t }: LuckNews): string {
  // Goods without a template give an empty text, for which the data setter keeps the band hidden.
  const template = TemplateManager.getGoodsTempsById(t);
  if (!template) return "";
  const { qua, name } = template;
  const color = GoodsQuality.getColorStringByQuality(qua);
  // The result is set as rich text, so markup in the player's name must be escaped. The quality
  // picks both the colour and the wording.
  return Language.getString("lottery41", escapeMarkup(n), color, Language.getString(`lottery43_${qua}`), name);
}
