/*
 * Draws one mail as a row with its title, its date and a picture of what it brings. Each change of
 * data sets all the varying parts again, so a row given another mail keeps nothing of the last.
 * The first of the goods decides the picture, and the dot follows isPending.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, image, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, redDot, rowPlate, spacing, stamp } from "@/widgets/theme";
import type { EmailVO } from "../EmailVO";

const ICON_SIZE = 64;

const emailRowSkin = skin("EmailGoodsItemRenderer", () => {
  // As large as the item, since just one of the two is visible at a time.
  const letterImg = image("email_json.email_letter_png", { width: ICON_SIZE, height: ICON_SIZE });
  const item = plainItem({ size: ICON_SIZE });
  const titleTxt = heading();
  const timeTxt = caption();
  const receivedImg = stamp("mail_received", "grey");
  const dot = redDot();
  const root = rowPlate(letterImg, item, column({ flex: 1, gap: spacing.xs }, titleTxt, timeTxt), receivedImg, dot);
  return { root, parts: { letterImg, item, titleTxt, timeTxt, receivedImg, dot } };
});

/** A mail in the list. A tap opens it. */
export class EmailGoodsItemRenderer extends BaseItemRenderer<EmailVO, PartsOf<typeof emailRowSkin>> {
  constructor() {
    super(emailRowSkin);
  }

  protected override initEvent(): void {
    // A row that holds no mail ignores the tap.
    this.onTap(this, () => this.data && void App.ui.showPopup("EmailSmallFrame", this.data));
  }

  protected override dataChanged(mail: EmailVO): void {
    const { letterImg, item, titleTxt, timeTxt, receivedImg, dot } = this.parts;
    const [first] = mail.goods;
    titleTxt.text = mail.title;
    timeTxt.text = DateUtil.formatDateBySec(mail.time);
    letterImg.visible = !first;
    item.visible = Boolean(first);
    item.data = first && GoodsInfo.of(first);
    // The goods getter takes no notice of hasannex, so a mail with annex1 set and hasannex false
    // gets the stamp, while one without goods does not.
    receivedImg.visible = Boolean(first) && !mail.hasannex;
    dot.visible = mail.isPending;
  }
}
