/*
 * Fills in the power and the descriptive sections of the goods tip for an artifact piece. Both
 * start from the goods' `sontype`, which leads to the piece's row, and both still give a result
 * when no such row exists.
 */
import { attrText } from "@/advance/shared/attrText";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { SoulGoodsTip, section } from "@/role/soul/tips/SoulGoodsTip";
import { SkgmType } from "../../model/protocol";
import { artifactSuitText, cardBonusText, fullPower, ownAttrs, SHARE_WITHOUT_CARD } from "../artifactText";

/** The item of an artifact piece. Its power counts in full once the player has the companion. */
export class SkgmArtifactGoodsTips extends SoulGoodsTip {
  constructor() {
    super("SkgmArtifactGoodsTips");
  }

  /**
   * Without a piece row the goods' own `p2` stands in for the power. The reduced share is rounded,
   * while the full power is passed on as it is.
   */
  protected override power({ sontype = 0, p2 = 0 }: GoodsTemp): number {
    const piece = rowOf(SkgmType.Artifact, sontype);
    const power = piece ? fullPower(piece) : p2;
    return App.shikigami.getStarByType(Number(piece?.p3)) > 0 ? power : Math.round(power * SHARE_WITHOUT_CARD);
  }

  protected override describe({ sontype = 0, p3: suitType, desc }: GoodsTemp): DescriptionRow[] {
    const piece = rowOf(SkgmType.Artifact, sontype);
    // The suit is found from two sources: the goods' `p3` gives the type and the piece's `p2` the
    // number. A missing row leaves out its section; the goods' description is listed regardless.
    const suit = piece && rowOf(suitType, Number(piece.p2));
    return [
      ...(piece
        ? [section("role3", attrText(ownAttrs(piece))), section("shikigami_artifact_card", cardBonusText(piece))]
        : []),
      ...(suit ? [section("saft3", artifactSuitText(suit))] : []),
      section("public162", desc),
    ];
  }
}
