import { App } from "@/core/App";
import { SHAN_HAI_CARDS, SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { parseGoodsList } from "@/core/goods/goodsList";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import type { DisplayObject } from "@/engine";
import { MainToolBar } from "@/mainui/bars/MainToolBar";
import { cardStarsSlot } from "@/mainui/bars/PieceWatcher";

/** Whether the player now holds what it takes to have this card for the first time. */
function isComplete(card: UpgradeTemp): boolean {
  const cards = cardStarsSlot.get();
  const [piece] = parseGoodsList(card.cost);
  if (!cards || !piece || cards.getGoodsUpStarGrade(piece.tid) !== 0) return false;
  return App.goods.getCountByTId(piece.tid) >= cards.copiesNeeded(card, 0);
}

/** Presents the cards that a draw has completed, one by one, while its view lasts. */
export function presentNewCards(view: DisplayObject, done: () => void): void {
  const { needShowTips, hasPlayList } = MainToolBar.instance.pieces;
  let index = 0;
  const next = (): void => {
    if (view.disposed) return;
    const found = needShowTips[index];
    index++;
    if (!found) {
      done();
      return;
    }
    const { temp, masType } = found;
    const [piece] = parseGoodsList(temp.cost);
    if (!piece || hasPlayList.includes(piece.tid)) {
      next();
      return;
    }
    hasPlayList.push(piece.tid);
    const showKind = masType === SHAN_HAI_CARDS ? masType : SHIKIGAMI_CARDS;
    if (isComplete(temp)) App.aqueue.addAction(ShowAvatarAction, temp.masType, temp.sonType, 1, showKind, 1, next);
    else next();
  };
  next();
}
