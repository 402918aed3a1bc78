/*
 * Describes a piece to the shared tip pop-up, which does the drawing. The model and the piece
 * arrive as arguments, `eventsOf` names the events that concern the pop-up, and `describe` works
 * out its whole content from the model's present state.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { gainBlocks } from "@/advance/shared/views/popups/gainBlocks";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import type { SetManager } from "../SetManager";

/** A piece of a set, with what its next star costs and brings. */
export class PiecePop extends BaseSkillTipPopUI<[model: SetManager, piece: UpgradeTemp]> {
  constructor() {
    super("PiecePop");
  }

  protected override eventsOf(model: SetManager) {
    return model.events;
  }

  protected override describe(model: SetManager, piece: UpgradeTemp): SkillTip {
    const star = model.starOf(piece.sonType);
    const cost = model.nextCost(piece);
    // Governs three fields below. With a `maxgrade` of 5, star 4 still compares with star 5 and
    // offers a step; at star 5 the comparison is `false`, `upStep` is undefined and `atTop` is
    // true.
    const grows = star < piece.maxgrade;
    const upStep = {
      labelKey: star > 0 ? "sets_star_up" : "public012",
      cost,
      verdict: model.raisePiece(piece),
      send: () => model.sendRaise(piece),
    };
    return {
      titleKey: model.system.texts.piece,
      icon: IconManager.getGoodsIconSrc(cost.tid),
      name: piece.name ?? "",
      quality: piece.qua,
      note: Language.getString(star > 0 ? "advance_stars" : "advance_inactive", star),
      atTop: !grows,
      blocks: gainBlocks(model.pieceAttrs(piece), grows && model.pieceAttrs(piece, star + 1)),
      upStep: grows ? upStep : undefined,
    };
  }
}
