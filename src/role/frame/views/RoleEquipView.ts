/*
 * Runs the equipment page. It fills the two entry rows from the registry, keeps power, land and
 * figure in step with the player through events, and sends the moves for one-key wear. The guide
 * gets the wear button and some entry buttons, which it can only find after the rows are filled.
 * The slots refresh themselves and need nothing from here.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type Group, type PartsOf, Tween } from "@/engine";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { betterEquipmentMoves, WEARING_EVENTS } from "../betterEquipment";
import { checkMoreEquipRedPoint } from "../redPoints";
import { ROLE_ENTRY_ROWS, type RoleEntryName, roleEntries } from "../roleEntries";
import { PlayerAttributePop } from "./PlayerAttributePop";
import { RoleEquipBottomItem } from "./RoleEquipBottomItem";
import { roleEquipSkin } from "./RoleEquipView.skin";

const LEGEND_WEAPON_DELAY_MS = 1000;
const LEGEND_WEAPON_MS = 200;

/** The worn equipment round the figure, the ways into the systems that dress it, and one-key wear. */
export class RoleEquipView extends BaseUI<PartsOf<typeof roleEquipSkin>> {
  /**
   * Filled by addEntries and read by reportToGuide. Names that no feature has taken are absent.
   */
  private readonly entryButtons = new Map<RoleEntryName, RoleEquipBottomItem>();
  private readonly wearGuard = new TapGuard();

  constructor() {
    super("RoleEquipView", roleEquipSkin);
  }

  protected override initView(): void {
    const { entryRow, bottomList } = this.parts;
    this.addEntries(entryRow, ROLE_ENTRY_ROWS.main);
    this.addEntries(bottomList, ROLE_ENTRY_ROWS.bottom);
    // Runs after the entries are added, so the row already has its buttons when it moves.
    if (App.gamesetting.tweenPlay) TweenPlugin.showBtmToTopTween(entryRow);
  }

  protected override initEvent(): void {
    const { wearBtn, lockAttrBtn } = this.parts;
    this.onTap(wearBtn, this.__oneKeyChangeHandler);
    this.onTap(lockAttrBtn, () => App.ui.popup(null, PlayerAttributePop));
    this.refreshOn([GEvent.TOTAL_FIGHT_CHANGE, GEvent.PLAYER_ATTR_UPDATE], this.showPower);
    this.addGevent(GEvent.PLAYER_MODEL_CHANGE, this.__modelChangeHandler);
    this.addGevent(GEvent.TERRITORY_USE, this.showLand);
    // The button lights on the equipment check alone, not on the entries, since wearing cannot
    // settle what they call for.
    bindRedPoint(wearBtn, checkMoreEquipRedPoint, WEARING_EVENTS);
  }

  /**
   * Shows the current state once, as the handlers bound in initEvent wait for a change.
   */
  protected override initData(): void {
    this.showPower();
    this.showLand();
    this.__modelChangeHandler();
    this.reportToGuide();
    if (App.gamesetting.tweenPlay && App.lw.isActWeapon()) this.showLegendWeapon();
  }

  /** It flashes up once the page stands. */
  private showLegendWeapon(): void {
    const { legendWeapon } = this.parts;
    // Hidden at once, then faded in after a second. Without the tween setting or an active weapon
    // this method is not called, and the alpha stays as the skin left it.
    legendWeapon.alpha = 0;
    // Ties the tween to the view's lifetime, so that it does not go on to flash an item whose page
    // is gone.
    this.own(() => Tween.removeTweens(legendWeapon));
    Tween.get(legendWeapon)
      .wait(LEGEND_WEAPON_DELAY_MS)
      .to({ alpha: 1 }, LEGEND_WEAPON_MS)
      .call(() => goldFlash(legendWeapon));
  }

  /**
   * Walks the names in their fixed order, so the order in which features register does not affect
   * the layout. A free place adds no button and leaves no gap.
   */
  private addEntries(row: Group, names: readonly RoleEntryName[]): void {
    for (const name of names) {
      const entry = roleEntries.find(name);
      if (entry) this.entryButtons.set(name, row.addChild(new RoleEquipBottomItem(name, entry)));
    }
  }

  /**
   * The controls are told apart by position. An entry without a button goes in as undefined and
   * keeps the later ones in their places, so a new control must not be put in between.
   */
  private reportToGuide(): void {
    const entry = (name: RoleEntryName) => this.entryButtons.get(name);
    App.guide.execute(
      GuideView.Role,
      2,
      this.parts.wearBtn,
      entry("pinionBtn"),
      entry("artifactBtn"),
      entry("fashionBtn"),
      entry("suitBtn"),
      entry("petCardBtn"),
    );
  }

  private showPower(): void {
    const { power, godForce } = this.parts;
    power.update(App.player.totalCap);
    godForce.value = App.player.playerAttrsInfo.god_force;
  }

  private showLand(): void {
    this.parts.land.model = App.territory.model;
  }

  private __modelChangeHandler(): void {
    // The sex comes after the spread and so wins over one in the model. The mount is left out
    // because the figure stands on the page.
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, this.parts.figure, HidePart.Mount);
  }

  private __oneKeyChangeHandler(): void {
    // Drops taps while an earlier request is still being waited on, so the same moves are not sent
    // twice.
    if (this.wearGuard.waiting) return;
    const moves = betterEquipmentMoves();
    if (moves.length === 0) {
      showTip("role9");
      return;
    }
    // Accepted only once there are moves to send, so a tap that finds nothing better does not hold
    // up the next one.
    this.wearGuard.accept();
    GoodsMsgProxy.movieItemBatch(moves);
    goldFlash(this.parts.figure);
  }
}
