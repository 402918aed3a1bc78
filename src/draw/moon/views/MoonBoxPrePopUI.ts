import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { DrawPool } from "@/draw/shared/prizes";
import { LotterySkgmHelpPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { luckAfter, oddsOf } from "../rules";

/** The odds of a suit, as the player's luck has them now. */
export class MoonBoxPrePopUI extends LotterySkgmHelpPop {
  constructor() {
    super("MoonBoxPrePopUI");
  }

  protected override initView(): void {
    this.parts.noteTxt.text = Language.getString("mb_odds_note");
  }

  protected override pools(): readonly DrawPool[] {
    return this.type === undefined ? [] : oddsOf(this.type, App.mb.moonBox.p5 || luckAfter(0));
  }
}
