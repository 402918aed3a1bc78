import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DateUtil } from "@/core/utils/DateUtil";
import { singleton } from "@/core/utils/singleton";
import { GOD_TRIAL_PACKS, TrialLine } from "./rules";

const PACKS_PER_LINE = 3;

/** The trial of a newcomer's first days (`App.gt`). */
export class GodTrialManager {
  static get instance(): GodTrialManager {
    return singleton(GodTrialManager);
  }

  /** Whether it still runs. */
  get isExit(): boolean {
    return DateUtil.getCreateDay() <= this.days;
  }

  get endSecond(): number {
    return DateUtil.getCreateDayEnd(this.days);
  }

  get getDrawTemps(): GiftPackTemp[] {
    return IndulgenceGiftCate.instance.getTempByMasAndsontype(GOD_TRIAL_PACKS, TrialLine.Sale);
  }

  getIndulTemps(line: number): GiftPackTemp[] {
    return IndulgenceGiftCate.instance.getTempByMasAndsontype(GOD_TRIAL_PACKS, line).slice(0, PACKS_PER_LINE);
  }

  private get days(): number {
    return Number(TemplateManager.getConfigValue("GOD_TRIAL_TIME") ?? 0);
  }
}
