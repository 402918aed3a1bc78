/*
 * Runs the growth of one spirit root, from its steps to the break-through. preData has to store
 * the root before initData reads it to fill the nodes and the star list. From then on, updateView
 * reads the state afresh from App.turnup each time one of the bound events arrives. The buttons
 * only send requests through TurnupMsgProxy and change nothing on screen themselves.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { msgTip } from "@/core/ui/msgTip";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import {
  breakConditions,
  breakCost,
  calLinggenXiuLianRate,
  cultivationCost,
  gradeRow,
  isGrown,
  nextMilestone,
  starRow,
} from "../../rules/roots";
import { TurnupMsgProxy } from "../../TurnupMsgProxy";
import { breakConditionText } from "./LinggenBreakCondItem";
import { linggenPopSkin } from "./LinggenUpgradePop.skin";

/** The growth of one spirit root: ten steps, then a break-through to the next star. */
export class LinggenUpgradePop extends BasePopFrame<PartsOf<typeof linggenPopSkin>> {
  private root = 0;
  /**
   * The star that the list was last scrolled to. It starts at 0, which matches a list resting at
   * its top, so a root without stars needs no scrolling.
   */
  private shownStar = 0;

  constructor() {
    super("LinggenUpgradePop", linggenPopSkin);
  }

  override preData(root: number): void {
    this.root = root;
  }

  protected override initEvent(): void {
    const { xiulianCost, xiulianBtn, breakCost: cost, breakBtn } = this.parts;
    xiulianCost.bind(xiulianBtn, () => TurnupMsgProxy.sendLinggenUpgrade(this.root));
    // Both the action and the dot read this.root when they run, not when they are bound.
    cost.bind(breakBtn, () => this.breakThrough(), { redDot: () => App.turnup.checkBreakCond(this.root) });
    // Rebirth is listened to as well because a break-through can ask for it, so a condition may
    // become met while the root itself stays as it is.
    this.refreshOn([GEvent.LINGGEN_INFO, GEvent.REVOLVELIFE_UPDATE, GEvent.CHAPTER_CHANGE], this.updateView);
  }

  protected override initData(): void {
    const row = starRow(this.root);
    for (const node of this.parts.nodes) node.setData(this.root);
    // One entry for each star, numbered from 1: a maxgrade of 3 gives steps 1, 2 and 3. Without a
    // star row the list is empty.
    this.parts.starList.items = Array.from({ length: row?.maxgrade ?? 0 }, (_, index) => ({
      stype: this.root,
      step: index + 1,
    }));
    this.updateView();
  }

  private updateView(): void {
    this.showAttr();
    this.updateCost();
    this.showStar();
  }

  /** Opens the list at the stars that come next. */
  private showStar(): void {
    const { starPane, starList } = this.parts;
    const { star } = App.turnup.getRoot(this.root);
    // Scrolls only when the star has changed; otherwise each step gained would pull the list away
    // from where the player had moved it.
    if (star === this.shownStar) return;
    this.shownStar = star;
    // The list starts with star 1 at index 0, so the index equal to the current star holds the
    // next one: with 3 stars, index 3 is star 4. At the last star there is no such element, and
    // the pane goes to its end.
    starPane.scrollV = starList.getElementAt(star)?.y ?? starPane.maxScrollV;
  }

  private updateCost(): void {
    const { xiulianGroup, xiulianCost, breakGroup, breakCost: cost, condList, maxImg } = this.parts;
    const state = App.turnup.getRoot(this.root);
    // A cost left undefined means that the action does not apply now, and its group is hidden
    // below. All the rules are given the same state, so they cannot disagree about the step or
    // star.
    const [growing, breaking] = [cultivationCost(this.root, state), breakCost(this.root, state)];
    maxImg.visible = isGrown(this.root, state);
    xiulianGroup.visible = growing !== undefined;
    breakGroup.visible = breaking !== undefined;
    xiulianCost.cost = growing;
    condList.items = breakConditions(this.root, state);
    cost.cost = breaking;
  }

  private showAttr(): void {
    const { nameLab, attrLab, nextLab } = this.parts;
    const { grade, star } = App.turnup.getRoot(this.root);
    const [stars, growth] = [starRow(this.root), gradeRow(this.root)];
    if (!stars || !growth) return;
    const next = nextMilestone(stars, star);
    const record = TemplateManager.getAttriTempsById((stars.attrid ?? 0) + next);
    // Takes the record just after the row's attrid and scales it by the rate for the current
    // grade.
    const grown = AttributeUtil.getAttrTempByAttrId((growth.attrid ?? 0) + 1, calLinggenXiuLianRate(growth, grade));
    nameLab.text = star
      ? Language.getString("linggen_name", stars.name ?? "", StringUtil.getNumString(star))
      : (stars.name ?? "");
    attrLab.richText = AttributeUtil.addColor(AttributeUtil.getAttrArrByTemp(grown).join("　"), undefined, "　") ?? "";
    nextLab.text = Language.getString("linggen05", StringUtil.getNumString(next), record?.desc ?? "");
  }

  /** Asks first, and names a condition that is not met. */
  private breakThrough(): void {
    const state = App.turnup.getRoot(this.root);
    // Finds the first unmet condition in list order, so the tip names one at a time.
    const unmet = breakConditions(this.root, state).find(({ type, value }) => !checkReachByCondType(type, value));
    const cost = breakCost(this.root, state);
    if (unmet) msgTip(breakConditionText(unmet));
    // Kept apart from the tip, since a root with no break-through cost also stops here, but
    // silently.
    if (unmet || !cost) return;
    const { name, quality } = new GoodsInfo(cost.tid);
    Alert.show(Language.getString("linggen12", GoodsQuality.getColorStringByQuality(quality), name, cost.count), {
      confirm: () => TurnupMsgProxy.sendLinggenBrake(this.root),
    });
  }
}
