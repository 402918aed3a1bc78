/*
 * Answers when the newcomer trial runs and which packs it shows. The account's day count is held
 * against `trialDays()`, and the packs are looked up by line under `GOD_TRIAL_PACKS`; nothing is
 * cached here.
 */
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { DateUtil } from "@/core/utils/DateUtil";
import { singleton } from "@/core/utils/singleton";
import { GOD_TRIAL_PACKS, TrialLine, trialDays } from "./rules";

const PACKS_PER_LINE = 3;

/** The trial of a newcomer's first days (`App.gt`). */
export class GodTrialManager {
  static get instance(): GodTrialManager {
    return singleton(GodTrialManager);
  }

  /** Whether it still runs. */
  get isExit(): boolean {
    // The last day counts: with `trialDays()` at 7, day 7 gives true and day 8 false.
    return DateUtil.getCreateDay() <= trialDays();
  }

  get endSecond(): number {
    return DateUtil.getCreateDayEnd(trialDays());
  }

  get getDrawTemps(): GiftPackTemp[] {
    return IndulgenceGiftCate.instance.getTempByMasAndsontype(GOD_TRIAL_PACKS, TrialLine.Sale);
  }

  /**
   * At most the first three packs of the line, in the order of the lookup; `checkGodTrailRed`
   * relies on the last of them.
   */
  getIndulTemps(line: number): GiftPackTemp[] {
    return IndulgenceGiftCate.instance.getTempByMasAndsontype(GOD_TRIAL_PACKS, line).slice(0, PACKS_PER_LINE);
  }
}
