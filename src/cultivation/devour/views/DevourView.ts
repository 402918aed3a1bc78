/*
 * Shows the kinds of devouring, the steps of the chosen kind and the foods that raise it, and
 * sends the request to eat one. Choosing a kind refills the foods and redraws both halves;
 * choosing a food redraws only the lower one. Eating changes no count here: the new numbers come
 * with DEVOUR_INFO, which redraws the panels and may move the choice to another food. Counts are
 * read afresh from the models on each redraw, so besides the selections only the stage of the
 * cards is remembered.
 */
import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { rebirthRow } from "@/core/player/rebirth";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { relist } from "@/widgets/rows/relist";
import { DevourMsgProxy } from "../DevourMsgProxy";
import { getDevoutYearIcon } from "../devourArt";
import { devourChecks } from "../redPoints";
import { foodAttrs } from "../rules";
import { DevourAttrPop } from "./DevourAttrPop";
import { DevourFoodItem } from "./DevourFoodItem";
import { devourViewSkin } from "./DevourView.skin";
import { stepText } from "./stepText";

/** Whether the upper panel has a present step, a next one, or both. */
const Stage = { Top: 1, Between: 2, Start: 3 } as const;

/** Devouring: the kinds with their steps, and the foods that raise them. */
export class DevourView extends BaseUI<PartsOf<typeof devourViewSkin>> {
  private readonly guard = new TapGuard();
  /**
   * Zero is none of the stages, so the first kind with steps always resets the cards.
   */
  private shownStage = 0;

  constructor() {
    super("DevourView", devourViewSkin);
  }

  protected override initEvent(): void {
    const { kindList, foodList, swallowBtn, attrBtn, lookBtn, cards } = this.parts;
    this.addEnginEvent(kindList, "change", this.__selectHandler);
    this.addEnginEvent(foodList, "change", this.showFood);
    this.onTap(swallowBtn, this.__swallowBtnHandler);
    // The cards change which one counts as front at once, before the swing has ended, so the label
    // can be set right after the turn.
    this.onTap(lookBtn, () => {
      cards.turn();
      this.labelLook();
    });
    this.onTap(attrBtn, () => {
      const kind = kindList.selectedItem;
      if (kind) App.ui.popup(UIConst.TURNUP, DevourAttrPop, null, kind.sonType);
    });
    // Rebirth moves the limits and goods decide whether the button has a red point, so both redraw
    // the panels just as eating does.
    this.refreshOn([GEvent.DEVOUR_INFO, GEvent.GOODS_UPDATE, GEvent.REVOLVELIFE_UPDATE], this.refresh);
    this.addGevent(GEvent.DEVOUR_INFO, this.__autoSelectHandler);
    this.addGevent(GEvent.GOODS_UPDATE, this.__goodsHandler);
  }

  protected override initData(): void {
    const { kindList } = this.parts;
    kindList.items = App.devour.getDevourList().sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
    kindList.selectedIndex = 0;
    // Called directly, so the first filling does not depend on the list reporting a change.
    this.__selectHandler();
  }

  private refresh(): void {
    this.showAttr();
    this.showFood();
  }

  /** A food that is offered only while it is held may have come or gone. */
  private __goodsHandler(): void {
    const { kindList, foodList } = this.parts;
    // Sorted as in __selectHandler, so that the foods keep their order when the list is renewed.
    const offered = App.devour.getFoodListByType(kindList.selectedItem?.sonType ?? 0);
    if (relist(foodList, offered.sort(App.devour.sort))) this.showFood();
  }

  private __selectHandler(): void {
    const { kindList, foodList } = this.parts;
    const kind = kindList.selectedItem;
    if (!kind) return;
    this.parts.yearImg.source = getDevoutYearIcon(kind.icon ?? 0);
    foodList.items = App.devour.getFoodListByType(kind.sonType).sort(App.devour.sort);
    // A food chosen under another kind means nothing here, so the choice starts again at the
    // first.
    foodList.selectedIndex = 0;
    this.refresh();
  }

  /** When no more of the chosen food can be eaten, the next one that can is chosen. */
  private __autoSelectHandler(): void {
    const { foodList } = this.parts;
    const canEat = (food?: UpgradeTemp) => food !== undefined && devourChecks.checkFoodRPByStype(food.sonType);
    // The search starts at the head of the list, not behind the chosen food. The check also asks
    // for held goods, so the choice moves on when the stock runs out, not only at the limit.
    const next = foodList.items.findIndex(canEat);
    // With nothing edible, or while the chosen food still is, the player's choice stays.
    if (next < 0 || canEat(foodList.selectedItem)) return;
    foodList.set({ selectedIndex: next }).scrollToIndex(next);
    this.showFood();
  }

  private showAttr(): void {
    const kind = this.parts.kindList.selectedItem;
    if (!kind) return;
    const years = StringUtil.formatNumber_7(App.devour.getFoodAllYearByType(kind.sonType));
    App.bitmapNum.getView(NumberFont.Power, years, 0, this.parts.yearNum);
    if (kind.p6) this.showAttrByGrade(kind);
  }

