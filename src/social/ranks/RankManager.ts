import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { singleton } from "@/core/utils/singleton";
import type { GloriousInfo, GloriousList, LastPlace, LoginPlace } from "./protocol";
import type { OwnPlace, RankRecord, RankStep, RankVO } from "./RankVO";
import { rankModeOf } from "./rankModes";
import { areaOfStep, maxPlace, OPEN_END, type PlaceArea, placesOf, rewardKey, type StepEnds } from "./rankSteps";
import { CROSS_TITLES, TITLES, VIP_TITLES } from "./rankTitles";

type TypeKey = string | number;

/** Of a step without an end, as many places are listed even if nobody holds them. */
const PLACES_SHOWN = 10;

/** Every ranking list that the server has sent (`App.rank`). It knows the modes by what they register. */
export class RankManager {
  /** The list that the open view works on; the look-ups without a type read it. */
  rankType: TypeKey = "";
  selectBtn = 0;
  /** The lists that were asked for before there was one. */
  reqDict: Record<string, 1> = {};
  /** The lists whose first place the player has worshipped today. */
  worship: Record<string, number> = {};
  readonly glorious_info: Record<string, GloriousInfo> = {};
  readonly gloriousList_info: Record<string, GloriousList> = {};
  readonly loginRankInfo: Record<string, LoginPlace[]> = {};
  /** The player's own places of the last period, in the lists where he had one. */
  lastPlaces: Record<string, LastPlace> = {};

  readonly _generalRankDic: Record<string, unknown> = {};
  readonly _equipInfo: Record<string, unknown> = {};
  readonly firstPlaces: Record<string, unknown> = {};

  readonly appelIdDic = TITLES;
  readonly crossAppelIdDic = CROSS_TITLES;
  /** The titles of charging, whose picture chat and friend rows show. */
  readonly rankAppellDict: Readonly<Record<number, true>> = Object.fromEntries(
    VIP_TITLES.map((name) => [StaticData[name], true]),
  );

  private readonly _rankDict = new Map<string, RankRecord>();
  private readonly _lastRankDict = new Map<string, RankRecord>();

  static get instance(): RankManager {
    return singleton(RankManager);
  }

  add(record: RankRecord): void {
    this._rankDict.set(record.type, record);
  }

  addLast(record: RankRecord): void {
    this._lastRankDict.set(record.type, record);
  }

  getData(type: TypeKey): RankRecord | undefined {
    return this._rankDict.get(String(type));
  }

  getLastData(type: TypeKey): RankRecord | undefined {
    return this._lastRankDict.get(String(type));
  }

  forgetRequests(): void {
    this.reqDict = {};
  }

  // The list of `rankType`

  getRankData(): RankRecord | undefined {
    return this.getData(this.rankType);
  }

  getRankDataByLv(place: number): RankVO | undefined {
    return this.getRankData()?.list[place - 1];
  }

  getAllRankDatas(): { step: number; rank: number }[] {
    return this.ends.map((_, index) => ({ step: index + 1, rank: this.getRankAreaByStep(index + 1)[0] ?? 0 }));
  }

  getRankAreaByStep(step: number): PlaceArea {
    return areaOfStep(this.ends, step);
  }

  getRankDatasByIndex(step: number): { rank: number }[] {
    return this.placesIn(this.getRankAreaByStep(step));
  }

  /** A row for each place. An area without an end stops where the list does. */
  placesIn([first = 0, last = first]: PlaceArea): { rank: number }[] {
    const held = Math.max(first + PLACES_SHOWN - 1, this.getRankData()?.list.length ?? 0);
    return placesOf([first, last === OPEN_END ? held : last]).map((rank) => ({ rank }));
  }

  getMaxRank(): number {
    return maxPlace(this.ends);
  }

  private get ends(): StepEnds {
    return rankModeOf(this.rankType)?.rewards?.ends ?? [];
  }

  // Any list

  getRankOrderTxt(type: TypeKey, record: OwnPlace | undefined): string {
    const order = record?.order ?? 0;
    if (order <= 0) return Language.getString("public042");
    const max = maxPlace(rankModeOf(type)?.rewards?.ends ?? []) || order;
    return order > max ? Language.getString("southrelic67", max) : Language.getString("rank88", order);
  }

  /** The reward steps of a list. */
  getRankSteps(type: TypeKey): RankStep[] {
    return stepsOf(rankModeOf(type)?.rewards?.ends ?? [], this.getData(type) ?? { type: String(type) });
  }

  /** The reward steps of an activity, whose tiers name the last place that they reward. */
  getRankListByBagData(tiers: readonly { sort: number; totalFinish: number }[], vo: RankStep["vo"]): RankStep[] {
    const inOrder = [...tiers].sort((a, b) => a.sort - b.sort);
    return stepsOf(
      inOrder.map(({ totalFinish }) => totalFinish),
      vo,
    );
  }

  getRankWorShipStatus(type: TypeKey): boolean {
    return Boolean(this.worship[type]);
  }

  getGloriousCanGet(type: TypeKey, value: number): boolean {
    const info = this.glorious_info[type];
    return info !== undefined && info.score >= value && !info.got.includes(value);
  }

  getGloriousGetStatus(type: TypeKey, value: number): boolean {
    return this.glorious_info[type]?.got.includes(value) ?? false;
  }

  getAppellIdByType(type: TypeKey): number {
    return this.appelIdDic[type] ?? 0;
  }

  getCrossAppellIdByType(type: TypeKey): number {
    return this.crossAppelIdDic[type] ?? 0;
  }

  getLoginRank(key: TypeKey): LoginPlace[] | undefined {
    return this.loginRankInfo[key];
  }

  // The last period

  getLastIndex(type: TypeKey): number {
    return this.lastPlaceOf(type)?.place ?? OPEN_END;
  }

  /** Whether the reward has been claimed, or there is none. */
  getRewardStatus(type: TypeKey): boolean {
    return this.lastPlaceOf(type)?.claimed ?? true;
  }

  getRewardList(type: TypeKey, place: number, season = rankModeOf(type)?.season?.()): GoodsInfo[] {
    const rewards = rankModeOf(type)?.rewards;
    const key = rewards && rewardKey(rewards, place, season);
    return key ? App.goods.getGoodsListByPreId(key) : [];
  }

  /** What the player's place of the last period has earned. */
  getLastRewards(type: TypeKey): GoodsInfo[] {
    return this.getRewardList(type, this.getLastIndex(type), this.lastPlaceOf(type)?.season);
  }

  getIsNeedOpen(type: TypeKey): boolean {
    return !this.getRewardStatus(type) && this.getLastRewards(type).length > 0;
  }

  private lastPlaceOf(type: TypeKey): LastPlace | undefined {
    return rankModeOf(type)?.lastPlace?.() ?? this.lastPlaces[type];
  }
}

function stepsOf(ends: StepEnds, vo: RankStep["vo"]): RankStep[] {
  return ends.map((_, index) => {
    const [si = 0, ei = si] = areaOfStep(ends, index + 1);
    return { step: index + 1, si, ei, vo };
  });
}
