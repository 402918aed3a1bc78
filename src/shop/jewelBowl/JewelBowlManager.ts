import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import type { GrowthFundStepVo, GrowthFundVo, JBowlRecord, JBowlTicketVo } from "./protocol";

const LEAST_RECORDS = 10;

/** The jewel bowl (`App.jewelbowl`): tickets, a bank, investments, growth funds and a shop. */
export class JewelBowlManager {
  /** The great prizes that were drawn, the oldest first. */
  jewelBowlList: readonly JBowlRecord[] = [];
  readonly ticketInfo: JBowlTicketVo = { af: 0, tcinterest: 0, gtime: 0, interest: 0, sc: 0, numbers: [] };
  /** The player's own tickets are being opened. */
  isTicking = false;
  /** The player has looked at the bowl since login. */
  isClick = false;
  readonly growthFundDict: Record<number, GrowthFundVo> = {};
  readonly growthFundStepDict: Record<number, GrowthFundStepVo> = {};

  static get instance(): JewelBowlManager {
    return singleton(JewelBowlManager);
  }

  get isActived(): boolean {
    return this.ticketInfo.af > 0;
  }

  /** The newest first, followed by tales from elsewhere while there are few. */
  getJBowlRecordList(): string[] {
    const records = this.jewelBowlList.map(({ name, grade }) =>
      Language.getString("jewelbowl_record", name, Language.getString(`jewelbowl_grade_${grade}`)),
    );
    const missing = sequence(Math.max(0, LEAST_RECORDS - records.length), 1);
    return [...records.reverse(), ...missing.flatMap((number) => Language.find(`jbowllist1_${number}`) ?? [])];
  }

  getGrowthInfoByType(fund: number): GrowthFundVo | undefined {
    return this.growthFundDict[fund];
  }

  getGrowthStepInfoByType(fund: number): GrowthFundStepVo | undefined {
    return this.growthFundStepDict[fund];
  }
}
