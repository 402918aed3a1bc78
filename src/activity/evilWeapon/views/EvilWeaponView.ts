/*
 * Shows one weapon of the event at a time, with its model, attributes, pieces and the task of the
 * chosen piece. The activity's tiers hold both weapons and pieces, and the rules sort them out by
 * the weapon's place, kept in curIndex. The first update opens the weapon that the player is at,
 * and later ones redraw the pieces of whichever is shown. Turning goes through show, which changes
 * the stage and then calls updatePieces, and that in turn ends in updateTaskView. Pieces are
 * claimed in their row, the weapon itself by the seal.
 */
import { specialAttrPanel } from "@/advance/shared/views/parts/BaseUpgAttrUI";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { group, list, type PartsOf, row, skin, spacer } from "@/engine";
import { clamp } from "@/engine/math";
import { growthRowOf, OfferStage } from "@/shop/showcase/OfferStage";
import { beckoningSeal } from "@/widgets/buttons/BeckoningSeal";
import { scenicPage } from "@/widgets/frame/scenicPage";
import { TipsManager } from "@/widgets/items/TipsManager";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { hint, nextButton, previousButton, spacing, stamp } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { TierStatus } from "../../model/protocol";
import { isClaimedOut } from "../../model/rules";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { currentWeapon, piecesOf, wholeWeapon } from "../rules";
import { EvilWeaponItem } from "./EvilWeaponItem";
import { PieceRow } from "./PieceRow";

const viewSkin = skin("EvilWeaponView", () => {
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const stage = new OfferStage();
  const leftBtn = previousButton({ left: 0, verticalCenter: 0 });
  const rightBtn = nextButton({ right: 0, verticalCenter: 0 });
  const getBtn = beckoningSeal({ horizontalCenter: 150, bottom: 0 });
  const getImg = stamp("ew_won", "jade", { horizontalCenter: 0, bottom: 0, visible: false });
  const attrPanel = specialAttrPanel({ alignSelf: "center" });
  const itemDataGroup = list({ renderer: EvilWeaponItem, horizontal: true, gap: spacing.sm, requireSelection: true });
  const taskGroup = list({ renderer: PieceRow });
  const root = scenicPage(
    "evil_weapon",
    row(spacer(), timeLab),
    group(stage.set({ horizontalCenter: 0 }), leftBtn, rightBtn, getBtn, getImg),
    attrPanel,
    hint("ew_1", { textAlign: "center" }),
    group({ alignSelf: "center" }, itemDataGroup),
    taskGroup,
  );
  return { root, parts: { timeLab, stage, leftBtn, rightBtn, getBtn, getImg, attrPanel, itemDataGroup, taskGroup } };
});

/** Weapons that are won one after the other: the player lights the pieces of each, and then takes it. */
export class EvilWeaponView extends ActivityView<PartsOf<typeof viewSkin>> {
  /**
   * The place of the weapon shown, from 1; 0 means that none has been shown yet.
   */
  private curIndex = 0;
  /** The pieces that are lit. With each the page moves on to the next. */
  private lit: number | undefined;

  constructor() {
    super("EvilWeaponView", viewSkin);
  }

  protected override initEvent(): void {
    const { stage, leftBtn, rightBtn, getBtn, itemDataGroup } = this.parts;
    this.onTap(leftBtn, () => this.turn(-1));
    this.onTap(rightBtn, () => this.turn(1));
    this.onTap(stage, () => TipsManager.instance.show(this.goods ?? null));
    this.onTap(getBtn, () => {
      // Claims the tier of the whole weapon. The look-up is made at the tap, so it is the weapon
      // on show at that time.
      if (this.weapon) FunnyMsgProxy.sendReceiveReward(this.weapon.id);
    });
    itemDataGroup.on("change", () => this.updateTaskView());
  }

  protected updateView(activity: FunnyVo): void {
    showTimeLeft(this.parts.timeLab, activity);
    // Only the first data choose the weapon, so an update doesn't pull the player away from an
    // earlier one he has turned to. Without any weapon tier currentWeapon gives 0, show returns at
    // once, and the next update tries again.
    if (this.curIndex === 0) this.show(currentWeapon(activity.bagList));
    else this.updatePieces();
  }

  private get tiers(): readonly FunnyBagVo[] {
    return this.funnyData?.bagList ?? [];
  }

  private get weapon(): FunnyBagVo | undefined {
    return wholeWeapon(this.tiers, this.curIndex);
  }

  private get goods(): GoodsInfo | undefined {
    return this.weapon?.rewardGoodsList[0];
  }

  /** No further than the weapon that the player is at. */
  private turn(step: number): void {
    // While the player is at weapon 3, a step on from 3 gives 3 again, which show ignores.
    this.show(clamp(this.curIndex + step, 1, currentWeapon(this.tiers)));
  }

  private show(weapon: number): void {
    // Nothing is rebuilt for the same weapon, so the stage keeps its model and the chosen piece
    // stays.
    if (weapon === this.curIndex) return;
    this.curIndex = weapon;
    const { stage, attrPanel } = this.parts;
    stage.show(this.goods);
    attrPanel.upgradeTemp = growthRowOf(this.goods);
    // Forgotten so that updatePieces chooses a piece afresh, even if the new weapon has as many
    // lit pieces as the last one.
    this.lit = undefined;
    this.updatePieces();
  }

  private updatePieces(): void {
    const { leftBtn, rightBtn, getBtn, getImg, itemDataGroup } = this.parts;
    const pieces = piecesOf(this.tiers, this.curIndex);
    const lit = pieces.filter(isClaimedOut).length;
    itemDataGroup.items = pieces;
    // The choice moves only when the number of lit pieces has changed; any other update leaves the
    // player's own choice alone.
    if (lit !== this.lit) {
      // The first claimable piece is taken, else the first unlit one. With pieces 1 and 2 lit and
      // 4 claimable, index 3 is chosen; with none claimable it is 2. When all are lit the search
      // gives -1, which becomes 0.
      const ready = pieces.findIndex(({ status }) => status === TierStatus.Claimable);
      const next = ready >= 0 ? ready : pieces.findIndex((piece) => !isClaimedOut(piece));
      itemDataGroup.selectedIndex = Math.max(next, 0);
    }
    this.lit = lit;
    leftBtn.visible = this.curIndex > 1;
    rightBtn.visible = this.curIndex < currentWeapon(this.tiers);
    // Whatever can be claimed belongs to the weapon that the player is at.
    showRedPoint(rightBtn, this.funnyData?.hasReceiveBag === true);
    // The seal gets its word only while the whole weapon can be claimed.
    getBtn.word = this.weapon?.status === TierStatus.Claimable ? "lingqu" : undefined;
    getImg.visible = this.weapon !== undefined && isClaimedOut(this.weapon);
    // Needed even when the choice hasn't moved, since the chosen piece may have a new status.
    this.updateTaskView();
  }

  /**
   * The list below holds the chosen piece alone. An index with no piece behind it empties the
   * list.
   */
  private updateTaskView(): void {
    const piece = piecesOf(this.tiers, this.curIndex)[this.parts.itemDataGroup.selectedIndex];
    this.parts.taskGroup.items = piece ? [piece] : [];
  }
}
