/*
 * Shows one mode of the road as a tappable row and keeps it up to date. What is particular to the
 * mode comes from its entry, whose rank, note, rewards, clock and request are optional, so a
 * missing one leaves its place empty. Events redraw the whole row, while the heartbeat redraws the
 * clock alone. Data is asked for separately through request, and the answers reach the row through
 * the refresh events.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { type PartsOf, row } from "@/engine";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import { MODE_SWITCHES, type RoadMode } from "../protocol";
import { roadArt } from "../roadArt";
import type { RoadModeEntry } from "../roadModes";
import { fairyRoadMainItemSkin } from "./FairyRoadMainItem.skin";

/** The row of a mode on the road's home page. */
export class FairyRoadMainItem extends BaseUI<PartsOf<typeof fairyRoadMainItemSkin>> {
  constructor(
    readonly mode: RoadMode,
    private readonly entry: RoadModeEntry,
  ) {
    super("FairyRoadMainItem", fairyRoadMainItemSkin);
    this.name = `mode_${mode}`;
  }

  /** Asks for what the row shows of the mode. */
  request(): void {
    // The rank type is looked up anew for each request, as the entry may give a different one or
    // none.
    const rank = this.entry.rank?.();
    if (rank) RankMsgProxy.getRankList(rank);
    this.entry.request?.();
  }

  protected override initView(): void {
    this.parts.sceneImg.source = roadArt.mode(this.mode);
  }

  protected override initEvent(): void {
    const { redDot, events = [] } = this.entry;
    this.onTap(this, this.open);
    actAsButton(this);
    bindRedPoint(this.parts.redPointImg, redDot.check, redDot.events);
    // The mode's own events join the shared ones, so an entry can have its row redrawn without any
    // code here.
    this.refreshOn([GEvent.RANK_UPDATE_DATA, GEvent.DAY_HIDE_RED, QVEvent.UPDATE_HOUR1, ...events], this.updateView);
    // The clock has its own handler, which spares the reward icons from being rebuilt on every
    // heartbeat.
    this.addGevent(QVEvent.HEARTBEAT, this.updateClock);
    // Sent as a list's period ends.
    this.addGevent(GEvent.RANK_LAST_PLACES, this.request);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { noteTxt, rankTxt } = this.parts;
    const { rankKey = "road_rank" } = this.entry;
    const type = this.entry.rank?.();
    const words = this.entry.note?.() ?? "";
    noteTxt.set({ richText: words, visible: words !== "" });
    // A mode without a rank type shows no rank line; one with a type but no record yet shows the
    // line with an empty place.
    const record = type && App.rank.getData(type);
    rankTxt.text = type ? Language.getString(rankKey, record ? App.rank.getRankOrderTxt(type, record) : "") : "";
    this.updateRewards();
    this.updateClock();
  }

  private updateRewards(): void {
    const { rewardGroup } = this.parts;
    const rewards = this.entry.rewards?.() ?? [];
    // Walks over a copy, because disposing of a child can change the list of children during the
    // loop. The old icons have to go first, or each refresh would add another set.
    for (const child of [...rewardGroup.children]) child.dispose();
    rewardGroup.visible = rewards.length > 0;
    for (const { tid, count } of rewards) {
      const countTxt = outlinedText({ ...ONE_LINE, text: NumberUtil.getOldStoneString(count) });
      rewardGroup.addChild(row(smallIcon({ goodsTid: tid }), countTxt));
    }
  }

  private updateClock(): void {
    const { captionTxt, clockTxt } = this.parts;
    const clock = this.entry.clock?.();
    captionTxt.text = clock?.caption ? Language.getString(clock.caption) : "";
    // Seconds below zero are shown as zero, so a clock at -3 reads the same as one at 0. Without a
    // clock the text is empty.
    clockTxt.text = clock ? DateUtil.formatDateBySec5_3(Math.max(0, clock.seconds)) : "";
    clockTxt.textColor = clock && clock.seconds > 0 ? Color.C : Color.D;
  }

  private open(): void {
    // The switch is tested at the tap, since it may have closed after the row was built.
    if (isopen(MODE_SWITCHES[this.mode])) this.entry.open();
  }
}
