import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { secondaryButton } from "@/widgets/theme";
import { AnecdoteMsgProxy } from "../AnecdoteMsgProxy";
import { AnecdoteMaster, AnecdotePage } from "../protocol";
import type { CardGrowth, SuitState } from "../SuitState";
import { AnecdoteCardGroupPop } from "./AnecdoteCardGroupPop";
import { AnecdoteQiwuSuitAttrItem } from "./AnecdoteSuitAttrItem";
import { AnecdoteQiwuSuitItem } from "./AnecdoteSuitItem";
import { AnecdoteView } from "./AnecdoteView";

/** From this rebirth on, the player is told that one tap raises a whole suit. */
const DOTTED_FROM_REBIRTH = 13;

/** The same page for relics, with all of them in a book of their own. */
export class AnecdoteQiwuView extends AnecdoteView {
  /** How far each card had come at the last record. */
  private readonly seen = new Map<number, CardGrowth>();

  constructor() {
    super("AnecdoteQiwuView");
  }

  protected override get cards(): SuitState {
    return App.timeHoly;
  }

  protected override setMasType(): void {
    this.cardMasType = AnecdoteMaster.RelicCard;
    this.suitMasType = AnecdoteMaster.RelicSuit;
    this.anecdoteType = AnecdotePage.Relics;
  }

  protected override initView(): void {
    super.initView();
    const { suitItemList, suitAttrGroup, buttonGroup } = this.parts;
    suitItemList.itemRenderer = AnecdoteQiwuSuitItem;
    suitAttrGroup.itemRenderer = AnecdoteQiwuSuitAttrItem;
    const bookBtn = buttonGroup.addChildAt(secondaryButton("anecdote_book"), 0);
    this.onTap(bookBtn, () => App.ui.popup(null, AnecdoteCardGroupPop, null));
  }

  protected override updateButtons(): void {
    const { autoBtn, linkBtn2 } = this.parts;
    const canGrow = RedPointUtils.checkTimeHolyAutoRed(this.curStype, this.cardMasType);
    autoBtn.visible = canGrow;
    showRedPoint(autoBtn, App.player.revolveLifeInfo.grade >= DOTTED_FROM_REBIRTH);
    linkBtn2.visible = !canGrow;
  }

  protected override sendAutoUp(suit: number): void {
    AnecdoteMsgProxy.requestTimeHolyAutoUp(suit);
  }

  protected override cardsChanged(): void {
    this.checkLevelChangePop(this.cards.getCardList(this.cardMasType, this.curStype));
  }

  /** Tells that cards have gained stars, or else exp. A card that it sees for the first time is only remembered. */
  private checkLevelChangePop(cards: readonly UpgradeTemp[]): void {
    const changes = cards.map(({ tid, sonType }) => {
      const now = { star: this.cards.getShanhaiStarGrade(sonType), exp: this.cards.getShanhaiStarExp(sonType) };
      const before = this.seen.get(tid) ?? now;
      this.seen.set(tid, now);
      return { star: now.star > before.star, exp: now.exp > before.exp };
    });
    if (changes.some(({ star }) => star)) showTip("anecdote11");
    else if (changes.some(({ exp }) => exp)) showTip("anecdote12");
  }
}
