/*
 * Draws one square in a row of work places and answers the taps on it. An entry with a child shows
 * that child's icon, which opens a goods tip; a free place shows either a plus sign or a lock,
 * depending on the conditions in its row. The tap handlers read the entry at the moment of the
 * tap, so they are wired once and serve whatever entry the square holds later. The plus sign leads
 * to one of two pop-ups, chosen by whether an idle child exists.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { msgTip } from "@/core/ui/msgTip";
import { CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock, ONE_LINE, outlinedText, plusButton, qualityArt, qualityFrame, textSizes } from "@/widgets/theme";
import type { ChildVO } from "../../model/ChildVO";
import { ChildBirthPop } from "./ChildBirthPop";
import { ChildWorkPop } from "./ChildWorkPop";

const SIDE = 74;

/** A place at work. */
export interface WorkPlace {
  child?: ChildVO;
  /** The row whose conditions open it. */
  priTemp?: PrivilegeTemp;
  index: number;
}

const fightItemSkin = skin("ChildFightItem", () => {
  const frame = qualityFrame(undefined, FILL);
  const childIcon = iconView({ ...CENTER, width: SIDE - 12, height: SIDE - 12 });
  const lockBtn = lock(CENTER);
  const addBtn = plusButton({ horizontalCenter: 0, verticalCenter: -8 });
  const whoTxt = outlinedText("cp_children", { ...ONE_LINE, size: textSizes.tiny, horizontalCenter: 0, bottom: 4 });
  const addGroup = group(FILL, addBtn, whoTxt);
  return {
    root: group({ width: SIDE, height: SIDE }, frame, childIcon, lockBtn, addGroup),
    parts: { frame, childIcon, lockBtn, addBtn, addGroup },
  };
});

/** Shows the child that works in a place; else the place waits for one, or for its conditions. */
export class ChildFightItem extends BaseItemRenderer<WorkPlace, PartsOf<typeof fightItemSkin>> {
  constructor() {
    super(fightItemSkin);
  }

  protected override initEvent(): void {
    const { childIcon, lockBtn, addBtn } = this.parts;
    this.onTap(childIcon, () => App.goods.showGoodsTips(this.cardItem()));
    this.onTap(lockBtn, () => msgTip(PrivilegeHelp.getCondDescByTemp(this.data?.priTemp)));
    this.onTap(addBtn, this.addHandler);
  }

  /**
   * Exactly one of icon, plus sign and lock is visible. A child at work wins over the conditions:
   * its place shows no lock even while they are not met.
   */
  protected override dataChanged({ child, priTemp }: WorkPlace): void {
    const { frame, childIcon, lockBtn, addGroup } = this.parts;
    const isOpen = PrivilegeHelp.isReachByTemp(priTemp);
    frame.source = qualityArt(child?.qua ?? 0);
    // cardItem() reads this.data and not the argument, so both have to be the same entry by the
    // time this runs.
    childIcon.set({ visible: child !== undefined, source: child ? IconManager.getGoodsIconSrc(this.cardItem()) : "" });
    addGroup.visible = !child && isOpen;
    lockBtn.visible = !child && !isOpen;
  }

  /**
   * Gives 0 when the place is free or its child has no row.
   */
  private cardItem(): number {
    const card = this.data?.child?.temp;
    return card ? costOf(card).tid : 0;
  }

  /** Without a child to spare, another one has to be born first. */
  private addHandler(): void {
    const { child } = App;
    // With three active children and two at work, the third can be chosen; with all three at work
    // the counts are equal and the birth pop-up opens instead.
    if (child.activeChildCount() > child.workCount()) {
      popOver(ChildWorkPop, this.data?.index ?? 0);
    } else {
      showTip("child25");
      popOver(ChildBirthPop);
    }
  }
}
