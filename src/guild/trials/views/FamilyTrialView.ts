/*
 * Shows the guild trial's score, a countdown and the list of bosses, with buttons for goods,
 * awards, ranks and help. The skin builds the controls, and the view fills them from
 * `App.familyboss`, which it reads afresh at each redraw. Showing the page asks the server for the
 * trial's state, and two events redraw the score and the list separately. The view writes nothing
 * back to the shared state, so the row it adds for a player without a boss exists just on screen.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { MS_PER_SECOND } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, list, type PartsOf, row, skin, spacer } from "@/engine";
import { RankType } from "@/social/ranks/RankType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { heldCount } from "@/widgets/items/BaseGoodsCountItem";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { listWithHowTo } from "@/widgets/kit/howTo";
import {
  figure,
  glassPanel,
  helpButton,
  hint,
  linkButton,
  page,
  plusButton,
  smallButton,
  spacing,
} from "@/widgets/theme";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { type TrialBoss, TrialOp } from "../protocol";
import { TRIAL_EVENTS, trialsChecks } from "../redPoints";
import { TRIAL_TOKEN, TrialKind } from "../trialBosses";
import { FamilyTPreViewPop } from "./FamilyTPreViewPop";
import { FamilyTrialAwardPop } from "./FamilyTrialAwardPop";
import { FamilyTrialBossItem } from "./FamilyTrialBossItem";

/** Round the words of a link, which begin where the lines above them do. */
const LINK_MARGIN = 6;

const trialSkin = skin("FamilyTrialView", () => {
  const scoreTxt = figure({ size: 34 });
  const timeTxt = countdown("familybattle17");
  const awardBtn = smallButton("cptrial4");
  const rankBtn = smallButton("rank_enter");
  // The shift of -6 cancels the link's margin, so that its words start on the same left edge as
  // the score and the countdown.
  const goodsBtn = linkButton("public120", { alignSelf: "start", shiftX: -LINK_MARGIN });
  const helpBtn = helpButton();
  const head = glassPanel(
    row(
      { gap: spacing.md },
      column({ gap: 2 }, hint("guild_trial_score"), scoreTxt, timeTxt, goodsBtn),
      spacer(),
      column({ gap: spacing.sm }, awardBtn, rankBtn),
      helpBtn,
    ),
  );
  const bossList = list({ renderer: FamilyTrialBossItem, gap: spacing.sm });
  const tokens = heldCount({ goodsId: TRIAL_TOKEN });
  const addBtn = plusButton();
  const foot = row({ justify: "center", gap: spacing.sm }, tokens, addBtn);
  return {
    root: page({ gap: spacing.sm }, head, listWithHowTo(bossList, "guild_trial"), foot),
    parts: { scoreTxt, timeTxt, goodsBtn, awardBtn, rankBtn, helpBtn, bossList, addBtn },
  };
});

/** The trial bosses that the guild's members have woken, each with help from the others. */
export class FamilyTrialView extends BaseUI<PartsOf<typeof trialSkin>> {
  constructor() {
    super("FamilyTrialView", trialSkin);
  }

  pageShown(): void {
    FamilyBossMsgProxy.sendFamilyTrail(TrialOp.Ask);
  }

  protected override initEvent(): void {
    const { goodsBtn, awardBtn, rankBtn, helpBtn, addBtn } = this.parts;
    this.onTap(goodsBtn, () => App.ui.popup(null, FamilyTPreViewPop, null, "SECT_COLLEGE_TRIAL_GOODS"));
    this.onTap(awardBtn, () => App.ui.popup(null, FamilyTrialAwardPop, null));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.FAMILYTRAIL_C_RANK, RankType.FAMILYTRAIL_RANK]));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "GUILD_TRIAL"));
    this.onTap(addBtn, () => OutputAlert.showSources(TRIAL_TOKEN));
    bindRedPoint(awardBtn, trialsChecks.checkFTrialScoreRP, TRIAL_EVENTS);
    bindRedPoint(rankBtn, trialsChecks.checkFTrialRankRP, TRIAL_EVENTS);
    this.refreshOn([GEvent.FAMILYTRAIL_COUNTINFO], this.updateView);
    this.refreshOn([GEvent.FAMILYTRAIL_BOSSLIST], this.updateBosses);
  }

  protected override initData(): void {
    this.updateView();
    this.updateBosses();
  }

  private updateView(): void {
    // `stime` is in milliseconds while the countdown takes seconds, so 90000 turns into 90.
    const { cscore, stime } = App.familyboss.trialInfo;
    this.parts.scoreTxt.text = String(cscore);
    this.parts.timeTxt.endSecond = stime / MS_PER_SECOND;
  }

  private updateBosses(): void {
    const { familyboss, playerVo } = App;
    // A made-up entry under the player's own uid, marked with `isFake`, for the boss that the
    // player has not woken yet.
    const invitation: TrialBoss = {
      u: playerVo.uid,
      pn: "",
      onId: 0,
      bt: TrialKind.Token,
      h: 0,
      t: 0,
      isFake: true,
    };
    // The spread makes a copy because `sort` works in place and would reorder the manager's own
    // array. `trailSort` is passed without its owner, so it must not rely on `this` unless it is
    // bound.
    const bosses = [...familyboss.trailBossList].sort(familyboss.trailSort);
    // The invitation is added after the sorting and so stays first. With three bosses and none of
    // them the player's, four rows appear; once `hasMyBoss` is true, just the three do.
    this.parts.bossList.items = familyboss.hasMyBoss ? bosses : [invitation, ...bosses];
  }
}
