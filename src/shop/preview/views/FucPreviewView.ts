/*
 * Shows the selected function in a panel above a grid of tiles, with one of three endings: buy its
 * pack, go and use or unlock it, or a stamp once bought. Selecting a tile runs __selectHandler,
 * which fills the panel and then calls updateAction; pack, point and chapter events run
 * updateAction alone, since they alter the buttons but not the words. The list's selected index is
 * the only record of the choice, and the buttons read it at the moment of the tap.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { previewIconURL } from "@/core/switches/previewIconURL";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, Ease, group, image, type PartsOf, row, scroller, skin, Tween, tileList } from "@/engine";
import { allPreviews, functionPacks } from "@/mainui/preview/previews";
import { isPackBought } from "@/shop/packs/isPackBought";
import { PackAction } from "@/shop/packs/PackAction";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, goldPanel, heading, page, secondaryButton, spacing, stamp } from "@/widgets/theme";
import { jumpIndexOf } from "../rules";
import { FucPreviewItem } from "./FucPreviewItem";

const ICON = 110;
const HELD = { zoom: 1.4, ms: 160 };

const fucPreviewSkin = skin("FucPreviewView", () => {
  const openIcon = image({ width: ICON, height: ICON, touchEnabled: true });
  const nameTxt = heading();
  const descTxt = bodyText();
  const itemGroup = rewardStrip({ size: 64, justify: "start" });
  const buyBtn = priceButton(CENTER);
  const buyImg = stamp("pack_bought", "jade", CENTER);
  const goBtn = secondaryButton("pack_go", CENTER);
  // The column count is repeated as COLUMNS in FucPreviewItem, and both must change together.
  const fucItemList = tileList({ renderer: FucPreviewItem, columns: 4, gap: spacing.sm, requireSelection: true });
  const words = column({ flex: 1, gap: 6 }, nameTxt, descTxt, itemGroup);
  const root = page(
    goldPanel(row({ gap: spacing.lg }, openIcon, words), group({ height: 58 }, buyBtn, buyImg, goBtn)),
    scroller({ flex: 1 }, fucItemList),
  );
  return { root, parts: { openIcon, nameTxt, descTxt, itemGroup, buyBtn, buyImg, goBtn, fucItemList } };
});

/** The functions that the chapters open one after another, each with a pack to help it along. */
export class FucPreviewView extends BaseUI<PartsOf<typeof fucPreviewSkin>> {
  /**
   * Field initialisers run once super() has returned, so the parts have to exist by then.
   */
  private readonly action = new PackAction(this.parts.buyBtn, this.parts.buyImg);
  /**
   * The pack whose rewards were last animated, so that drawing the same one again does not replay
   * them.
   */
  private shown: GiftPackTemp | undefined;

  constructor() {
    super("FucPreviewView", fucPreviewSkin);
  }

  /**
   * Undefined for an empty list or an index of -1, which is why each user of it checks first.
   */
  private get selected(): GiftPackTemp | undefined {
    const { items, selectedIndex } = this.parts.fucItemList;
    return items[selectedIndex];
  }

  getJumpIndex(): number {
    const { items, selectedIndex } = this.parts.fucItemList;
    // Open alone is not enough: a function whose pack is unbought still counts as something to
    // turn to.
    const isDone = (pack: GiftPackTemp) => App.playerVo.chapter >= (pack.value1 ?? 0) && isPackBought(pack);
    return jumpIndexOf(items, isDone, selectedIndex);
  }

  protected override initEvent(): void {
    const { fucItemList, buyBtn, goBtn, openIcon } = this.parts;
    fucItemList.on("change", this.__selectHandler, this);
    this.onTap(buyBtn, () => {
      if (this.selected) this.action.run(this.selected);
    });
    this.onTap(goBtn, this.go);
    this.addEnginEvent(openIcon, "touchBegin", () => this.lookClosely(true));
    // The finger may lift elsewhere or the touch be cancelled; with touchEnd alone the picture
    // would stay enlarged.
    for (const end of ["touchEnd", "releaseOutside", "touchCancel"] as const) {
      this.addEnginEvent(openIcon, end, () => this.lookClosely(false));
    }
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.POINT_CHANGE, GEvent.CHAPTER_CHANGE], this.updateAction);
  }

  protected override initData(): void {
    const { fucItemList } = this.parts;
    fucItemList.items = functionPacks().filter(({ preview }) => preview);
    // getJumpIndex needs a selection to start from: with a negative index jumpIndexOf answers 0
    // without looking for a pack still to be had.
    fucItemList.selectedIndex = 0;
    // The buttons that lead here announce what the road opens next.
    const coming = fucItemList.items.findIndex(({ value1 = 0 }) => value1 > App.playerVo.chapter);
    // In chapter 7, packs for chapters 3, 5 and 9 select index 2. In chapter 9 none is ahead, so
    // the first unbought pack is chosen, or index 0 if all are bought.
    fucItemList.selectedIndex = coming < 0 ? this.getJumpIndex() : coming;
    fucItemList.scrollToIndex(fucItemList.selectedIndex, "start");
    // Fills the panel without relying on a change event from the list; should one have come as
    // well, the shown check keeps the animation from playing twice.
    this.__selectHandler();
  }

  private __selectHandler(): void {
    const { selected } = this;
    if (!selected) return;
    const { openIcon, nameTxt, descTxt, itemGroup } = this.parts;
    // Packs and previews are matched by switch; without a match the name and description are
    // emptied, so those of the previous choice do not linger.
    const preview = allPreviews().find(({ switchId }) => switchId === selected.sontype);
    openIcon.source = previewIconURL(selected.icon ?? this.parts.fucItemList.selectedIndex + 1);
    nameTxt.text = preview?.name ?? "";
    descTxt.richText = preview?.desc ?? "";
    itemGroup.goods = previewGoods(selected.preview);
    if (selected !== this.shown) TweenPlugin.showRewardTween(itemGroup);
    this.shown = selected;
    this.updateAction();
  }

  private updateAction(): void {
    const { selected } = this;
    if (!selected) return;
    const { buyBtn, goBtn } = this.parts;
    const canBuy = PrivilegeHelp.isGPackCanShowByTemp(selected);
    this.action.show(selected, App.directBuy.callsBuyer(selected));
    buyBtn.visible = canBuy;
    // Offered only when the pack can be neither bought now nor has been bought, so it never shares
    // the centre with the buy button or appears for a bought pack.
    goBtn.visible = !canBuy && !isPackBought(selected);
  }

  /** The picture grows for as long as a finger rests on it. */
  private lookClosely(isHeld: boolean): void {
    const { openIcon } = this.parts;
    // Drops a growth still under way, so a short touch shrinks from wherever the picture has got
    // to.
    Tween.removeTweens(openIcon);
    Tween.get(openIcon).to({ zoom: isHeld ? HELD.zoom : 1 }, HELD.ms, Ease.quadOut);
  }

  /** An open function is shown; the others are won on the road. */
  private go(): void {
    const { selected } = this;
    if (selected && SwitchHelps.isopen(selected.sontype, false)) {
      // Windows are closed before the function is opened, as closing them afterwards could take
      // the new one away too.
      App.ui.closeAll();
      SwitchHelps.switchFuncByType(selected.sontype);
    } else App.scene.showRoad();
  }
}
