/*
 * Shows one title as a list row and turns taps on its buttons into requests. Each dataChanged call
 * works out the whole row again from the title record, App.appell and App.playerVo, so button
 * states are never carried over from the title shown before. Taps pass through one guarded wrapper
 * to activating, raising, wearing or showing in the chat. None of these steps edits the title
 * record; they send a message, use an item, ask for confirmation or show a tip.
 */
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { itemShowSlot } from "@/advance/shared/slots";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { AppellTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { isTopGrade } from "@/items/tips/goods/titleUse";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { AppellMsgProxy } from "../AppellMsgProxy";
import { TITLE_SHOW_KIND, TitleOp } from "../protocol";
import { activationCost, isTitleGoods, titlePower } from "../rules";
import { personalTitleSkin } from "./PersonalTitleItem.skin";
import { titleAttrText } from "./titleAttrText";

/** A title: what it gives and asks for, and the buttons that activate, wear and raise it. */
export class PersonalTitleItem extends BaseItemRenderer<AppellTemp, PartsOf<typeof personalTitleSkin>> {
  private readonly guard = new TapGuard();
  private readonly motion = new BaseListTween();

  constructor() {
    super(personalTitleSkin);
  }

  protected override initEvent(): void {
    const { actBtn, wearBtn, upgradeBtn, showBtn } = this.parts;
    const onTitle = (action: (title: AppellTemp) => void) => () => {
      // The actions arrive as unbound methods such as this.activate, so call must hand them the
      // row as their this. A row without data drops the tap before the guard is asked.
      if (this.data && this.guard.accept()) action.call(this, this.data);
    };
    this.onTap(actBtn, onTitle(this.activate));
    this.onTap(upgradeBtn, onTitle(this.upgrade));
    this.onTap(showBtn, onTitle(showInChat));
    this.onTap(
      wearBtn,
      onTitle(({ tid }) => AppellMsgProxy.sendAppellAct(TitleOp.Wear, tid)),
    );
    this.refreshOn([GEvent.APPELL_INFO_UPDATE, GEvent.WEAR_APPELL_CHANGE, GEvent.GOODS_UPDATE, GEvent.POINT_CHANGE]);
  }

  protected override dataChanged(title: AppellTemp): void {
    const { appellView, descTxt, actBtn, wearBtn, upgradeBtn, showBtn, curImg } = this.parts;
    const isWorn = App.playerVo.apid === title.tid;
    const canActivate = App.appell.canActivate(title);
    const canUpgrade = App.appell.canUpgrade(title);
    appellView.setData(title.tid);
    this.updateAttrs(title);
    this.showCost(title);
    descTxt.richText = title.isact ? deadlineOf(title) : conditionOf(title);
    curImg.visible = isWorn;
    wearBtn.visible = Boolean(title.isact) && !isWorn;
    // Still to be tapped, to be told what is missing.
    actBtn.set({ visible: !title.isact && !isWorn, filters: canActivate ? [] : [UIFilter.getGrayFilter()] });
    upgradeBtn.visible = canUpgrade;
    showBtn.visible = Boolean(title.isact) && itemShowSlot.get() !== undefined;
    showRedPoint(actBtn, App.appell.isDue(title));
    showRedPoint(upgradeBtn, canUpgrade);
    // The row is registered under its list index before the entry motion is started, and this
    // happens on each dataChanged, not just the first.
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }

  private updateAttrs(title: AppellTemp): void {
    this.parts.attrTxt.richText = titleAttrText(title, title.grade);
    this.parts.capTxt.text = Language.getString("appell16", titlePower(title, title.grade));
  }

  private showCost(title: AppellTemp): void {
    const { costGroup, costIcon, costTxt } = this.parts;
    const cost = activationCost(title);
    // Only an inactive title that costs ordinary goods shows a price; one without a cost, or whose
    // cost is a title item, hides the group.
    costGroup.visible = !title.isact && cost !== undefined && !isTitleGoods(cost);
    // Without a cost the icon and count keep their former content, which stays out of sight
    // because the group has just been hidden.
    if (!cost) return;
    costIcon.goodsTid = cost.tid;
    costTxt.text = String(cost.count);
  }

  /**
   * The order of the tests decides the route. An unreached condition ends in a tip whatever the
   * cost. A reached title without a cost is requested at once, one priced in ordinary goods goes
   * through buy, and one that needs a title item is activated by using that item, with no title
   * message sent from here.
   */
  private activate(title: AppellTemp): void {
    const cost = activationCost(title);
    if (title.isact) return;
    if (!App.appell.isReached(title)) showTip("appell12");
    else if (!cost) AppellMsgProxy.sendAppellPriAct(title.tid);
    else if (!isTitleGoods(cost)) this.buy(title, cost.tid, cost.count);
    else if (!App.appell.canActivate(title)) showTip("appell12");
    else useOne(cost.tid);
  }

  /**
   * Two ids meet here: titleId names the title to activate, tid the goods that pay for it. The
   * stock is checked before the prompt opens, and the request leaves only on confirmation.
   */
  private buy({ tid: titleId }: AppellTemp, tid: number, count: number): void {
    const { name } = new GoodsInfo(tid);
    if (!App.goods.checkCostEnough(tid, count)) {
      showTip("goodstip20", name);
      return;
    }
    Alert.show(Language.getString("appell21", count, name), {
      confirm: () => AppellMsgProxy.sendAppellPriAct(titleId),
    });
  }

  private upgrade(title: AppellTemp): void {
    if (!title.isact) showTip("appell6");
    else if (isTopGrade(title)) showTip("appell7");
    else if (!App.appell.canUpgrade(title)) showTip("appell8");
    else useOne(title.p4 ?? 0);
  }
}

function showInChat(title: AppellTemp): void {
  const { tid, grade = 1 } = title;
  confirmItemShow({
    mt: 0,
    st: 0,
    tid,
    cap: titlePower(title, grade),
    star: grade,
    gr: grade,
    jt: TITLE_SHOW_KIND,
    sw: 0,
    p1: 0,
    p2: 0,
    p3: 0,
    p4: 0,
  });
}

/**
 * Takes the first stack found in the props bag and uses a single piece of it; with no stack,
 * nothing is sent.
 */
function useOne(tid: number): void {
  const [stack] = App.goods.getGoodsListByTIDAndBagType(BagType.Props, tid);
  if (stack) GoodsMsgProxy.useGoods(stack.btype, stack.id, 1);
}

function deadlineOf({ indate, date = 0 }: AppellTemp): string {
  return indate ? Language.getString("appell17", DateUtil.formatLogDate(date)) : Language.getString("appell18");
}

function conditionOf({ show, desc = "", value = 0, p2 = 0 }: AppellTemp): string {
  if (!show) return Language.getString("appell10", desc);
  // Progress is capped at the target: with p2 at 100, a value of 120 reads as 100 of 100 in the
  // first colour, while 40 reads as 40 of 100 in the second.
  const [color, reached] = [value >= p2 ? Color.s41ff28 : Color.sff2d2d, Math.min(value, p2)];
  return Language.getString("appell11", color, desc, StringUtil.formatNumber_4(reached), StringUtil.formatNumber_4(p2));
}
