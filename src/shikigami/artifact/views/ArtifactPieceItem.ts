/*
 * Draws one artifact piece as an item icon with its grade and red dot. The page builds the items
 * once and calls `show` whenever the card or its state changes; `show` stores the piece, and the
 * tap listener set up in the constructor reads it from there to open the pop-up.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { UIConst } from "@/core/ui/UIConst";
import { Component, column, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { litStars } from "@/widgets/numbers/GeneralStarView";
import { colors, ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { artifactChecks } from "../redPoints";
import { ShikigamiArtifactTips } from "./ShikigamiArtifactTips";

const SIDE = 80;
/** More stars than this are written as a number. */
const DRAWN_STARS = 5;
const STAR_SCALE = 0.5;

const pieceItemSkin = skin("ArtifactPieceItem", () => {
  const item = plainItem({ size: SIDE, touchEnabled: false });
  const redPointImg = redDot();
  const starView = litStars(STAR_SCALE, { horizontalCenter: 0, top: 0, maxStar: DRAWN_STARS });
  const gradeLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, top: 0, textColor: colors.textGold });
  return {
    root: column(
      { width: 90, gap: 2, align: "center", touchThrough: false },
      group(item, redPointImg),
      group({ width: 90, height: 20 }, starView, gradeLab),
    ),
    parts: { item, redPointImg, starView, gradeLab },
  };
});

/** A piece of an artifact beside its companion. Lights run round it once it is active. A tap leads to its next grade. */
export class ArtifactPieceItem extends Component<PartsOf<typeof pieceItemSkin>> {
  /**
   * Set by `show` and read at the moment of the tap, so one listener serves whichever piece is on
   * view.
   */
  private piece: UpgradeTemp | undefined;

  constructor() {
    super(pieceItemSkin);
    this.name = "ArtifactPieceItem";
    this.on("tap", () => this.piece && App.ui.popup(UIConst.SHIKIGAMI, ShikigamiArtifactTips, null, this.piece));
  }

  /**
   * Without a piece the item only hides and returns early; its parts keep their last contents
   * until the next piece comes.
   */
  show(piece: UpgradeTemp | undefined): void {
    this.piece = piece;
    this.visible = piece !== undefined;
    if (!piece) return;
    const { item, redPointImg, starView, gradeLab } = this.parts;
    const grade = App.shikigami.getSuitStarByType(piece.sonType);
    // The icon is that of the goods the piece costs, with a count of 1 and not the price.
    item.data = new GoodsInfo(costOf(piece).tid, 1);
    item.gray = grade === 0;
    item.shines = grade > 0;
    redPointImg.visible = artifactChecks.checkSkgmGodWeaponUpgRed(piece.sonType);
    // Stars and number share one small group, so only one of them may show. Grade 5 lights five
    // stars and leaves the text empty; grade 6 hides the stars and writes "★×6".
    starView.set({ visible: grade <= DRAWN_STARS, currStar: Math.min(grade, DRAWN_STARS) });
    gradeLab.text = grade > DRAWN_STARS ? `★×${grade}` : "";
  }
}
