/*
 * Draws one piece of a set as an item icon with a label and a red dot, and opens `PiecePop` on a
 * tap. Model and piece are fixed at construction, so another piece needs another `PieceItem`. The
 * constructor draws once and subscribes `refresh` to the model's events, after which the component
 * keeps itself current without help from the view that holds it.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { Component, column, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { ONE_LINE, outlinedText, redDot, spacing } from "@/widgets/theme";
import type { SetManager } from "../SetManager";
import { PiecePop } from "./PiecePop";

const SIDE = 84;

const pieceItemSkin = skin("PieceItem", () => {
  // The icon takes no touches of its own, which leaves the tap to the component as a whole.
  const item = plainItem({ size: SIDE, touchEnabled: false });
  const gradeLab = outlinedText({ ...ONE_LINE, width: 104 });
  const redPointImg = redDot();
  return {
    root: column(
      { width: 104, gap: spacing.xs, align: "center", touchThrough: false },
      group(item, redPointImg),
      gradeLab,
    ),
    parts: { item, gradeLab, redPointImg },
  };
});

/** A piece of a set: grey until it has a star. A tap leads to its next one. */
export class PieceItem extends Component<PartsOf<typeof pieceItemSkin>> {
  constructor(
    private readonly model: SetManager,
    private readonly piece: UpgradeTemp,
  ) {
    super(pieceItemSkin);
    this.name = "PieceItem";
    this.on("tap", () => App.ui.popup(model.system.screen, PiecePop, null, model, piece));
    listenWhileAlive(this, model.events, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { model, piece, parts } = this;
    const star = model.starOf(piece.sonType);
    // A piece has no picture of its own here: it borrows that of the item it costs. The amount is
    // fixed at 1 because the icon stands for the piece, not for its price.
    parts.item.data = new GoodsInfo(costOf(piece).tid, 1);
    parts.item.gray = star === 0;
    // The label changes its meaning with the star: at 0 it gives the piece's name, from 1 on the
    // star text.
    parts.gradeLab.text = star > 0 ? Language.getString("advance_stars", star) : (piece.name ?? "");
    parts.redPointImg.visible = model.pieceDot(piece);
  }
}
