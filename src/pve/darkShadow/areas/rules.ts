import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber, asNumberRows } from "@/core/config/configParsers";
import { MINUTE_SECONDS } from "@/core/time/units";
import { sequence } from "@/core/utils/lists";
import { type CampTemp, CampType, campsOfType } from "../../campaign/camps";
import { templatePower } from "../../modes/floors/rules";
import { CAMP_CHAPTERS, type ShadowInfo } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** Pairs of condition type and value; any of them lets the player activate the dark shadow. */
    HARMONY_CIRCLES_OPEN: number[][];
    /** The seconds between two challenges of the king. */
    HARMONY_CIRCLE_CONFIG: number;
  }
}
ConfigManager.instance.define("HARMONY_CIRCLES_OPEN", asNumberRows);
ConfigManager.instance.define("HARMONY_CIRCLE_CONFIG", asNumber);

/** The preview keys of what the activation gives, and a victory over the king and a defeat. */
export const ACTIVATION_GOODS = "472_1";
export const duelGoods = (won: boolean): string => `dsa_king_${won ? 1 : 2}`;
export const floorGoods = ({ sp1 }: CampTemp, floor: number): string => `dsa_camp_${sp1}_${floor}`;

export const floorsOf = ({ sp2 }: CampTemp): number => Number(sp2 ?? 0);

export const activationConditions = (): number[][] =>
  ConfigManager.instance.getDataByName("HARMONY_CIRCLES_OPEN") ?? [];

export const canActivate = (isReached: (type: number, value: number) => boolean): boolean =>
  activationConditions().some(([type = 0, value = 0]) => isReached(type, value));

/** The server second from which the king can be challenged again. */
export const nextChallenge = ({ ct }: Pick<ShadowInfo, "ct">): number =>
  ct && ct + (ConfigManager.instance.getDataByName("HARMONY_CIRCLE_CONFIG") ?? 0);

export const emptyShadow = (): ShadowInfo => ({ io: 0, ct: 0, pd: {}, lgt: {} });

export const shadowCamps = (): CampTemp[] => campsOfType(CampType.DarkShadow);

/** A player's camps, as the record tells them. The client and the server read it by the same rules. */
export class ShadowCamps<Info extends ShadowInfo = ShadowInfo> {
  constructor(
    readonly dsaInfo: Info,
    private readonly second: () => number,
  ) {}

  /** The floors of a camp that are behind the player. */
  getCampChapter(campId: number): number {
    return this.dsaInfo.pd[campId] ?? 0;
  }

  getCampByChapter(chapter: number): CampTemp | undefined {
    return shadowCamps().find(({ sp1 }) => Number(sp1) === chapter);
  }

  isCleared(camp: CampTemp): boolean {
    return this.getCampChapter(camp.mapid) >= floorsOf(camp);
  }

  /** Whether the camp of the chapter before is cleared. There is none before the first. */
  checkCampCanEnter(chapter: number): boolean {
    const before = this.getCampByChapter(chapter - 1);
    return before !== undefined && this.isCleared(before);
  }

  /** Whether the player has come as far as a chapter's camp. */
  isReached(chapter: number): boolean {
    return chapter === 1 || this.checkCampCanEnter(chapter);
  }

  /** How many of the camps are cleared. */
  getHmChapterPro(): number {
    return sequence(CAMP_CHAPTERS, 2).filter((chapter) => this.checkCampCanEnter(chapter)).length;
  }

  /** The power that the next floor asks for; the last one stays. */
  neededPower(camp: CampTemp): number {
    return templatePower(camp, Math.min(this.getCampChapter(camp.mapid) + 1, floorsOf(camp)));
  }

  getReceiveTime(campId: number): number {
    return this.dsaInfo.lgt[campId] ?? 0;
  }

  /** What waits at a cleared camp: nothing before the least time, and no more after the longest. */
  getGoodsCount(camp: CampTemp): number {
    if (!camp.sp7 || this.getCampChapter(camp.tid) === 0 || !this.isCleared(camp)) return 0;
    const [least = 0] = numbersOf(camp.sp7);
    const gathered = this.getGatheredTime(camp);
    if (gathered < least) return 0;
    return Math.floor(Number(camp.sp8 ?? 0) * Math.floor(gathered / MINUTE_SECONDS));
  }

  /** From when on a camp gathers anew if it is emptied now. A piece that is not finished yet goes on growing. */
  getNextStart(camp: CampTemp): number {
    const paid = Math.ceil(this.getGoodsCount(camp) / Number(camp.sp8 ?? 1)) * MINUTE_SECONDS;
    return this.second() - Math.max(0, this.getGatheredTime(camp) - paid);
  }

  private getGatheredTime({ tid, sp7 }: CampTemp): number {
    const [, most = 0] = numbersOf(sp7);
    return Math.min(most, this.second() - this.getReceiveTime(tid));
  }
}
