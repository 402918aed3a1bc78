import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TipBubble } from "@/widgets/tips/TipBubble";
import type { Opponent } from "./Opponent";

/** From these shares of the player's power on, somebody speaks more boldly. */
const BOLDER_FROM = [0.7, 0.9, 1];

/** What somebody says to a challenger, and what a victory is worth. */
export class YunyouPPGroup extends TipBubble {
  constructor() {
    super("YunyouPPGroup", { width: 84, height: 60 });
  }

  show({ cap, score }: Opponent): void {
    const boldness = BOLDER_FROM.filter((share) => cap >= share * App.player.totalCap).length;
    const words = Language.getString(`yunyou_words_${boldness}`);
    this.present(`${words}\n${Language.getString("yunyou06", score)}`, true);
    TweenPlugin.showRewardTween(this);
  }
}
