import { countHeld } from "@/advance/shared/cardTabs";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { BasePartTips } from "@/advance/shared/views/popups/BasePartTips";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { SkgmType } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { artifactSuitText, cardBonusText } from "../artifactText";
import { ARTIFACT_EVENTS } from "../redPoints";

/** A piece of an artifact: what it gives, what its next grade takes, and the suit that it belongs to. */
export class ShikigamiArtifactTips extends BasePartTips {
  protected override readonly suitMtype = SkgmType.ArtifactSuit;

  constructor() {
    super("ShikigamiArtifactTips");
  }

  protected override eventsOf() {
    return ARTIFACT_EVENTS;
  }

  protected override getStarGrade(piece: number): number {
    return App.shikigami.getSuitStarByType(piece);
  }

  protected override getSuitGrade(suit: number): number {
    return App.shikigami.getSuitBygrade(suit);
  }

  protected override worthAt(piece: UpgradeTemp, grade: number) {
    const [attrs, element] = App.shikigami.pieceWorth(piece, grade);
    return { attrs, skill: cardBonusText(piece), power: sumOf([attrs, element], powerOf) };
  }

  protected override upStepCost(_grade: number, piece: UpgradeTemp): number {
    const { fed, need } = App.shikigami.artifactFeeding(piece.sonType);
    return need - fed;
  }

  protected override upStepVerdict(_cost: GoodsAmount, piece: UpgradeTemp): Verdict {
    return App.shikigami.artifactVerdict(piece, countHeld);
  }

  /** At a cap that its card's stars can still raise, the piece waits. */
  protected override isComplete(grade: number, piece: UpgradeTemp): boolean {
    return grade >= App.shikigami.getSkgItemMaxGrade(piece) && App.shikigami.starsForNextCap(piece) === 0;
  }

  protected override progressOf(piece: UpgradeTemp) {
    return App.shikigami.artifactFeeding(piece.sonType);
  }

  protected override sendUpStep(piece: number): void {
    ShikigamiMsgProxy.upstepArti(piece);
  }

  protected override suitText(suit: UpgradeTemp): string {
    return artifactSuitText(suit);
  }
}
