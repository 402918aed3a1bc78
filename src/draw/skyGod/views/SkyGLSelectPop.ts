/*
 * Lets the player pick a great prize from the choices of the current edition and sends the pick to
 * the server. When the popup is set up, the configured choices are filtered by what the player has
 * reached, and that filtered array serves both the list and the button. Nothing is sent until the
 * button is tapped; a valid pick then shows a tip and disposes the popup.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BaseItemSelectTween, BaseListSelectPatch } from "@/core/ui/plugins/selectTweens";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, group, ItemRenderer, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import {
  bodyText,
  footer,
  highlightPlate,
  hint,
  primaryButton,
  qualityColor,
  rowPlate,
  spacing,
} from "@/widgets/theme";
import { isOffered, type SkyGodChoice, skyGodChoices } from "../rules";
import { sendSkygodLottery } from "../sendSkygodLottery";

const rowSkin = skin("SkyGLSelectItem", () => {
  const goodsView = goodsItem({ longTouchShowTips: true });
  const nameTxt = bodyText({ flex: 1, size: 20 });
  const contentGroup = group(goodsView);
  const plate = rowPlate({ gap: spacing.md, padding: spacing.sm }, contentGroup, nameTxt);
  // While a row is selected, the highlight is laid over its plate by the skin's state, so the
  // renderer needs no code for it.
  return { root: plate, parts: { contentGroup, goodsView, nameTxt }, states: { selected: [highlightPlate(plate)] } };
});

/** One great prize to choose. Its picture swells as it is chosen, and a held finger tells more of it. */
class SkyGLSelectItem extends ItemRenderer<SkyGodChoice, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
    // Registered per row in the constructor, so it is set up once however often the row's data
    // changes.
    new BaseItemSelectTween().registerTarget(this);
  }

  protected override dataChanged(choice: SkyGodChoice): void {
    const goods = GoodsInfo.of(choice);
    this.parts.goodsView.data = goods;
    this.parts.nameTxt.set({ text: goods.name, textColor: qualityColor(goods.quality) });
  }
}

const popSkin = skin("SkyGLSelectPop", () => {
  const itemList = list({ renderer: SkyGLSelectItem, gap: spacing.sm, requireSelection: true });
  const sureBtn = primaryButton("7");
  const frameGroup = popGroup(
    "skygod07",
    hint("skygod08", { textAlign: "center" }),
    column(scroller({ maxHeight: 520 }, itemList)),
    footer(sureBtn),
  );
  return { root: frameGroup, parts: { frameGroup, itemList, sureBtn } };
});

/** The player chooses the great prize of this edition. */
export class SkyGLSelectPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("SkyGLSelectPop", popSkin);
  }

  protected override initData(): void {
    const { itemList, sureBtn } = this.parts;
    new BaseListSelectPatch().registerTarget(itemList);
    // Choices whose condition is not met are dropped; those without a condition stay.
    const choices = skyGodChoices(App.skygod.getCurStep()).filter((choice) => isOffered(choice, checkReachByCondType));
    itemList.items = choices;
    itemList.selectedIndex = 0;
    this.onTap(sureBtn, () => {
      // selectedIndex counts within the filtered list, so it must be looked up in choices and not
      // in the full configuration. If three prizes are configured and the first is filtered out,
      // index 0 means the second. With no choices the lookup gives undefined and the tap does
      // nothing.
      const chosen = choices[itemList.selectedIndex];
      if (!chosen) return;
      // The server gets the configured id, which does not depend on the row's position.
      sendSkygodLottery.choose(chosen.id);
      showTip("mb_25");
      this.dispose();
    });
  }
}
