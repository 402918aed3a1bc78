/*
 * Shows one fight position in one of three states: taken by a sword, open but empty, or locked.
 * The state is worked out anew from App.ns whenever the data or the swords change. A tap either
 * opens the popup for choosing a sword, which gets the position's sonType, or shows a notice that
 * the position is locked.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { CENTER, column, group, type PartsOf, skin } from "@/engine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock, ONE_LINE, outlinedText, pedestal, redDot, spacing } from "@/widgets/theme";
import { SWORD_EVENTS } from "../NewSwordManager";
import { skillOfSword } from "../NewSwordState";
import { SwordType } from "../protocol";
import { newSwordChecks } from "../redPoints";
import { NewSwordFightPop } from "./NewSwordFightPop";

/**
 * The labels are 20 narrower than the cell, which matches the margins of 10 on either side of
 * their column.
 */
const CELL = { width: 236, height: 300 } as const;
const FIGURE_SCALE = 0.62;

const fightItemSkin = skin("NewSwordFightItem", () => {
  const figure = cardFigure({ ...CENTER, scaleX: FIGURE_SCALE, scaleY: FIGURE_SCALE, touchChildren: false });
  const stand = pedestal({ horizontalCenter: 0, verticalCenter: 58, scaleX: 0.6, scaleY: 0.6 });
  const lockImg = lock(CENTER);
  const nameLab = qualityLabel({ ...ONE_LINE, width: CELL.width - 20 });
  const noteLab = outlinedText({ textAlign: "center", width: CELL.width - 20 });
  const redPointImg = redDot({ right: 34, top: 184 });
  return {
    root: group(
      { ...CELL, touchThrough: false },
      stand,
      figure,
      lockImg,
      column({ left: 10, right: 10, top: 238, gap: spacing.xs, align: "center" }, nameLab, noteLab),
      redPointImg,
    ),
    parts: { stand, figure, lockImg, nameLab, noteLab, redPointImg },
  };
});

/** A fight position with its sword. A tap chooses another. */
export class NewSwordFightItem extends BaseItemRenderer<PrivilegeTemp, PartsOf<typeof fightItemSkin>> {
  constructor() {
    super(fightItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, this.choose);
    this.refreshOn(SWORD_EVENTS);
  }

  protected override dataChanged(position: PrivilegeTemp): void {
    const { stand, figure, lockImg, nameLab, noteLab, redPointImg } = this.parts;
    const { ns } = App;
    const isOpen = ns.isPositionOpen(position.sonType);
    // The position's sonType is used as its index. With no sword placed there is no row, and the
    // rest of the method takes an undefined row to mean an empty position.
    const sword = rowOf(SwordType.Star, ns.getFightSubByIndex(position.sonType));
    figure.visible = sword !== undefined;
    // The figure is only redrawn for a sword. In an empty position it keeps what it showed before
    // and is merely hidden, so its visibility has to be set each time.
    if (sword) figure.showCard(sword);
    stand.visible = sword === undefined;
    lockImg.visible = !isOpen;
    nameLab.set({ text: sword?.name ?? "", quality: sword?.qua ?? 0, visible: sword !== undefined });
    // The order of the cases matters: a placed sword shows its skill, then an open position says
    // that it is empty, and what remains is locked and shows the condition for opening it. That
    // condition is set as rich text, unlike the other two.
    if (sword) noteLab.text = skillOfSword(sword.sonType)?.name ?? "";
    else if (isOpen) noteLab.text = Language.getString("ns_position_empty");
    else noteLab.richText = PrivilegeHelp.getCondDesc(position.id);
    redPointImg.visible = newSwordChecks.nSFightPosRed(position.sonType);
  }

  private choose(): void {
    if (!this.data) return;
    const { sonType } = this.data;
    // The lock is checked again at the moment of the tap, so the answer does not depend on what
    // was last drawn.
    if (App.ns.isPositionOpen(sonType)) App.ui.popup(null, NewSwordFightPop, null, sonType);
    else showTip("ns_position_locked");
  }
}
