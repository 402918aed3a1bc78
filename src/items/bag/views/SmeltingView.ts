/*
 * Runs the furnace: it lists the offered pieces, sends the first gridful for smelting and plays
 * the melting meanwhile. `refresh` rebuilds list and grid from the bag, on goods events, on being
 * shown and after each round. `isSmelting` holds it back while cells animate, and also blocks a
 * second tap. The limit and the pet button have their own events, as they can change without the
 * list.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { DisplayQuality } from "@/core/settings/protocol";
import { SoundIds } from "@/core/sound/SoundIds";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { GATE_EVENTS, isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { auraEntry } from "@/cultivation/aura/auraEntry";
import { type PartsOf, Tween } from "@/engine";
import { campPetDot, campPetLabel, hasWayToCampPet, openCampPet } from "@/pve/camps/openCampPet";
import { bindPackButton } from "@/role/suits/views/bindPackButton";
import { ExchangeSwitch } from "@/shop/exchange/protocol";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { SMELT_BONUS_PRIVILEGE, SMELT_LIMIT_PRIVILEGE, SMELT_PACK, SMELT_TARGETS, SmeltGoods } from "../rules";
import { getCanSmeltingEquip, smeltPieces } from "../smelting";
import { padCells } from "./cells";
import { MAX_COUNT, SMELT_MS } from "./SmeltingItem";
import { FURNACE_COLUMNS, smeltingViewSkin } from "./SmeltingView.skin";

/** Behind the medallion of the packs. */
const GLOW = { key: EffectData.CK_JINKA, horizontalCenter: 0, top: 32 };

/** The privilege row that tells how much the role aura adds to smelting, in per mille. */
const AURA_BONUS = { masterType: SMELT_BONUS_PRIVILEGE, conditionType: 76 };

/** The furnace: the spare equipment, smelted a gridful at a time. */
export class SmeltingView extends BaseUI<PartsOf<typeof smeltingViewSkin>> {
  /**
   * All that is offered, not just what is sent next; `smelt` takes its pieces from the front of
   * it.
   */
  private allSmeltingEquips: GoodsInfo[] = [];
  /** The grid stands still while its pieces melt. */
  private isSmelting = false;

  constructor() {
    super("SmeltingView", smeltingViewSkin);
  }

  pageShown(): void {
    // Before initialization has finished there is nothing to update, and `initData` does the first
    // refresh itself.
    if (this.initFinish) this.refresh();
  }

  protected override initView(): void {
    const { shopBtn, packBtn } = this.parts;
    App.goods.playTweenArr = [];
    shopBtn.visible = isopen(ExchangeSwitch.Smelting, false);
    this.onTap(shopBtn, () => SwitchHelps.openSmeltingShop());
    bindPackButton(packBtn, SMELT_TARGETS);
    // Inserted at index 0, so that the glow lies behind the medallion and does not cover it.
    if (App.gamesetting.isHigher(DisplayQuality.High)) packBtn.parts.mainGroup.addChildAt(loopingEffect(GLOW), 0);
    const bonus = App.privilegetemp
      .getMasTypeTempByMas(AURA_BONUS.masterType)
      ?.find(({ condictionType }) => condictionType === AURA_BONUS.conditionType);
    // Per mille to percent: a `p1` of 125 reads 12.5, and a missing row reads 0. The text is built
    // once, so it stays the same for as long as this view exists.
    const label = Language.getString("ra_6", Number(bonus?.p1 ?? 0) / 10);
    this.addChild(auraEntry({ right: 20, bottom: 22 }, { direction: "left", label: () => label }));
  }

  protected override initEvent(): void {
    const { smeltBtn, limitTxt, petBtn } = this.parts;
    const petDot = campPetDot(SMELT_PACK);
    this.onTap(smeltBtn, this.smelt);
    this.onTap(petBtn, () => openCampPet(SMELT_PACK));
    bindRedPoint(petBtn, petDot.check, petDot.events);
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE], this.showPet);
    this.addEnginEvent(limitTxt, "link", () => void App.ui.showPopup("HelpDescFrame", "SMELTING"));
    this.refreshOn([GEvent.GOODS_UPDATE, GEvent.EQUIP_BAG_UPDATE], this.refresh);
    // Gate events redraw only the limit here; the grid is left alone.
    this.refreshOn([GEvent.SMELT_GOODS_CHANGE, ...GATE_EVENTS], this.showLimit);
  }

  protected override initData(): void {
    this.showPet();
    this.refresh();
  }

  /** A pet of its own raises what the furnace yields. */
  private showPet(): void {
    this.parts.petBtn.set({
      visible: hasWayToCampPet(SMELT_PACK),
      label: campPetLabel(SMELT_PACK, "smelting_pet"),
    });
  }

  private refresh(): void {
    const { coinTxt, equipList, smeltBtn } = this.parts;
    // Set before the check below, so the coins stay current even while the grid stands still or
    // the view is hidden.
    coinTxt.text = NumberUtil.toString(App.goods.getCountByTId(SmeltGoods.coin));
    // Replacing the items now would reset the melting cells. Nothing is lost by leaving: the end
    // of the round refreshes again, and so does `pageShown` for a hidden view.
    if (this.isSmelting || !this.visible) return;
    this.allSmeltingEquips = getCanSmeltingEquip();
    // Padding keeps the order, so a cell's index is also the index of its piece in the list.
    // `smelt` relies on that.
    equipList.items = padCells(this.allSmeltingEquips, MAX_COUNT, FURNACE_COLUMNS);
    this.showLimit();
    // Offered to the guide only once the grid is filled, as the target of its smelting step.
    App.guide.execute(GuideView.Smelting, 1, smeltBtn);
  }

  private showLimit(): void {
    const { limitGroup, limitLab, limitTxt } = this.parts;
    const limit = App.privilegetemp.getTotalRewardByMas(SMELT_LIMIT_PRIVILEGE);
    const used = App.goods.rglimit;
    // Without any such privilege row there is no limit to speak of, and the whole group
    // disappears.
    limitGroup.visible = App.privilegetemp.getMasTypeTempByMas(SMELT_LIMIT_PRIVILEGE) !== undefined;
    limitLab.text = Language.getString("smelting48");
    // Reaching the limit already switches the colour: with a limit of 30, a use of 29 still has
    // the second colour and 30 has the first.
    limitTxt.richText = Language.getString("smelting51", used >= limit ? Color.sff2d2d : Color.s4eff28, used, limit);
  }

  private smelt(): void {
    // The list still holds the pieces just sent until the round ends, so another tap would send
    // them again.
    if (this.isSmelting) return;
    // Of 30 offered pieces, 25 go now; the other five appear after the refresh and need another
    // tap.
    const pieces = this.allSmeltingEquips.slice(0, MAX_COUNT);
    if (pieces.length === 0) {
      showTip("smelting7");
      return;
    }
    // Set before the request goes out, so that a goods update arriving during the melting already
    // finds the grid locked.
    this.isSmelting = true;
    smeltPieces(pieces);
    App.sound.playEff(SoundIds.ronglian);
    for (const cell of this.parts.equipList.rows) {
      // The same bound as the slice above, so just the cells of the sent pieces melt. Rows further
      // down, which exist when more than 25 are offered, stay as they are.
      if (cell.itemIndex < MAX_COUNT) cell.playEffect();
    }
    Tween.get(this)
      .wait(SMELT_MS)
      .call(() => {
        // Must be cleared before the refresh, which would otherwise return early and leave the
        // shrunken pieces in the grid.
        this.isSmelting = false;
        this.refresh();
      });
  }
}
