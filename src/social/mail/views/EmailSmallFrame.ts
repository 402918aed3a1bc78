import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PartsOf } from "@/engine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { EmailMsgProxy } from "../EmailMsgProxy";
import { EmailVO } from "../EmailVO";
import { MailOp } from "../protocol";
import { emailSmallFrameSkin } from "./EmailSmallFrame.skin";

/** A single mail: its letter and its goods. It closes when the mail is gone. */
export class EmailSmallFrame extends BasePopFrame<PartsOf<typeof emailSmallFrameSkin>> {
  private mail = new EmailVO(0);
  /** The button that removes the mail takes the place of the one that takes its goods. */
  private readonly guard = new TapGuard();

  constructor() {
    super("EmailSmallFrame", emailSmallFrameSkin);
  }

  override preData(mail: EmailVO): void {
    this.mail = mail;
  }

  protected override initEvent(): void {
    const { eid } = this.mail;
    this.onTap(this.parts.takeBtn, () => this.guard.accept() && EmailMsgProxy.receiveEmailAnnex(MailOp.Take, eid));
    this.onTap(this.parts.removeBtn, () => this.guard.accept() && EmailMsgProxy.removeEmail(eid));
    this.refreshOn([GEvent.EMAIL_LIST_UPDATE, GEvent.EMAIL_DETAIL_UPDATE], this.updateView);
    this.addGevent(GEvent.DELETE_EMAIL, (eids) => {
      if (eids.includes(eid)) this.dispose();
    });
  }

  /** It opens at once, and fills in when its details come. */
  protected override initData(): void {
    if (!this.mail.requested) EmailMsgProxy.requestEmailDetal(this.mail.eid);
    this.updateView();
  }

  private updateView(): void {
    const { contentTxt, timeTxt, goodsList, goodsGroup, takeBtn, receivedImg, removeBtn } = this.parts;
    const { title, text, time, goods, hasannex } = this.mail;
    this.title = title;
    contentTxt.richText = text;
    timeTxt.text = DateUtil.formatDateBySec(time);
    goodsList.goods = goods;
    goodsList.claimed = !hasannex;
    goodsGroup.visible = goods.length > 0;
    takeBtn.visible = hasannex;
    removeBtn.visible = !hasannex;
    receivedImg.visible = goods.length > 0 && !hasannex;
  }
}
