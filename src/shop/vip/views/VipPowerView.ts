/*
 * Shows a list of grades beside the privileges and the reward of the selected one, under the
 * player's experience bar. The selection in the list is the only record of which grade is shown,
 * and the details are read from it at each drawing. `showGrades` fills the list, selects and
 * scrolls; `updateView` refreshes the list and the bar; `showGrade` draws the details alone. Each
 * ends by calling the next, so an event from the server needs only `updateView`, and a tap in the
 * list only `showGrade`.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { PlayerMsgProxy } from "@/core/player/PlayerMsgProxy";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { StringUtil, TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import { column, list, type PartsOf, resources, row, scroller, skin } from "@/engine";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimButton } from "@/widgets/kit/ClaimButton";
import { claimStateOf } from "@/widgets/kit/claimState";
import { listFor } from "@/widgets/rows/listFor";
import { relist } from "@/widgets/rows/relist";
import { goldPanel, ONE_LINE, page, panel, sectionHeading, smallPrimaryButton, spacing, title } from "@/widgets/theme";
import { gradeReward, highestShownGrade } from "../rules";
import { vipExpView } from "./VipExpView";
import { VIP_ROW_HEIGHT, VipItem, type VipPrivilege, VipPrivilegeTextItem } from "./vipRows";

const LIST_WIDTH = 112;

const vipPowerSkin = skin("VipPowerView", () => {
  const expView = vipExpView({ flex: 1 });
  const rechargeBtn = smallPrimaryButton("sevencharge1");
  const gradeList = list({ renderer: VipItem, requireSelection: true });
  const gradeScroller = scroller({ width: LIST_WIDTH, alignSelf: "stretch" }, gradeList);
  const titleTxt = title({ ...ONE_LINE, size: 26 });
  const powerList = list({ renderer: VipPrivilegeTextItem, gap: spacing.sm });
  const rewardGroup = rewardStrip({ size: 64, flex: 1 });
  const getBtn = claimButton();
  const powers = column(
    { flex: 1, alignSelf: "stretch", gap: spacing.md },
    titleTxt,
    panel({ flex: 1 }, scroller({ flex: 1 }, powerList)),
    panel(sectionHeading("vip_reward"), row({ gap: spacing.sm }, rewardGroup, getBtn)),
  );
  return {
    root: page(
      goldPanel(row({ gap: spacing.sm }, expView, rechargeBtn)),
      row({ flex: 1, gap: spacing.md }, gradeScroller, powers),
    ),
    parts: { expView, rechargeBtn, gradeList, gradeScroller, titleTxt, powerList, rewardGroup, getBtn },
  };
});

/** What each VIP grade allows, and the reward for reaching it. */
export class VipPowerView extends BaseUI<PartsOf<typeof vipPowerSkin>> {
  /**
   * A grade, not a list index, in spite of the name; 0 means that none was asked for.
   */
  private defaultIndex = 0;

  /** @param titleChanged Told whether the selected grade is a super one. */
  constructor(private readonly titleChanged: (isSuper: boolean) => void) {
    super("VipPowerView", vipPowerSkin);
  }

  private get grade(): number {
    // The list begins at grade 1, so index 0 stands for grade 1.
    return this.parts.gradeList.selectedIndex + 1;
  }

  preData(grade = 0): void {
    this.selectIndex(grade);
  }

  selectIndex(grade: number): void {
    // A grade below 1 has no row, so it is ignored and an earlier request stays in force.
    if (grade < 1) return;
    this.defaultIndex = grade;
    // Before the view is set up the request is just stored, and `initData` draws it later.
    if (this.initFinish) this.showGrades();
  }

  protected override initEvent(): void {
    const { rechargeBtn, gradeList } = this.parts;
    rechargeBtn.visible = isChargingOpen();
    this.onTap(rechargeBtn, () => SwitchHelps.openRecharge());
    gradeList.on("change", this.showGrade, this);
    this.refreshOn([GEvent.CHAPTER_CHANGE, GEvent.VIP_REWARD_UP, GEvent.VIP_INFO_UPDATE], this.updateView);
  }

  protected override initData(): void {
    this.showGrades();
  }

  private showGrades(): void {
    const { gradeList, gradeScroller } = this.parts;
    const { svipGrade, maxVipGrade } = App.vip;
    gradeList.items = shownGrades();
    // Without a request the next grade is selected: a player of grade 3 gets index 3, which is
    // grade 4. At the top the index is held at the last grade: with 12 grades, grade 12 gives
    // index 11. A requested grade 5 becomes index 4.
    gradeList.selectedIndex = this.defaultIndex > 0 ? this.defaultIndex - 1 : Math.min(maxVipGrade - 1, svipGrade);
    // The layout has to be settled here, because the next line reads the scroller's height.
    gradeScroller.validateNow();
    // Puts the lower edge of the selected row at the bottom of the visible part. With rows of 60
    // in a height of 300, grade 8 would scroll by 480 - 300 = 180, while grade 3 would come to
    // -120 and so stays at 0.
    gradeScroller.scrollV = Math.max(0, VIP_ROW_HEIGHT * this.grade - gradeScroller.height);
    this.updateView();
  }

  private updateView(): void {
    relist(this.parts.gradeList, shownGrades());
    this.parts.expView.show(App.vip.svipgp, App.vip.svipGrade);
    this.showGrade();
  }

  private showGrade(): void {
    const { grade } = this;
    const { titleTxt, powerList, rewardGroup, getBtn } = this.parts;
    const isTaken = App.vip.rewards.taken.includes(grade);
    titleTxt.text = Language.getString("vip_power_title", StringUtil.getVipStr(grade));
    // The descriptions are keyed by grade; if the file or the grade's entry is absent, the list is
    // empty.
    listFor(powerList, grade, resources.getJson<Record<string, VipPrivilege[]>>("vip_desc_json")?.[grade] ?? []);
    rewardGroup.goods = gradeReward(grade);
    rewardGroup.claimed = isTaken;
    getBtn.show({
      state: claimStateOf(App.vip.canTakeReward(grade), isTaken),
      // This just sends the request. The page is drawn again when `VIP_REWARD_UP` arrives.
      claim: () => PlayerMsgProxy.sendReceiveVipReward(grade),
      go: isChargingOpen() ? () => SwitchHelps.openRecharge() : undefined,
    });
    this.titleChanged(grade > TOP_VIP_GRADE);
  }
}

/** A grade that is reached may bring further ones to light. */
const shownGrades = (): number[] => sequence(highestShownGrade(App.vip.svipGrade), 1);
