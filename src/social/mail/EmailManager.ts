import { GoodsUtils } from "@/core/goods/GoodsUtils";
import { singleton } from "@/core/utils/singleton";
import type { EmailVO } from "./EmailVO";

/** The player's mails (`App.email`). */
export class EmailManager {
  allEmailDic: Record<number, EmailVO> = {};
  private readonly list: EmailVO[] = [];

  static get instance(): EmailManager {
    return singleton(EmailManager);
  }

  /** Newest first. */
  get emailArray(): readonly EmailVO[] {
    return this.list;
  }

  getEmailInfoByEid(eid: number): EmailVO | undefined {
    return this.allEmailDic[eid];
  }

  addEmailInfo(mail: EmailVO | undefined): void {
    if (!mail) return;
    this.allEmailDic[mail.eid] = mail;
    if (!this.list.includes(mail)) this.list.unshift(mail);
  }

  /** The last of a whole list is the newest, though some may have been heard of before it came. */
  arrange(eids: readonly number[]): void {
    const places = new Map(eids.map((eid, place) => [eid, place]));
    this.list.sort((a, b) => (places.get(b.eid) ?? 0) - (places.get(a.eid) ?? 0));
  }

  deleteEmailInfo(eid: number): EmailVO | undefined {
    const mail = this.allEmailDic[eid];
    if (!mail) return undefined;
    delete this.allEmailDic[eid];
    this.list.splice(this.list.indexOf(mail), 1);
    return mail;
  }

  /** How many kinds of goods wait in the mails, by the bag that they would go to. */
  getTotalCountByBagType(): Map<number, number> {
    const counts = new Map<number, number>();
    for (const { tid } of this.list.flatMap((mail) => (mail.hasannex ? mail.goods : []))) {
      const bag = GoodsUtils.getNbtypeByTid(tid);
      if (bag) counts.set(bag, (counts.get(bag) ?? 0) + 1);
    }
    return counts;
  }
}
