import { CardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { ticker } from "@/engine";
import { builder } from "@/widgets/builder";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TipsShowView5 } from "@/widgets/tips/TipsShowView";
import { voiceOf } from "../../shikigamiArt";

/** So small that its words fit between its name and its head. A zoom would shrink them too. */
const SCALE = 0.72;
const BUBBLE = { x: 162, y: 56, height: 60, includeInLayout: false } as const;
const TALK_MS = 4000;

/** A companion on its pedestal. It makes an entrance, and has something to say. */
export class CompanionFigure extends CardFigure {
  private model: string | undefined;
  private bubble: TipsShowView5 | undefined;

  constructor() {
    super(SCALE);
  }

  override showCard(card: UpgradeTemp): void {
    super.showCard(card);
    if (card.modulstr === this.model) return;
    this.model = card.modulstr;
    this.makeEntrance();
  }

  makeEntrance(): void {
    TweenPlugin.showRewardTween(this.figureView);
  }

  /** Says one of the card's lines, in place of the last; without a card, nothing. */
  talk(slot: number, card: number): void {
    const words = card ? App.shikigami.getChatPop(slot, card) : undefined;
    this.bubble?.dispose();
    this.bubble = undefined;
    if (!words) return;
    App.sound.playEff(voiceOf(card), 1, false, true);
    const bubble = this.addChild(new TipsShowView5().set(BUBBLE));
    bubble.show(words);
    bubble.own(ticker.after(TALK_MS, () => bubble.hide()));
    this.bubble = bubble;
  }
}

export const companionFigure = builder(CompanionFigure);
