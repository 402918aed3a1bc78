/*
 * Shows the bowl's boss with its name, figure, rewards and records, and offers either the
 * challenge button or a stamp that it is done. What comes from the camp data is set once in
 * initData, while updateView redraws the records and the done state from App.jewelbowl at two of
 * the bowl's events. The challenge itself is handed to enterCamp, together with the way back to
 * this tab.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, group, type PartsOf, scroller, skin, spacer } from "@/engine";
import { enterCamp } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { scenicPage } from "@/widgets/frame/scenicPage";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { caption, footer, glow, hint, insetPanel, pedestal, primaryButton, stamp, title } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { JBOWL_BOSS } from "../protocol";

/**
 * Goes with the frame's name into the way back from the fight. JBowlOpenFrame keys this page by
 * JBowlTab.Boss, so the two values have to agree.
 */
const TAB = 5;
const RECORDS_HEIGHT = 180;

const bossSkin = skin("JBowlBossView", () => {
  const nameTxt = title({ horizontalCenter: 0, top: 0, wordWrap: false });
  // Without a size the group is a mere point, centred 56 above the bottom of the scene, and the
  // figure is placed from there.
  const modelGroup = group({ horizontalCenter: 0, bottom: 56, width: 0, height: 0 });
  const scene = group(
    { height: 320 },
    glow({ horizontalCenter: 0, verticalCenter: 20, width: 300, height: 300 }),
    pedestal({ horizontalCenter: 0, bottom: 18 }),
    modelGroup,
    nameTxt,
  );
  const rewards = rewardStrip({ size: 64 });
  const recordsLab = caption();
  const challengeBtn = primaryButton("37");
  const doneMark = stamp("jewelbowl_boss_done", "jade");
  return {
    root: scenicPage(
      "golden_toad",
      scene,
      hint("jewelbowl_boss_hint", { textAlign: "center" }),
      rewards,
      insetPanel(scroller({ maxHeight: RECORDS_HEIGHT }, column(recordsLab))),
      spacer(),
      footer(challengeBtn, doneMark),
    ),
    parts: { nameTxt, modelGroup, rewards, recordsLab, challengeBtn, doneMark },
  };
});

/** The boss of the bowl, which gives its treasure once a day. */
export class JBowlBossView extends BaseUI<PartsOf<typeof bossSkin>> {
  /**
   * A field initialiser runs right after super returns, so the parts must exist by then, and
   * initData may use the figure only later.
   */
  private readonly figure = this.parts.modelGroup.addChild(new FigureView());

  constructor() {
    super("JBowlBossView", bossSkin);
  }

  protected override initData(): void {
    const { nameTxt, rewards, challengeBtn } = this.parts;
    // Only the first camp of this type counts. If there is none, the name stays empty and no
    // figure is dressed.
    const [camp] = App.campaign.getCampsByType(JBOWL_BOSS);
    nameTxt.text = camp?.name ?? "";
    rewards.goods = App.goods.getGoodsListByPreId(camp?.pre ?? "");
    if (camp?.avate) this.figure.updatePart(camp.avate);
    this.onTap(challengeBtn, () => enterCamp(camp, { checks: [usualChecks.canSwitch], back: ["JBowlOpenFrame", TAB] }));
    this.refreshOn([GEvent.JBOWL_TICKEYINFO, GEvent.JBOWL_CLOSE_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { recordsLab, challengeBtn, doneMark } = this.parts;
    // One flag drives the button, its dot and the stamp, so exactly one of button and stamp is
    // visible.
    const isDone = App.jewelbowl.ticketInfo.boss > 0;
    recordsLab.richText = App.jewelbowl.getJBowlBossRecordList().join("<br>");
    challengeBtn.visible = !isDone;
    doneMark.visible = isDone;
    showRedPoint(challengeBtn, !isDone);
  }
}
