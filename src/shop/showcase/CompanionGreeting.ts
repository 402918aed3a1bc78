import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { elementSealOf } from "@/advance/show/cardFacts";
import { App } from "@/core/App";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { Component, group, image, type PartsOf, skin, ticker } from "@/engine";
import { SkgmType } from "@/shikigami/model/protocol";
import { EffectData } from "@/widgets/effects/EffectData";
import { TipsShowView2 } from "@/widgets/tips/TipsShowView";

const HEART = { x: 216, y: 150 } as const;
/** Below the mark that says how much the offer saves. */
const BUBBLE = { x: 290, y: 50, includeInLayout: false } as const;
/** By then the figure has arrived. */
const SPEAKS_AFTER_MS = 500;
const LINE_MS = 4000;

const greetingSkin = skin("CompanionGreeting", () => {
  const typeImg = image({ left: 96, top: 34 });
  return { root: group(typeImg), parts: { typeImg } };
});

/** Names the element of a companion on offer. The first one to show makes an entrance, and speaks. */
export class CompanionGreeting extends Component<PartsOf<typeof greetingSkin>> {
  private companion: UpgradeTemp | undefined;
  private hasSpoken = false;

  constructor() {
    super(greetingSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  /** @param card What stands on the stage, if it is an appearance. */
  show(card: UpgradeTemp | undefined): void {
    const companion = card?.masType === SHIKIGAMI_CARDS ? card : undefined;
    this.companion = companion;
    this.parts.typeImg.source = elementSealOf(card);
    if (!companion) return;
    // The lines are loaded when somebody first asks for one.
    lineOf(companion);
    this.own(ticker.after(SPEAKS_AFTER_MS, () => this.greet(companion)));
  }

  private greet(companion: UpgradeTemp): void {
    if (this.hasSpoken || companion !== this.companion) return;
    this.hasSpoken = true;
    const voice = rowOf(SkgmType.Slot, Number(companion.p1))?.p10;
    this.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA, HEART.x, HEART.y));
    if (voice) App.sound.playEff(String(voice), 1, false, true);
    const bubble = this.addChild(new TipsShowView2().set(BUBBLE));
    bubble.show(lineOf(companion));
    bubble.own(ticker.after(LINE_MS, () => bubble.dispose()));
  }
}

const lineOf = ({ p1, sonType }: UpgradeTemp) => App.shikigami.getChatPop(Number(p1), sonType);
