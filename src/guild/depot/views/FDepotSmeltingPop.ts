/*
 * Lets the player pick depot goods to smelt, by single taps, by filter or all at once, and shows
 * what the choice is worth. The choice is kept in App.fdepot and changed through
 * chooseForSmelting, while the cells only mirror it. Single taps come back as
 * SECTDEPOT_SMELTINGSELECT and refresh the texts; filters and the button for all rebuild the
 * cells. Fresh depot data starts again with the full list and unset filters.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import type { GoodsRecord } from "@/core/goods/protocol";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { padCells } from "@/items/bag/views/cells";
import { rebirthName } from "@/items/tips/equipment/equipLevelName";
import { TipsManager } from "@/widgets/items/TipsManager";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { Position } from "../../model/positions";
import { asGoods } from "../depotRows";
import { FamilyDepotMsgProxy } from "../FamilyDepotMsgProxy";
import { GUILD_CHEST, isEquipment, SMELTED_PER_CHEST, smeltingValue } from "../rules";
import { filterEquips, type LimitChoice, NO_LIMIT, rebirthLimits, smeltable, smeltingRoom } from "../smelting";
import { depotSmeltingSkin } from "./FDepotSmeltingPop.skin";

const QUALITIES = [3, 4, 5, 6];

/**
 * Puts a row without limit before the given ones, so the four qualities make five rows. A limit of
 * 0 gets the wording for none instead of the one for an upper bound.
 */
const choicesOf = (
  topic: "rebirth" | "quality",
  limits: readonly number[],
  nameOf: (limit: number) => string,
): LimitChoice[] => [
  { title: Language.getString(`family_smelt_${topic}`), limit: NO_LIMIT },
  ...limits.map((limit) => ({
    title: Language.getString(limit ? `family_smelt_${topic}_to` : `family_smelt_${topic}_none`, nameOf(limit)),
    limit,
  })),
];

/** Lets leader and deputies smelt what nobody needs. Enough of it brings the depot a chest. */
export class FDepotSmeltingPop extends BasePopFrame<PartsOf<typeof depotSmeltingSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("FDepotSmeltingPop", depotSmeltingSkin);
  }

  protected override initEvent(): void {
    const { gradeBox, qualityBox, allBtn, smeltBtn, previewBtn } = this.parts;
    for (const box of [gradeBox, qualityBox]) this.addEnginEvent(box, "change", this.filterEquips);
    this.onTap(allBtn, this.selectAll);
    this.onTap(smeltBtn, this.smelt);
    this.onTap(previewBtn, () => TipsManager.instance.show(new GoodsInfo(GUILD_CHEST, 1)));
    this.refreshOn([GEvent.FAMILY_DEPOT_INFO], this.initGoodsList);
    this.refreshOn([GEvent.SECTDEPOT_SMELTINGSELECT, GEvent.FAMILY_INFO], this.updateView);
    // Progress alone has changed here, so the bar is redrawn without the texts and buttons.
    this.refreshOn([GEvent.SECT_RECYLE_INFO], this.showProgress);
  }

  protected override initData(): void {
    this.initGoodsList();
  }

  /**
   * The choice is shared state and would otherwise outlive the window.
   */
  protected override removeEvent(): void {
    App.fdepot.chooseForSmelting([]);
  }

  /** Lists everything, and so no filter may claim otherwise. */
  private initGoodsList(): void {
    const { gradeBox, qualityBox } = this.parts;
    gradeBox.preData(choicesOf("rebirth", rebirthLimits(), rebirthName));
    qualityBox.preData(choicesOf("quality", QUALITIES, GoodsQuality.getQuaNameByQua));
    this.list(smeltable());
  }

  private list(records: readonly GoodsRecord[]): void {
    const { sectSmeltingArr } = App.fdepot;
    // Padding cells stay null, and the ticks come from the shared choice, so the choice must be
    // settled before the cells are built.
    this.parts.goodsList.items = padCells(records, smeltingRoom()).map((record) => ({
      goodsInfo: record && asGoods(record),
      isSelect: record !== null && sectSmeltingArr.includes(record.id),
    }));
    this.updateView();
  }

  /**
   * Takes all equipment, but goods of another kind only if they were chosen already, since those
   * ask for confirmation one by one. It works on everything that can be smelted, not just on what
   * the filters show, and therefore resets them.
   */
  private selectAll(): void {
    const { fdepot } = App;
    const isChosen = ({ id, tid }: GoodsRecord) => isEquipment(tid) || fdepot.sectSmeltingArr.includes(id);
    fdepot.chooseForSmelting(smeltable().filter(isChosen));
    this.initGoodsList();
    if (fdepot.sectSmeltingArr.length === 0) showTip("family351");
  }

  /**
   * Both filters apply together, and whatever matches replaces the whole choice, including pieces
   * picked by hand before.
   */
  private filterEquips(): void {
    const { gradeBox, qualityBox } = this.parts;
    const matching = filterEquips(gradeBox.data?.limit ?? NO_LIMIT, qualityBox.data?.limit ?? NO_LIMIT);
    App.fdepot.chooseForSmelting(matching);
    this.list(matching);
  }

  private smelt(): void {
    // The empty choice is dealt with first, so such a tap does not reach the guard that holds back
    // repeated requests.
    if (App.fdepot.sectSmeltingArr.length === 0) showTip("family_depot_choose");
    else if (this.guard.accept()) FamilyDepotMsgProxy.smelt();
  }

  private updateView(): void {
    const { valueTxt, descTxt, allBtn, smeltBtn } = this.parts;
    // Others can still look and tick goods, but get a note in place of the two buttons.
    const mayDecide = App.family.holds(Position.Deputy);
    valueTxt.richText = Language.getString("family224", smeltingValue(App.fdepot.sectSmeltingTidList));
    descTxt.text = mayDecide ? "" : Language.getString("family308");
    allBtn.visible = smeltBtn.visible = mayDecide;
    this.showProgress();
  }

  private showProgress(): void {
    const { progress } = this.parts;
    progress.maximum = SMELTED_PER_CHEST;
    progress.value = App.fdepot.smelted;
  }
}
