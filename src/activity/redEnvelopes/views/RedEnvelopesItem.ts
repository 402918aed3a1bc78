/*
 * Draws one day's envelope as opened, missed, due or still to come, and opens the popup for the
 * one that is due. Each state is worked out afresh in dataChanged from the day, today's number and
 * the shared envelope data, so nothing is stored in the item. The red dot then serves as the state
 * that the tap handler asks.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import { CENTER, column, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, goldPill, ONE_LINE, redDot, stamp } from "@/widgets/theme";
import { isOpened } from "../rules";

const SIDE = 92;
/**
 * Both stamps start hidden in the same centred spot. They can share it because the conditions in
 * dataChanged exclude each other.
 */
const SEAL = { ...CENTER, scaleX: 0.72, scaleY: 0.72, visible: false };
/** These days bring more than the others, and the last one most. */
const MARKED_DAYS: Partial<Record<number, string>> = { 1: "envelope_more", 3: "envelope_more", 7: "envelope_most" };

const itemSkin = skin("RedEnvelopesItem", () => {
  const bgImg = image("redbaggift_json.red_envelopes_bag_png", { width: SIDE, height: SIDE });
  const receivedImg = stamp("envelope_opened", "jade", SEAL);
  const missedImg = stamp("envelope_missed", "grey", SEAL);
  const tipsTxt = caption(ONE_LINE);
  const tipsImg = goldPill({ left: -4, top: -4, height: 22, padding: [0, 6] }, tipsTxt);
  const redImg = redDot();
  const desc1Lab = caption({ ...ONE_LINE, textAlign: "center", width: SIDE });
  // Later children lie over earlier ones, so the stamps cover the picture, and the pill and the
  // dot stay on top.
  const bag = group({ width: SIDE, height: SIDE, touchThrough: false }, bgImg, receivedImg, missedImg, tipsImg, redImg);
  return {
    root: column({ align: "center", gap: 2 }, bag, desc1Lab),
    parts: { bgImg, receivedImg, missedImg, tipsTxt, tipsImg, redImg, desc1Lab },
  };
});

/** The envelope of a day. A tap on today's opens it. */
export class RedEnvelopesItem extends BaseItemRenderer<number, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    // The change of day matters as much as new envelope data: an unopened envelope turns from due
    // to missed without any message about it.
    this.refreshOn([GEvent.RED_ENVELOPES_UP, QVEvent.UPDATE_HOUR24]);
    this.onTap(this, () => {
      // The dot shows exactly when the day is today's and unopened, so testing it keeps the tap
      // and the picture in step. Changing when the dot shows also changes what can be tapped.
      if (this.parts.redImg.visible) void App.ui.showPopup("RedEnvelopesTips");
    });
  }

  protected override dataChanged(index: number): void {
    const { bgImg, receivedImg, missedImg, tipsTxt, tipsImg, redImg, desc1Lab } = this.parts;
    const day = index + 1;
    const today = DateUtil.getCreateDay();
    const wasOpened = isOpened(App.redEnvelopes.redEnvelopesInfo, day);
    const mark = MARKED_DAYS[day];
    // With today at 3 and only day 1 opened, day 1 gets the opened stamp, day 2 the missed one,
    // day 3 the dot, and day 4 none of them. Today's envelope is never missed, as it can still be
    // opened.
    receivedImg.visible = day <= today && wasOpened;
    missedImg.visible = day < today && !wasOpened;
    redImg.visible = day === today && !wasOpened;
    bgImg.alpha = receivedImg.visible || missedImg.visible ? 0.4 : 1;
    tipsImg.visible = mark !== undefined;
    // Renderers can be given another day, so the text is cleared for days without a mark.
    tipsTxt.text = mark ? Language.getString(mark) : "";
    desc1Lab.text = redImg.visible ? Language.getString("red_envelopes30") : Language.getString("red_envelopes14", day);
  }
}
