/*
 * Draws the page on which a player summons, fights and claims an own relic boss, with the list of
 * bosses below it. The view keeps no copy of the boss: updateView and the tap handlers both read
 * App.southRelic at the moment they run. Showing the page sends a request for news, and
 * SOUTH_RELIC_INFO or a change of goods then leads to a redraw. Taps that act on the boss pass a
 * shared guard first, and the actions themselves live in bossActions.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { ActivityView } from "@/activity/tiers/views/ActivityView";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import type { PartsOf } from "@/engine";
import { RankType } from "@/social/ranks/RankType";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { colors, cssColor } from "@/widgets/theme";
import { buyChallenge, callForHelp, challengeBoss, claimBoss, offerSweep, summonBoss } from "../bossActions";
import { RelicGoods, RelicOp, type SouthRelicBossVo } from "../protocol";
import { RELIC_EVENTS, relicChecks } from "../redPoints";
import { readSeason, relicLimits, summonCost } from "../rules";
import { isOver } from "../SouthRelicManager";
import { SouthRelicMsgProxy } from "../SouthRelicMsgProxy";
import { themeLook } from "../themes";
import { lifeOf } from "./SouthRelicBossItem";
import { relicBossSkin } from "./SouthRelicBossView.skin";
import { SouthRelicDamageRankView } from "./SouthRelicDamageRankView";
import { SouthRelicRwardPrePopUI } from "./SouthRelicRwardPrePopUI";

/**
 * Used when the page is shown, when a countdown ends and after a failed sweep, so that what is
 * drawn catches up with the server.
 */
const askAnew = () => SouthRelicMsgProxy.southRelicBoss(RelicOp.Ask);

