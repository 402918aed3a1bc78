/*
 * Fills the footer with growth buttons scaled to share the width, and floats a smelting button
 * above them when the bag is nearly full. Each change of goods, once login is over, goes first to
 * `checkBagFull` and then to the `PieceWatcher`. `isSmelting` links the automatic smelting with
 * the button: while it is set, no second smelting starts and the button stays away.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { AUTO_SMELTING_PRIVILEGE } from "@/core/goods/smeltSlot";
import { singleton } from "@/core/utils/singleton";
import { type PartsOf, Tween, ticker } from "@/engine";
import type { BarEntry } from "../addBarButton";
import { BarType } from "../BarType";
import { BUTTON } from "../barMetrics";
import { boundSlots, SLOTS } from "../bindSlot";
import type { BarButton } from "../buttons/BarButton";
import { GrowthButton } from "../buttons/GrowthButton";
import { ButtonBar } from "./ButtonBar";
import { mainToolBarSkin } from "./MainToolBar.skin";
import { PieceWatcher } from "./PieceWatcher";
import { holdOnly } from "./placeButtons";

const [SMELTING] = SLOTS.smelting;
const LARGEST_BUTTON = 1.25;
const BUTTON_GAP = 6;
/** By then the server has answered. */
const SMELTING_MS = 2000;
/** Towards the bag, below the skills and clear of the task bar. */
const SMELTING_BUTTON = { scale: 0.8, horizontalCenter: 138, y: -20, bob: 5, bobMs: 500 };

/** The buttons in the footer: the growth systems, and one-tap smelting over a bag that is nearly full. */
export class MainToolBar extends ButtonBar<PartsOf<typeof mainToolBarSkin>> {
  readonly pieces = new PieceWatcher();
  protected override _barType = BarType.Main;
  protected override readonly plainButton = GrowthButton;
  protected override readonly hidesInBattle = false;
  private isSmelting = false;

  constructor() {
    super("MainToolBar", mainToolBarSkin);
  }

  static get instance(): MainToolBar {
    return singleton(MainToolBar);
  }

  /** With the privilege the bag smelts itself. A button offers to without it, and where that has made no room. */
  checkBagFull(): void {
    // Smelting may itself change the goods and lead back here. The timer below makes up for the
    // calls that are dropped meanwhile.
    if (this.isSmelting) return;
    // The order matters, as the last call does the smelting and must run only if the bag is nearly
    // full and the privilege is held. A result of 0 leaves the flag unset, so the button can offer
    // itself at once.
    this.isSmelting = isBagAlmostFull() && smeltsByItself() && App.goods.onekeySmeltingEquip() > 0;
    if (this.isSmelting) {
      ticker.after(SMELTING_MS, () => {
        this.isSmelting = false;
        // If the bag is still nearly full, this tries again, and otherwise the check settles
        // whether the button is needed.
        this.checkBagFull();
      });
    }
    // Needed in both cases: it removes the button when smelting has begun and brings it when
    // smelting achieved nothing.
    this.updateBtnByType(SMELTING);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.GOODS_UPDATE, (ids) => {
      if (!App.common.sendOver || !App.common.showsChanges) return;
      this.checkBagFull();
      this.pieces.note(ids);
    });
    this.addGevent(GEvent.BATTLE_UI_CHANGE, (isFighting) => this.pieces.holdWhile(isFighting));
  }

  protected entries(): readonly BarEntry[] {
    return boundSlots([...SLOTS.main, SMELTING]);
  }

  protected override isWanted(entry: BarEntry): boolean {
    if (entry.type === SMELTING && (!isBagAlmostFull() || this.isSmelting)) return false;
    return super.isWanted(entry);
  }

  protected override createButton(entry: BarEntry): BarButton {
    const button = super.createButton(entry);
    if (entry.type !== SMELTING) return button;
    const { scale, horizontalCenter, y, bob, bobMs } = SMELTING_BUTTON;
    // It hangs on the bar itself and not in `btnGroup`, so `resetSort` has to leave it out, or
    // `holdOnly` would draw it into the row.
    this.addChild(button.set({ horizontalCenter, y, scaleX: scale, scaleY: scale }));
    // The bobbing changes only `shiftY`, so `y` keeps the resting place. One round takes twice
    // `bobMs`, a second in all.
    Tween.get(button, { loop: true }).to({ shiftY: -bob }, bobMs).to({ shiftY: 0 }, bobMs);
    return button;
  }

  protected resetSort(): void {
    const buttons = this.buttons.filter((button) => button.btnType !== SMELTING);
    // Nine buttons 76 wide on a layer of 720 get 80 each, less the gap 74, hence a scale of about
    // 0.97. Four would get 2.29 and are held at 1.25. With no buttons the division gives infinity,
    // which the limit also catches.
    const scale = Math.min(LARGEST_BUTTON, (App.layer.width / buttons.length - BUTTON_GAP) / BUTTON.width);
    for (const button of buttons) button.set({ scaleX: scale, scaleY: scale });
    holdOnly(this.parts.btnGroup, buttons);
    // Before login has ended an empty row is normal, and the motto would flash up.
    this.parts.motto.visible = App.common.sendOver && buttons.length === 0;
  }
}

function isBagAlmostFull(): boolean {
  return App.player.emptyEquipBagSize <= StaticData.CHECK_BAG_SIZE;
}

function smeltsByItself(): boolean {
  // No rows for the privilege count as not having it.
  const rows = PrivilegeTempCate.instance.getMasTypeTempByMas(AUTO_SMELTING_PRIVILEGE) ?? [];
  return rows.some(PrivilegeHelp.isReachByTemp);
}
