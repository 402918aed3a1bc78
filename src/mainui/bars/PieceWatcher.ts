import { App } from "@/core/App";
import { SetPart, SHAN_HAI_CARDS, SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { Slot } from "@/core/features/Slot";
import { GApp } from "@/core/GApp";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { MINUTE_SECONDS, MS_PER_SECOND } from "@/core/time/units";
import { CardCopyAction } from "../notices/CardCopyAction";
import { FoundCardAction } from "../notices/FoundCardAction";

/** What the watcher needs of the card systems. */
export interface CardStars {
  /** The stars of the card that this goods is a piece of: 0 before activation, −1 for a card that nobody knows. */
  getGoodsUpStarGrade(tid: number): number;
  /** Whether the player may wear the card's look: the first one of a system comes with its growth. */
  isWearable(card: UpgradeTemp): boolean;
  /** How many copies the star after this one takes. */
  copiesNeeded(card: UpgradeTemp, star: number): number;
  /** Whether an owned card can gain a star now, by its system's own rule. */
  canRaise(card: UpgradeTemp): boolean;
}

export const cardStarsSlot = new Slot<CardStars>("card stars");

const GATHER_MS = 500;
/** Loot brings a first copy every other minute once the growth systems are open. */
const SHOW_PAUSE_MS = 10 * MINUTE_SECONDS * MS_PER_SECOND;
const LAST_QUIET_CHAPTER = 3;
const SET_PARTS: readonly number[] = Object.values(SetPart);
/** A draw presents these itself, once its results have played. */
const SHOWN_AFTER_DRAWS: readonly number[] = [SHIKIGAMI_CARDS, SHAN_HAI_CARDS];

/** A card whose pieces suffice. */
interface Found {
  tid: number;
  row: UpgradeTemp;
  star: number;
  isNews: boolean;
  /** Whether another copy is good for something. Cards may be found before their system opens. */
  canGrow: boolean;
}

/**
 * Tells of cards as soon as the player has gathered enough of their pieces. The first copy of a card is presented over
 * the whole screen, though of several within minutes only the rarer ones; any other gets a banner.
 */
export class PieceWatcher {
  /** Found while a draw held the presentations back; the draw reads and empties it. */
  needShowTips: { temp: UpgradeTemp; masType: number }[] = [];
  /** The goods ids of the cards whose first copy has been told of. */
  readonly hasPlayList: number[] = [];
  private paramsIds: Set<number> | undefined;
  private isHeld = false;
  private lastShow = { at: Number.NEGATIVE_INFINITY, quality: 0 };

  /** Stacks that change within half a second of the first are looked at together. */
  note(stackIds: readonly number[]): void {
    if (!this.paramsIds) ClockManager.setTimeout(this.__checkClipEnough, this, GATHER_MS);
    this.paramsIds = new Set([...(this.paramsIds ?? []), ...stackIds]);
  }

  /** A boss's loot waits for the end of the fight, whose drops and last words a show would cover. */
  holdWhile(isFighting: boolean): void {
    const resumes = this.isHeld && !isFighting;
    this.isHeld = isFighting;
    if (resumes) ClockManager.setTimeout(this.__checkClipEnough, this, GATHER_MS);
  }

  private __checkClipEnough(): void {
    if (this.isHeld) return;
    const stackIds = [...(this.paramsIds ?? [])];
    const cards = cardStarsSlot.get();
    this.paramsIds = undefined;
    if (!cards || !App.common.showsChanges || App.playerVo.chapter <= LAST_QUIET_CHAPTER) return;
    const tids = new Set(stackIds.flatMap((id) => App.goods.getGoodsInfoByGoodsId(id)?.tid ?? []));
    const found = [...tids].flatMap((tid) => this.find(tid, cards) ?? []);
    if (App.goods.showClipTip) this.announce(found);
    else this.keepForDraw(found);
  }

  private find(tid: number, cards: CardStars): Found | undefined {
    const { masttype, sontype, fucjumpid } = TemplateManager.getGoodsTempsById(tid) ?? {};
    const row = masttype && sontype ? UpgradeTempCate.getTempByParams(masttype, sontype, 1) : undefined;
    if (!row?.cost || SET_PARTS.includes(row.masType)) return undefined;
    const star = cards.getGoodsUpStarGrade(tid);
    const needed = cards.copiesNeeded(row, star);
    const canRaise = star > 0 && cards.canRaise(row);
    if (!canRaise && App.goods.getCountByTId(tid) < needed) return undefined;
    const isKnown = this.hasPlayList.includes(tid) || (App.goods.broughtAlong.get(tid) ?? 0) >= needed;
    const isNews = star === 0 ? !isKnown && !cards.isWearable(row) : App.goods.isMustPop;
    const canActivate = star === 0 && TaskHelp.whyClosed(fucjumpid ?? 0) === undefined;
    return { tid, row, star, isNews, canGrow: canActivate || canRaise };
  }

  private keepForDraw(found: readonly Found[]): void {
    const shown = found.filter(({ row }) => SHOWN_AFTER_DRAWS.includes(row.masType));
    this.needShowTips.push(...shown.map(({ row }) => ({ temp: row, masType: row.masType })));
  }

  private deservesShow({ qua = 0 }: UpgradeTemp, star: number): boolean {
    return star > 0 || qua > this.lastShow.quality || GApp.timer - this.lastShow.at >= SHOW_PAUSE_MS;
  }

  private announce(found: readonly Found[]): void {
    const [rarest] = found
      .filter(({ row, star, isNews }) => isNews && this.deservesShow(row, star))
      .sort((a, b) => (b.row.qua ?? 0) - (a.row.qua ?? 0));
    const copies = found.filter((card) => card !== rarest && card.canGrow);
    this.hasPlayList.push(...found.filter(({ star, isNews }) => star === 0 && isNews).map(({ tid }) => tid));
    if (rarest) {
      const { masType, sonType, qua = 0 } = rarest.row;
      this.lastShow = { at: GApp.timer, quality: qua };
      App.aqueue.addAction(FoundCardAction, masType, sonType, 1, masType);
    }
    if (copies.length > 0) App.aqueue.addAction(CardCopyAction, copies.map(wordsFor));
  }
}

function wordsFor({ tid, star }: Found): string {
  const { name = "", qua = 0 } = TemplateManager.getGoodsTempsById(tid) ?? {};
  const key = star === 0 ? "card_copy_activates" : "card_copy_raises";
  return Language.getString(key, GoodsQuality.getColorStringByQuality(qua), name);
}
