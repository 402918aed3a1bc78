import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { escapeMarkup } from "@/engine";
import type { FairyPvpInfo } from "./protocol";
import { changePrice, fightOffer } from "./rules";

const RECORDS_SHOWN = 10;

/** Wandering, and whom one meets there (`App.yunyou`). */
export class YunyouManager {
  readonly fairyPvpInfo: FairyPvpInfo = {
    list: [],
    demon: false,
    dscore: 0,
    index: 0,
    count: 0,
    countTime: 0,
    recovery: [0, 0, 0],
    refreshed: 0,
    bought: 0,
    new_all_count: 0,
    leaderMet: false,
  };
  /** On the frame clock, when opponents were last changed. It outlives the screen. */
  refreshTime = Number.NEGATIVE_INFINITY;
  /** What others have met with, in the order of arrival. */
  readonly yyEventList: string[] = [];

  static get instance(): YunyouManager {
    return singleton(YunyouManager);
  }

  /** The fights left. */
  getYunyouNum(): number {
    return this.fairyPvpInfo.count;
  }

  get fairyRecoverTime(): FairyPvpInfo["recovery"] {
    return this.fairyPvpInfo.recovery;
  }

  getCountTime(): number {
    return this.fairyPvpInfo.countTime;
  }

  getYunyouRefreshPrice(): number | undefined {
    return changePrice(this.fairyPvpInfo);
  }

  /** What has been bought today, what can be, and the price of one; empty when no more is sold. */
  getYunyouBuyConf(): number[] {
    const offer = fightOffer(this.fairyPvpInfo);
    return offer ? [offer.bought, offer.most, offer.price] : [];
  }

  /** A line arrives as a list: the winner, the loser and the score. */
  addRecord(line: string): void {
    const [winner, loser, score]: unknown[] = JSON.parse(line);
    const names = [winner, loser].map((name) => escapeMarkup(String(name)));
    this.yyEventList.push(Language.getString("yunyou_record", ...names, Number(score)));
    this.yyEventList.splice(0, this.yyEventList.length - RECORDS_SHOWN);
  }

  /** In rich text, the newest first. Sayings of the road fill up a short list. */
  getYYEventList(): string[] {
    const records = this.yyEventList.toReversed();
    const sayings = sequence(Math.max(0, RECORDS_SHOWN - records.length), 1);
    return [...records, ...sayings.flatMap((number) => Language.find(`yunyoulist${number}`) || [])];
  }
}
