import { App } from "@/core/App";
import { DateUtil } from "@/core/utils/DateUtil";
import { singleton } from "@/core/utils/singleton";
import { TierStatus } from "../model/protocol";
import type { RedEnvelopesInfo } from "./protocol";
import { ENVELOPE_DAYS, GIFTS_FOR_CASH, isOpened, totalAmount } from "./rules";

/** The red envelopes of a newcomer's first week (`App.redEnvelopes`). */
export class RedEnvelopesManager {
  redEnvelopesInfo: RedEnvelopesInfo = {};
  /** Today's envelope is to come up by itself, or has. */
  hasRedBagPop = false;

  static get instance(): RedEnvelopesManager {
    return singleton(RedEnvelopesManager);
  }

  /** The gifts of the one-yuan activity that have been reached. */
  get getReceiveCount(): number {
    const { oneYuanInfo } = App.funny;
    if (!oneYuanInfo?.isProcessing) return 0;
    return oneYuanInfo.bagList.slice(0, GIFTS_FOR_CASH).filter(({ status }) => status !== TierStatus.Unmet).length;
  }

  /** Today's envelope has not been opened yet. */
  get isDue(): boolean {
    const today = DateUtil.getDayNumber2();
    return today > 0 && !isOpened(this.redEnvelopesInfo, today);
  }

  /** The midnight after which no more envelopes can be opened. */
  get endSecond(): number {
    return DateUtil.getCreateDayEnd(ENVELOPE_DAYS.length);
  }

  get canCashOut(): boolean {
    const { xjhbm, xjhbc } = this.redEnvelopesInfo;
    return Boolean(xjhbm) && !xjhbc && totalAmount(this.redEnvelopesInfo) > 0;
  }
}
