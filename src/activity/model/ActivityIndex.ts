import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { asNumberRows } from "@/core/config/configParsers";
import { ActivityType } from "./ActivityType";
import { activityTraits, hasTrait } from "./activityTraits";
import type { FunnyBagVo } from "./FunnyBagVo";
import type { FunnyVo } from "./FunnyVo";

const MiniClient = { WithoutDraws: 1, OwnCondition: 2 } as const;

/** The activity records and the general ways of finding one. Apart from look-ups by id and type, only present ones count. */
export class ActivityIndex {
  /** In the server's order. Ended activities stay, with `isExist` false. */
  readonly allList: FunnyVo[] = [];

  getFunnyVoById(id: number): FunnyVo | undefined {
    return this.allList.find((activity) => activity.id === id);
  }

  readonly getFunnyListById = (id: number) => this.getFunnyVoById(id);
  readonly findFunnyVoById = (id: string) => this.getFunnyVoById(Number(id));

  getFunnyListByType(type: number): FunnyVo[] {
    return this.allList.filter((activity) => activity.type === type);
  }

  getExistFunnyVoByType(type: number): FunnyVo | undefined {
    return this.allList.find((activity) => activity.type === type && activity.isExist);
  }

  /** The tabs of an entry group. Its rebates are listed apart. */
  getFunnyListByP5(group: number): FunnyVo[] {
    return this.present(({ p5, type }) => p5 === group && type !== ActivityType.Rebate);
  }

  getRebateFunnys(group: number): FunnyVo[] {
    return this.ofGroup(ActivityType.Rebate, group);
  }

  getFunnyByP5AndType(type: number, group: number): FunnyVo | undefined {
    return this.ofGroup(type, group)[0];
  }

  getLoginDayGiftListByP5(group: number): FunnyVo[] {
    return this.ofGroup(ActivityType.LoginWindow, group);
  }

  /** A holiday has an entry group to itself. */
  getHolidayFunnyListByP5(group: number): FunnyVo[] {
    return this.getFunnyListByP5(group);
  }

  getThemeWeekByType(week: number, type?: number): FunnyVo[] {
    return this.present((activity) => isOfThemeWeek(activity, week) && (!type || activity.type === type));
  }

  /** The server second at which the theme week next begins, where the server has announced that. */
  getThemeWeekNextTime(week: number): number | undefined {
    const starts = this.allList
      .filter((activity) => isOfThemeWeek(activity, week) && activity.startTime > App.clock.serverSecond)
      .map(({ startTime }) => startTime);
    return starts.length > 0 ? Math.min(...starts) : undefined;
  }

  /** The types with online-time tiers that are running. */
  getOnlineFunnyTypes(): number[] {
    return activityTraits.online.filter((type) => this.getExistFunnyVoByType(type));
  }

  getBannerOnlineBagData(type: number): FunnyBagVo | undefined {
    return hasTrait(type, "onlineBanner") ? this.getExistFunnyVoByType(type)?.bagList[0] : undefined;
  }

  get excluLotteryList(): FunnyVo[] {
    return this.getFunnyListByType(ActivityType.ExclusiveLottery);
  }

  /** The exclusive lottery in force. A `p4` holds one condition for the second mini client and one for the rest. */
  getCurrExLotFunnyVo(): FunnyVo | undefined {
    for (const activity of this.excluLotteryList.filter(({ isExist }) => isExist)) {
      if (!activity.p4) return activity;
      const { miniClientType } = App.platform;
      if (miniClientType === MiniClient.WithoutDraws) return undefined;
      const [type, value = 0] = asNumberRows(activity.p4)[miniClientType === MiniClient.OwnCondition ? 0 : 1] ?? [];
      if (type && checkReachByCondType(type, value)) return activity;
    }
    return undefined;
  }

  /** Makes the look-up of the present record of any of these types. */
  protected finder(...types: number[]): () => FunnyVo | undefined {
    return () => this.allList.find(({ type, isExist }) => isExist && types.includes(type));
  }

  protected ofTypes(...types: number[]): FunnyVo[] {
    return this.present(({ type }) => types.includes(type));
  }

  private ofGroup(type: number, group: number): FunnyVo[] {
    return this.present((activity) => activity.type === type && activity.p5 === group);
  }

  /** In display order. */
  private present(test: (activity: FunnyVo) => boolean): FunnyVo[] {
    return this.allList.filter((activity) => activity.isExist && test(activity)).sort((a, b) => a.sort - b.sort);
  }
}

function isOfThemeWeek({ type, p1 }: FunnyVo, week: number): boolean {
  return p1 === week && hasTrait(type, "themeWeek");
}
