/*
 * Shows a draw event's tasks in one sorted list, above a panel with the great reward of a single
 * round. Each update of the activity refills the banner, the time left and the list, then hands a
 * round to turnTo, which fills the panel. The arrow buttons go through turnTo as well, so the
 * round shown is set and kept in range in one place. Turning changes just the panel; the task list
 * stays as the model gives it.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import { clamp } from "@/engine/math";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimButton } from "@/widgets/kit/ClaimButton";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import {
  goldPanel,
  heading,
  nextButton,
  ONE_LINE,
  page,
  previousButton,
  sectionHeading,
  spacing,
} from "@/widgets/theme";
import type { FunnyVo } from "../../model/FunnyVo";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { tierEntry } from "../../tiers/tierEntry";
import { ActivityView } from "../../tiers/views/ActivityView";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import type { DrawEventModel } from "../DrawEventModel";

const tasksSkin = skin("RoundTasksView", () => {
  const banner = bannerView({ alignSelf: "center" });
  const roundLab = heading(ONE_LINE);
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const leftBtn = previousButton();
  const rightBtn = nextButton();
  const rewardGroup = rewardStrip({ size: 64, justify: "center" });
  const bigAction = claimButton();
  const taskList = list({ renderer: FunnyBagItem, gap: spacing.sm });
  const bigRewardGroup = goldPanel(
    { gap: spacing.sm },
    sectionHeading(roundLab),
    row({ gap: spacing.sm }, leftBtn, column({ flex: 1 }, rewardGroup), bigAction, rightBtn),
    timeLab,
  );
  const root = page(banner, bigRewardGroup, scroller({ flex: 1 }, taskList));
  return { root, parts: { banner, roundLab, timeLab, leftBtn, rightBtn, rewardGroup, bigAction, taskList } };
});

/** The tasks of a draw, round by round. A round ends in a great reward, and later ones can be looked at beforehand. */
export class RoundTasksView extends ActivityView<PartsOf<typeof tasksSkin>> {
  /**
   * The round in the panel, from 1. It can differ from the player's own round while he looks at
   * others.
   */
  private shownRound = 1;
  /** The round that the player was in at the last look. */
  private ownRound = 0;

  constructor(private readonly model: DrawEventModel) {
    super("RoundTasksView", tasksSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.leftBtn, () => this.turnTo(this.shownRound - 1));
    this.onTap(this.parts.rightBtn, () => this.turnTo(this.shownRound + 1));
  }

  protected updateView(activity: FunnyVo): void {
    const { banner, timeLab, taskList } = this.parts;
    banner.funnyVo = activity;
    showTimeLeft(timeLab, activity);
    // toSorted makes a copy, so the model's own list keeps its order.
    taskList.items = this.model.getTaskList().toSorted(App.funny.bagListSortFunc);
    const { taskRound } = this.model;
    // ownRound starts at 0, so a first update in round 1 counts as new and opens that round. Later
    // updates in the same round keep the one being looked at: a player in round 2 who looks at
    // round 4 stays there until his own round changes.
    const isNew = taskRound !== this.ownRound;
    this.ownRound = taskRound;
    this.turnTo(isNew ? taskRound : this.shownRound);
  }

  /** Shows the great reward of a round. */
  private turnTo(round: number): void {
    const { roundLab, leftBtn, rightBtn, rewardGroup, bigAction } = this.parts;
    const rounds = this.model.getTaskBigRewardNum();
    // With 5 rounds, a request for 6 gives 5 and one for 0 gives 1.
    this.shownRound = clamp(round, 1, rounds);
    const reward = this.model.getTaskBigReward(this.shownRound);
    leftBtn.visible = this.shownRound > 1;
    rightBtn.visible = this.model.getTaskBigReward(this.shownRound + 1) !== undefined;
    roundLab.richText = Language.getString("secretarea_106", this.shownRound, rounds);
    rewardGroup.goods = reward?.rewardGoodsList;
    bigAction.visible = reward !== undefined;
    // The strip and the button have been set for a missing reward by now, and what follows needs a
    // real one.
    if (!reward) return;
    const reason = reward.activity.isProcessing ? undefined : Language.getString("time_over");
    // go and reason stand after the spread, so they replace whatever tierEntry put there.
    bigAction.show({ ...tierEntry(reward), go: undefined, reason });
  }
}