  private showAttrByGrade(kind: UpgradeTemp): void {
    const { cards, lookBtn } = this.parts;
    const step = App.devour.getDevourStepGrade(kind.sonType);
    // With a maxgrade of 3, step 0 is Start, steps 1 and 2 are Between and step 3 is Top.
    const stage = step >= kind.maxgrade ? Stage.Top : step > 0 ? Stage.Between : Stage.Start;
    // At step 0 the front card shows step 1, since there is no present effect to tell.
    const shown = Math.max(1, step);
    // The thresholds are counted from index 0, so the entry at the present step belongs to the one
    // after it: at step 1 the second entry is read.
    const needed = StringUtil.formatNumber_8(numbersOf(kind.p6)[step]);
    const need = { [Stage.Top]: "devour18", [Stage.Between]: "devour02", [Stage.Start]: "devour02_2" }[stage];
    // Before the first step its effect is still to come.
    const heading = Language.getString(stage === Stage.Start ? "fairyroad3" : "450");
    cards.current.show(`${heading}：`, stepText(kind, shown));
    cards.next.show(`${Language.getString("fairyroad3")}：`, stepText(kind, shown + 1));
    for (const card of [cards.current, cards.next]) card.parts.needLab.text = Language.getString(need, needed);
    // Only between the ends are there two cards to compare. At step 0 the front card already holds
    // the next step, and at the top there is none.
    lookBtn.visible = cards.next.visible = stage === Stage.Between;
    // Reset only on a change of stage; otherwise each push would turn back a card that the player
    // has turned. The label comes last because it depends on which card is in front.
    if (stage !== this.shownStage) cards.reset();
    this.shownStage = stage;
    this.labelLook();
  }

  /** The button names the card behind. */
  private labelLook(): void {
    const { lookBtn, cards } = this.parts;
    lookBtn.label = Language.getString(cards.showsNext ? "devour_present" : "devour_next");
  }

  private showFood(): void {
    const food = this.parts.foodList.selectedItem;
    if (!food) return;
    // Must come before showNextStepCount, which blanks the count again for a locked food.
    this.showCount(food);
    this.showNextStepCount(food);
    this.showMiddleAttr(food);
    showRedPoint(this.parts.swallowBtn, devourChecks.checkFoodRPByStype(food.sonType));
  }

  private showCount({ sonType, cost, p7 = "" }: UpgradeTemp): void {
    const { foodItem, nameLab, countLab } = this.parts;
    const goods = new GoodsInfo(Number(cost));
    foodItem.data = goods;
    nameLab.richText = Language.getString(
      "devour12",
      GoodsQuality.getColorStringByQuality(goods.quality),
      goods.name,
      App.goods.getCountByTId(goods.tid),
    );
    const [eaten, most] = [App.devour.getFoodGradeByType(sonType), App.devour.getMaxCountByStype(sonType)];
    countLab.text = Language.getString("devour13", eaten, most, p7);
  }

  /** How many more the next stage of rebirth allows, or which one unlocks the food. The last one's limit is final. */
  private showNextStepCount({ sonType, p3, p7 = "" }: UpgradeTemp): void {
    const { countLab, nextLab } = this.parts;
    const { grade } = App.player.revolveLifeInfo;
    // A food without p3 compares with NaN, which is false, so it counts as unlocked.
    if (grade < Number(p3)) {
      countLab.text = "";
      nextLab.text = Language.getString("devour14_1", rebirthRow(Number(p3))?.name ?? "");
      return;
    }
    const next = App.turnup.getNextZhuanGrade(grade);
    // While a further stage exists its limit is shown, even if the present one is used up. Only at
    // the last stage does the text speak of being full.
    if (next !== undefined) {
      const most = App.devour.getMaxCountByStype(sonType, true);
      nextLab.text = Language.getString("devour14", App.turnup.getZhuanDesc(next), most, p7);
      return;
    }
    const isFull = App.devour.getFoodGradeByType(sonType) >= App.devour.getMaxCountByStype(sonType);
    nextLab.text = isFull ? Language.getString("advance_pill_full") : "";
  }

  /** What has been eaten gives, with the gain of a single one beside it. */
  private showMiddleAttr(food: UpgradeTemp): void {
    const { sonType, attrid = 0, p1, p7 = "" } = food;
    const eaten = App.devour.getFoodGradeByType(sonType);
    // An uneaten food still lists its attributes, at zero. The id is attrid + 1, the same that
    // foodAttrs reads, so these lines match the gains below.
    const total = eaten
      ? AttributeUtil.getAttrArrByTemp(foodAttrs(food, eaten))
      : AttributeUtil.getZeroTempTextArr(attrid + 1);
    // Keeps what follows the plus sign: "Attack+5" becomes "5". Totals and gains are paired by
    // index, so both must list the attributes in the same order.
    const gains = AttributeUtil.getAttrArrByTemp(foodAttrs(food, 1)).map((line) => line.split("+")[1] ?? "");
    this.parts.attrLab.richText = total
      .map((line, index) => `${line}\t${Language.getString("devour16", p7, gains[index] ?? "")}`)
      .join("\n");
    // A food worth 10 years, eaten 3 times, shows 30.
    this.parts.extraLab.text = p1 ? Language.getString("devour17", Number(p1) * eaten, p7, p1) : "";
  }

  private __swallowBtnHandler(): void {
    const { foodList, nextLab } = this.parts;
    const food = foodList.selectedItem;
    // The guard is asked only once a food is chosen, so a tap without one does not use it up.
    if (!food || !this.guard.accept()) return;
    const most = App.devour.getMaxCountByStype(food.sonType);
    if (most <= App.devour.getFoodGradeByType(food.sonType)) {
      // A limit of 0 means that nothing may be eaten yet. For a locked food nextLab already names
      // the unlocking stage, so its text serves as the tip.
      if (most) showTip("devour07");
      else msgTip(nextLab.text);
    } else if (devourChecks.checkFoodRPByStype(food.sonType)) {
      // Tip and burst follow at once, without waiting for the push that brings the new counts.
      DevourMsgProxy.sendInfo(food.sonType);
      showTip("devour10");
      const cell = foodList.rows.find((row) => row.data === food);
      if (cell instanceof DevourFoodItem) cell.burst();
    } else {
      // The limit was ruled out above, so what is usually missing is the goods; the alert is
      // opened for one of them.
      OutputAlert.show(Number(food.cost), 1);
    }
  }
}
