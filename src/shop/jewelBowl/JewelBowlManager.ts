import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { escapeMarkup } from "@/engine";
import { type GrowthFundStepVo, type GrowthFundVo, JBOWL_SEEN, type JBowlRecord, type JBowlTicketVo } from "./protocol";

/** While there are fewer records, tales from elsewhere follow them. */
const LEAST_RECORDS = 10;
const LEAST_BOSS_RECORDS = 20;

/** The newest record first. */
function withTales(records: string[], least: number, taleKey: string): string[] {
  const missing = sequence(Math.max(0, least - records.length), 1);
  return [...records.reverse(), ...missing.flatMap((number) => Language.find(`${taleKey}_${number}`) ?? [])];
}

/** The jewel bowl (`App.jewelbowl`): tickets, a bank, investments, growth funds and a shop. */
export class JewelBowlManager {
  /** The great prizes that were drawn, the oldest first. */
  jewelBowlList: readonly JBowlRecord[] = [];
  /** Those who have beaten the boss. */
  jBowlBossList: readonly string[] = [];
  readonly ticketInfo: JBowlTicketVo = { af: 0, tcinterest: 0, gtime: 0, interest: 0, sc: 0, numbers: [], boss: 0 };
  /** The player's own tickets are being opened. */
  isTicking = false;
  readonly growthFundDict: Record<number, GrowthFundVo> = {};
  readonly growthFundStepDict: Record<number, GrowthFundStepVo> = {};

  /** Whether the player has ever looked at the bowl. */
  get isClick(): boolean {
    return App.funny.checkHasClick(JBOWL_SEEN);
  }

  static get instance(): JewelBowlManager {
    return singleton(JewelBowlManager);
  }

  get isActived(): boolean {
    return this.ticketInfo.af > 0;
  }

  getJBowlRecordList(): string[] {
    const records = this.jewelBowlList.map(({ name, grade }) =>
      Language.getString("jewelbowl_record", escapeMarkup(name), Language.getString(`jewelbowl_grade_${grade}`)),
    );
    return withTales(records, LEAST_RECORDS, "jbowllist1");
  }

  getJBowlBossRecordList(): string[] {
    const records = this.jBowlBossList.map((name) => Language.getString("jewelbowl_boss_record", escapeMarkup(name)));
    return withTales(records, LEAST_BOSS_RECORDS, "jbowllist2");
  }

  getGrowthInfoByType(fund: number): GrowthFundVo | undefined {
    return this.growthFundDict[fund];
  }

  getGrowthStepInfoByType(fund: number): GrowthFundStepVo | undefined {
    return this.growthFundStepDict[fund];
  }
}
