/*
 * Shows all mails, with two buttons that act on the whole lot. A tap only sends a request; the
 * pushes that answer it change the model, and their events run updateView, which sets everything
 * again from App.email. The frame keeps no mail state of its own beyond what its parts show.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import type { PartsOf } from "@/engine";
import { EmailMsgProxy } from "../EmailMsgProxy";
import { ALL_DONE, MailOp } from "../protocol";
import { emailFrameSkin } from "./EmailFrame.skin";

export class EmailFrame extends BaseFrame<PartsOf<typeof emailFrameSkin>> {
  constructor(id: string) {
    super(id, emailFrameSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.takeAllBtn, () => EmailMsgProxy.receiveEmailAnnex(MailOp.TakeAll));
    this.onTap(this.parts.removeBtn, () => EmailMsgProxy.removeEmail(ALL_DONE));
    this.refreshOn([GEvent.EMAIL_LIST_UPDATE, GEvent.EMAIL_DETAIL_UPDATE, GEvent.DELETE_EMAIL], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { mails, emptyTip, removeBtn, takeAllBtn } = this.parts;
    const { emailArray } = App.email;
    // Copied, as the getter hands out the model's own array, which later pushes reorder in place.
    mails.items = [...emailArray];
    emptyTip.visible = emailArray.length === 0;
    takeAllBtn.enabled = emailArray.some(({ hasannex }) => hasannex);
    // ALL_DONE throws away the mails that are read and empty, so one such mail is enough.
    removeBtn.enabled = emailArray.some(({ isPending }) => !isPending);
  }
}
