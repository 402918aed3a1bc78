/*
 * Turns the server's mail pushes into changes of the model in App.email, announces them by events,
 * and sends the player's mail requests. A push passes through merge or remove before its event, so
 * listeners read a model that is already up to date. The requests leave the model as it is until a
 * push answers them.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { EmailVO } from "./EmailVO";
import { type MailDetail, MailPush, type MailRecord, MailRequest } from "./protocol";

export class EmailMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(MailPush.all, (mails) => {
      const kept = this.merge(mails, false);
      // Taken after the merge, and removed before arrange, which would give a mail missing from
      // kept the place 0.
      const gone = App.email.emailArray.map(({ eid }) => eid).filter((eid) => !kept.includes(eid));
      if (gone.length > 0) this.remove(gone);
      App.email.arrange(kept);
      DispatcherManager.dispatch(GEvent.EMAIL_LIST_UPDATE);
    });
    this.listen(MailPush.some, (mails) => {
      this.merge(mails, false);
      DispatcherManager.dispatch(GEvent.EMAIL_LIST_UPDATE);
    });
    this.listen(MailPush.details, (details) => {
      DispatcherManager.dispatch(GEvent.EMAIL_DETAIL_UPDATE, this.merge(details, true));
    });
    this.listen(MailPush.deleted, (mails) => this.remove(mails.map(({ eid }) => eid)));
  }

  static requestEmailDetal(eid: number): void {
    App.socket.sendArgs(MailRequest.open, null, eid);
  }

  static receiveEmailAnnex(op: number, eid?: number, rest?: null): void {
    App.socket.sendArgs(MailRequest.take, op, eid, rest);
  }

  static removeEmail(eid: number): void {
    App.socket.sendArgs(MailRequest.remove, eid);
  }

  /** Mails new to the model end up in front, the last of the push first. */
  private merge(mails: readonly (MailRecord | MailDetail)[], requested: boolean): number[] {
    return mails.map((entry) => {
      // A known record is reused, since an open popup holds it and has to see the change.
      const mail = App.email.getEmailInfoByEid(entry.eid) ?? new EmailVO(entry.eid);
      this.oto(entry, mail);
      mail.requested = requested;
      App.email.addEmailInfo(mail);
      return entry.eid;
    });
  }

  private remove(eids: readonly number[]): void {
    // This deletes while it filters, so the event names only the ids that the model knew.
    const removed = eids.filter((eid) => App.email.deleteEmailInfo(eid));
    DispatcherManager.dispatch(GEvent.DELETE_EMAIL, removed);
  }
}