/** The player's own boss of the relic, and those of the others. */
export class SouthRelicBossView extends ActivityView<PartsOf<typeof relicBossSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("SouthRelicBossView", relicBossSkin);
  }

  pageShown(): void {
    askAnew();
  }

  protected override initEvent(): void {
    const { rankBtn, preBtn, damageBtn, helpBtn, descBtn, callBtn, challengeBtn, mopupBtn, addBtn } = this.parts;
    const { statusTxt, returnTxt, themeGroup, themeImg } = this.parts;
    // Looks the boss up at the tap and not when the handler is bound, so an action gets the
    // present boss even if it has changed since the last drawing. Without a boss nothing happens,
    // and the guard is not even asked.
    const withOwn = (action: (boss: SouthRelicBossVo) => void) => () => {
      const boss = App.southRelic.getMineBossData();
      if (boss && this.guard.accept()) action(boss);
    };
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.SOUTH_RELIC, RankType.SOUTH_RELIC_FM_RANK]));
    this.onTap(preBtn, () => App.ui.popup(null, SouthRelicRwardPrePopUI, null, this.grade));
    this.onTap(
      damageBtn,
      withOwn((boss) => App.ui.popup(null, SouthRelicDamageRankView, null, boss)),
    );
    this.onTap(helpBtn, callForHelp);
    for (const part of [descBtn, themeGroup]) {
      this.onTap(part, () => void App.ui.showPopup("HelpDescFrame", "SOUTH_RELIC"));
    }
    this.onTap(callBtn, () => this.guard.accept() && summonBoss());
    // One button serves two ends: a boss that is over is claimed, a living one is fought.
    // showOwnBoss picks the label by the same isOver test, so the two must change together.
    this.onTap(
      challengeBtn,
      withOwn((boss) => (isOver(boss) ? claimBoss(boss) : challengeBoss(boss))),
    );
    this.onTap(mopupBtn, withOwn(offerSweep));
    this.onTap(addBtn, buyChallenge);
    TweenPlugin.showBtnTween(rankBtn);
    TweenPlugin.showLogoTween(themeImg);
    bindRedPoint(challengeBtn, relicChecks.checkOwnRelicBoss, RELIC_EVENTS);
    // A boss has left, or a challenge has returned.
    for (const label of [statusTxt, returnTxt]) label.on("complete", askAnew);
    // Goods matter here too, because the colour of the summon cost and the choice between count
    // and ticket depend on what the player holds.
    this.refreshOn([GEvent.SOUTH_RELIC_INFO, GEvent.GOODS_UPDATE], this.redraw);
    // A refused sweep suggests that the page is out of date, so the tip is followed by a fresh
    // request.
    this.addGevent(GEvent.SOUTH_MOPUP_ERROR, (tip) => {
      showTip(tip);
      askAnew();
    });
  }

  protected updateView({ p4 }: FunnyVo): void {
    this.showSeason(p4);
    this.showOwnBoss(App.southRelic.getMineBossData());
    this.showCounts();
    const others = App.southRelic.getAllBossData();
    this.parts.bossList.items = others;
    this.parts.emptyTxt.visible = others.length === 0;
  }

  /** Of the player's boss, or of the next one. */
  private get grade(): number {
    // The title and the reward preview both take this grade, so they agree whether or not a boss
    // has been summoned.
    return App.southRelic.getMineBossData()?.grade ?? App.southRelic.bossInfo.grade;
  }

  private showSeason(text: string): void {
    const { themeGroup, themeImg, themeTxt, starList } = this.parts;
    const { theme, themeRate, stars } = readSeason(text);
    const look = themeLook(theme);
    // For a theme without a look the group is hidden, and its old picture and text may stay as
    // they are.
    themeGroup.visible = look !== undefined;
    if (look) {
      themeImg.source = look.picture;
      themeTxt.richText = Language.getString(
        "southrelic54",
        Language.getString(look.textKey),
        themeRate / PER_MILLE_IN_PERCENT,
      );
    }
    starList.items = stars;
  }

  private showOwnBoss(boss: SouthRelicBossVo | undefined): void {
    const { stage, nameTxt, lifeGroup, bar, hpTxt, damageBtn, helpBtn, statusTxt, rewards } = this.parts;
    const { costIcon, costTxt, costGroup, callBtn, challengeBtn, mopupBtn } = this.parts;
    const camp = App.southRelic.getCurBossTemp();
    // The page has three states: no boss, a living one, and one that is over but still there to be
    // claimed. isAlive with the undefined test tells them apart, and the visibilities below follow
    // from these two.
    const isAlive = boss !== undefined && !isOver(boss);
    stage.camp = camp ?? {};
    nameTxt.text = App.southRelic.getBossTitle(this.grade);
    lifeGroup.visible = isAlive;
    damageBtn.visible = boss !== undefined;
    helpBtn.visible = isAlive;
    // Without a boss the bar and its text keep their last values, which do not show because
    // lifeGroup is hidden.
    if (boss) {
      const life = lifeOf(boss);
      bar.value = life.percent;
      hpTxt.text = life.text;
    }
    // A living boss gets a countdown to bct. One that is over has no end second and gets a fixed
    // text on the next line, which must come after this one.
    statusTxt.endSecond = isAlive ? boss.bct : undefined;
    if (boss && !isAlive) statusTxt.text = Language.getString("southrelic12");
    rewards.visible = boss !== undefined && !isAlive;
    if (boss && !isAlive) rewards.items = GoodsInfo.listOf(App.southRelic.getRewardByRankAndGrade(boss));
    statusTxt.visible = boss !== undefined;

    // Just the first cost is shown. An empty list leaves cost undefined, and then the group stays
    // hidden even when a boss can be summoned.
    const [cost] = summonCost();
    costGroup.visible = boss === undefined && cost !== undefined;
    if (cost) {
      costIcon.goodsTid = cost.tid;
      costTxt.text = String(cost.count);
      // Holding exactly the cost is enough: with a cost of 5, holding 5 gives the gain colour and
      // holding 4 the warning.
      costTxt.textColor = App.goods.getCountByTId(cost.tid) >= cost.count ? colors.gain : colors.warning;
    }
    callBtn.visible = boss === undefined;
    challengeBtn.set({ visible: boss !== undefined, label: Language.getString(isAlive ? "37" : "104") });
    // The best damage is looked up by owner and not by boss id, so a sweep also needs an earlier
    // hit on record for that owner.
    mopupBtn.visible = isAlive && App.southRelic.getMaxDmgById(boss.owner) > 0;
  }

  private showCounts(): void {
    const { countTxt, ticketGroup, dayTxt, returnTxt } = this.parts;
    const { count, countTime, made } = App.southRelic.bossInfo;
    const { most, returnSeconds, challenges } = relicLimits();
    // The ticket takes the place of the count once the count is used up. With a count of 2 and
    // three tickets the count still shows; with 0 and three tickets the ticket does.
    const usesTicket = count === 0 && App.goods.getCountByTId(RelicGoods.ticket) > 0;
    const color = cssColor(count > 0 ? colors.gain : colors.warning);
    countTxt.set({ visible: !usesTicket, richText: Language.getString("southrelic22", color, count, most) });
    ticketGroup.visible = usesTicket;
    // Shows what is left of the day, not what was used: 3 made out of 10 gives 7. The floor of 0
    // covers a made count above the limit.
    dayTxt.richText = Language.getString("southrelic56", Math.max(0, challenges - made), challenges);
    // Below the limit the next challenge returns at countTime plus returnSeconds, so 1000 and 600
    // give second 1600. With a full count nothing is due, and there is no end to count to.
    returnTxt.endSecond = count < most ? countTime + returnSeconds : undefined;
  }
}
