import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { Slot } from "@/core/features/Slot";
import { ClockManager } from "@/core/time/ClockManager";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";

/** What the watcher needs of the card systems. */
export interface CardStars {
  /** The stars of the card that this goods is a piece of: 0 before activation, −1 for a card that nobody knows. */
  getGoodsUpStarGrade(tid: number): number;
  modelUpStar(star: number): number;
  calculCostUpstar(star: number, baseCount: number, quality: number): number;
}

export const cardStarsSlot = new Slot<CardStars>("card stars");

const GATHER_MS = 500;
const LAST_QUIET_CHAPTER = 3;
const MODEL_CARDS = [149, 153, 159, 170, 174, 194, 236, 240, 241, 242, 253, 336, 346, 360, 379, 400];
const SINGLE_PIECE_CARDS = [247, 389];
/** A draw presents these itself, once its results have played. */
const SHOWN_AFTER_DRAWS = [149, 247];

/** Presents an appearance as soon as the player has gathered enough of its pieces. */
export class PieceWatcher {
  /** Found while a draw held the presentations back; the draw reads and empties it. */
  needShowTips: { temp: UpgradeTemp; masType: number }[] = [];
  /** The goods ids whose first presentation has been queued. */
  readonly hasPlayList: number[] = [];
  private paramsIds: Set<number> | undefined;
  private isHeld = false;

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
    const stackIds = this.paramsIds ?? [];
    const cards = cardStarsSlot.get();
    this.paramsIds = undefined;
    if (!cards || !App.common.showsChanges || App.playerVo.chapter <= LAST_QUIET_CHAPTER) return;
    for (const id of stackIds) {
      const tid = App.goods.getGoodsInfoByGoodsId(id)?.tid;
      if (tid) this.check(tid, cards);
    }
  }

  private check(tid: number, cards: CardStars): void {
    const { masttype, sontype } = TemplateManager.getGoodsTempsById(tid) ?? {};
    const row = masttype && sontype ? UpgradeTempCate.getTempByParams(masttype, sontype, 1) : undefined;
    if (!row?.cost) return;
    const star = cards.getGoodsUpStarGrade(tid);
    if (App.goods.getCountByTId(tid) < piecesNeeded(row, star, cards)) return;

    if (!App.goods.showClipTip) {
      if (SHOWN_AFTER_DRAWS.includes(row.masType)) this.needShowTips.push({ temp: row, masType: row.masType });
      return;
    }
    if (star === 0 ? this.hasPlayList.includes(tid) : !App.goods.isMustPop) return;
    if (star === 0) this.hasPlayList.push(tid);
    App.aqueue.addAction(ShowAvatarAction, row.masType, row.sonType, 1, row.masType);
  }
}

function piecesNeeded({ masType, cost = "", qua = 0 }: UpgradeTemp, star: number, cards: CardStars): number {
  if (SINGLE_PIECE_CARDS.includes(masType)) return 1;
  if (MODEL_CARDS.includes(masType)) return cards.modelUpStar(star);
  return cards.calculCostUpstar(star, Number(cost.split(",")[1] ?? 1), qua);
}
