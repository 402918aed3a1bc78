import { noticeText } from "@/core/common/notices";
import type { ServerNotice } from "@/core/common/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { MailAnnex } from "./MailAnnex";
import { mailTextKey, mailTitleKey } from "./protocol";

/** One mail. Open views hold the record, which later pushes change in place. */
export class EmailVO extends MailAnnex {
  key = "";
  subject = "";
  time = 0;
  read = false;
  hasannex = false;
  args?: ServerNotice["args"];
  /** Its details have come since the last list that carried it. */
  requested = false;

  constructor(readonly eid: number) {
    super();
  }

  get title(): string {
    return Language.getString(mailTitleKey(this.key), this.subject);
  }

  /** Rich text; empty until the details have come. */
  get text(): string {
    return this.args ? noticeText({ key: mailTextKey(this.key), args: this.args }) : "";
  }

  get goods(): GoodsAmount[] {
    const slots = [
      [this.annex1, this.count1],
      [this.annex2, this.count2],
      [this.annex3, this.count3],
      [this.annex4, this.count4],
    ];
    return slots.flatMap(([tid, count = 1]) => (tid ? [{ tid, count }] : []));
  }

  /** It still wants something of the player. */
  get isPending(): boolean {
    return this.hasannex || !this.read;
  }
}
