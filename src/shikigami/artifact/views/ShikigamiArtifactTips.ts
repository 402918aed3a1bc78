/*
 * Fills in the hooks of `BasePartTips` for artifact pieces. Grades, feeding and verdicts are read
 * from `App.shikigami` at each call, so the class holds no copy that could go stale. The texts
 * come from `artifactText`, and the upgrade leaves through `ShikigamiMsgProxy`.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { BasePartTips } from "@/advance/shared/views/popups/BasePartTips";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { SkgmType } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { artifactSuitText, cardBonusText, fullPower, ownAttrs, SHARE_WITHOUT_CARD } from "../artifactText";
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

  protected override worthAt(piece: UpgradeTemp) {
    return { attrs: ownAttrs(piece), skill: cardBonusText(piece), power: this.showCap(piece) };
  }

  /** An active piece counts with its suit; another shows what it would be worth. */
  private showCap(piece: UpgradeTemp): number {
    const { shikigami } = App;
    // For an active piece the sum is its own power at its star plus the power of the suit that
    // `p2` names. The suit's part is therefore in the figure of each active piece of that suit,
    // and adding up several pieces would count it repeatedly.
    if (shikigami.getSuitStarByType(piece.sonType) > 0) {
      return shikigami.getFightBystar(piece.sonType) + shikigami.getFightBygrade(Number(piece.p2));
    }
    // `p3` names the companion's card. Without a star on it, only the share `SHARE_WITHOUT_CARD`
    // of the full power counts, rounded to a whole number.
    const isOwned = shikigami.getStarByType(Number(piece.p3)) > 0;
    return Math.round(fullPower(piece) * (isOwned ? 1 : SHARE_WITHOUT_CARD));
  }

  /**
   * What was fed before counts towards the step, so only the rest is asked for: with 4 fed of 10
   * needed, the cost is 6.
   */
  protected override upStepCost(_grade: number, piece: UpgradeTemp): number {
    const { fed, need } = App.shikigami.artifactFeeding(piece.sonType);
    return need - fed;
  }

  /**
   * The cost passed in is ignored. The verdict comes from the same call as the red dots, so the
   * button and the dot follow one rule.
   */
  protected override upStepVerdict(_cost: GoodsAmount, piece: UpgradeTemp): Verdict {
    return App.shikigami.artifactVerdict(piece, countHeld);
  }

  /** At a cap that its card's stars can still raise, the piece waits. */
  protected override isComplete(_grade: number, piece: UpgradeTemp): boolean {
    return App.shikigami.isPieceGrown(piece);
  }

  /**
   * The same `fed` and `need` that `upStepCost` subtracts, so bar and cost agree.
   */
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
