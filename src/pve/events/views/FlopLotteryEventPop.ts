/*
 * Shows an event as a row of face cards, one for each entry of its reward list, and sends the
 * place of the tapped card to `App.triggevt.choose`. Each update gives the cards fresh items
 * around the current info, so they follow what has been turned. The second class inherits all of
 * this and changes only its renderer, the line of terms and button, and what happens once the
 * event is finished.
 */
import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { parseGoodsList } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { type PartsOf, tileList } from "@/engine";
import { spacing } from "@/widgets/theme";
import { isDone } from "../rules";
import { BaseEventPop } from "./BaseEventPop";
import { eventSkin } from "./eventPop.skin";
import { FlopLotteryEventItem, OnceLotteryEventItem } from "./FlopLotteryEventItem";

const CLOSE_AFTER_MS = 2000;

const lotterySkin = (name: string, renderer: typeof FlopLotteryEventItem) =>
  eventSkin(name, () => [{ cardList: tileList({ renderer, gap: spacing.sm, justify: "center" }) }, {}]);

/** Pick one card, and see what the others held. Whoever meets the conditions may take them all. */
export class FlopLotteryEventPop extends BaseEventPop<PartsOf<ReturnType<typeof lotterySkin>>> {
  protected readonly actionKey = "triggevt5";

  constructor(id = "FlopLotteryEventPop", renderer = FlopLotteryEventItem) {
    super(id, lotterySkin(id, renderer));
  }

  protected override initEventView(temp: TriggerEventTemp): void {
    this.showConditions(temp);
    this.addEnginEvent(this.parts.cardList, "itemTap", (index) => {
      // List places count from 0 and the request from 1, so a tap on the first card sends 1. Once
      // the event is done, taps do nothing.
      if (!isDone(this.info)) App.triggevt.choose(temp.id, index + 1);
    });
  }

  protected override updateView(temp: TriggerEventTemp): void {
    super.updateView(temp);
    // The goods themselves are dropped here: three entries in `reward` simply make three cards.
    this.parts.cardList.items = parseGoodsList(temp.reward).map(() => ({ info: this.info }));
  }

  /** It stays, for the player to look at the cards. */
  protected override finished(): void {}
}

/** Pick one card, and no more. */
export class OnceLotteryEventPop extends FlopLotteryEventPop {
  constructor(id = "OnceLotteryEventPop", renderer: typeof FlopLotteryEventItem = OnceLotteryEventItem) {
    super(id, renderer);
  }

  /**
   * The parent's update runs first, so the values set here are the ones that last.
   */
  protected override updateView(temp: TriggerEventTemp): void {
    super.updateView(temp);
    this.parts.allrightBtn.visible = false;
    this.parts.condTxt.set({ visible: !isDone(this.info), richText: Language.getString("landgod2") });
  }

  protected override finished(): void {
    ClockManager.setTimeout(this.__closeBtnHandler, this, CLOSE_AFTER_MS);
  }
}
