/*
 * Lets the player strike a world's boss by tapping its figure. A tap passes through
 * `__clickGoupHandler`, which checks camp, ticket and boss in turn before `doClick` sends the hit
 * and plays its effects. Heartbeats meanwhile count the time without a tap, which together with
 * `isStanding` decides whether the hint shows. The figure is drawn from last season's ranking if
 * there is one, and that list is asked for whenever a world is shown.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import { DisplayQuality } from "@/core/settings/protocol";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { random, Tween } from "@/engine";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { strikeFoe } from "@/widgets/flying/strikeFoe";
import { caption, ONE_LINE, pill } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";
import type { CampTemp } from "../../campaign/camps";
import { BOSS_RANKS, type TimeBossRecord } from "../protocol";
import { ticketOf } from "../rules";
import { TimePlayMsgProxy } from "../TimePlayMsgProxy";
import { TimeBossBarrageView } from "./TimeBossBarrageView";
import { TimeBossPage } from "./TimeBossPage";

/**
 * The upper bound for the number that `speak` puts after `familyboss71_`; the texts have to reach
 * that far.
 */
const LINES = 16;
const BELOW_NAME = 86;
const COINS = 8;
/** Where they burst out, above its feet. */
const CHEST = 130;
/** After so many seconds without a blow, the player is shown where to tap. */
const IDLE_SECONDS = 5;
const PULSE = { zoom: 1.12, ms: 400 };

/** The page on which a world's boss is struck by taps, one ticket each. Last season's best player stands in for it. */
export class NewTimeBossView extends TimeBossPage {
  private readonly bubble = this.parts.stage.addChild(new AvatarChatView2(150, "right").set({ left: 0, bottom: 315 }));
  private readonly tapHint = this.parts.bossGroup.addChild(
    pill({ horizontalCenter: 0, bottom: 62, visible: false }, caption("timeboss6", ONE_LINE)),
  );
  /**
   * Raised by each heartbeat and set back to 0 by a tap.
   */
  private idleSeconds = 0;
  /**
   * Kept from the last `showActions`, for the taps and heartbeats that come between updates.
   */
  private isStanding = false;
  private isBarrageShown = false;

  constructor() {
    super("NewTimeBossView");
  }

  protected override initView(): void {
    // The seal depends on the display quality here, whereas `MoonTimeTravelView` adds it in any
    // case.
    if (App.gamesetting.isHigher(DisplayQuality.High)) this.addSeal();
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.bossGroup, this.__clickGoupHandler);
    // The list may arrive after the page is drawn; this update then lets the best player take the
    // boss's place.
    this.refreshOn([GEvent.RANK_LAST_LIST], this.updateInfo);
    this.refreshOn([QVEvent.HEARTBEAT], this.waitForTap);
    // Swells for 400 ms and shrinks for 400 ms, in a loop that does not depend on whether the hint
    // is visible.
    Tween.get(this.tapHint, { loop: true }).to({ zoom: PULSE.zoom }, PULSE.ms).to({ zoom: 1 }, PULSE.ms);
  }

  protected override showWorld(): void {
    RankMsgProxy.getLastRankList(BOSS_RANKS[this.curType]);
    super.showWorld();
    this.speak();
  }

  protected showActions(_boss: TimeBossRecord, isStanding: boolean): void {
    const { challengeBtn, sweepBtn, howTxt } = this.parts;
    // Taps on the figure take the place of both buttons, so they stay hidden even while the boss
    // stands.
    challengeBtn.visible = sweepBtn.visible = false;
    howTxt.visible = isStanding;
    this.isStanding = isStanding;
    this.showTapHint();
  }

  protected override showBossAvatar(camp: CampTemp, floor: number): void {
    // Undefined while the list has not come or is empty; the base class then draws the boss
    // itself.
    const [first] = App.rank.getLastData(BOSS_RANKS[this.curType])?.list ?? [];
    if (!first) {
      super.showBossAvatar(camp, floor);
      return;
    }
    FigureUtils.updateAvatar(first, this.parts.figure, HidePart.Mount);
    this.parts.nameTxt.text = first.name ?? "";
  }

  private waitForTap(): void {
    this.idleSeconds++;
    this.showTapHint();
  }

  private showTapHint(): void {
    // The hint comes with the fifth heartbeat after a tap, and never for a boss that is down.
    this.tapHint.visible = this.isStanding && this.idleSeconds >= IDLE_SECONDS;
  }

  private __clickGoupHandler(): void {
    const { camp } = this;
    // Any tap counts as activity, even one that cannot hit, so the hint goes before the checks
    // below.
    this.idleSeconds = 0;
    this.showTapHint();
    if (!camp) return;
    const ticket = ticketOf(camp);
    // Stands before the ticket tests, so the barrage also appears for a player who cannot pay.
    this.showBarrage();
    if (!ticket) return;
    // The ticket is tested before the boss: a player without one is shown where to get it, even if
    // the boss has already fallen.
    if (App.goods.getCountByTId(ticket) < 1) OutputAlert.show(ticket);
    else if (!this.isStanding) showTip("timeboss5");
    else {
      this.doClick(camp);
      this.speak();
    }
  }

  private doClick({ tid }: CampTemp): void {
    // The sound, flash and coins below follow at once, without waiting for the server, and say
    // nothing about the damage done.
    TimePlayMsgProxy.hitBoss(tid);
    App.sound.playEff(SoundIds.click_2);
    goldFlash(this.parts.figure);
    const { stage, figureGroup } = this.parts;
    // Y grows downwards, so taking `CHEST` away moves the burst up: feet at 600 give 470.
    strikeFoe(stage, { x: figureGroup.x, y: figureGroup.y - CHEST }, Currency.gold, COINS);
  }

  private speak(): void {
    this.bubble.setContent(Language.getString(`familyboss71_${random.int(1, LINES)}`));
  }

  private showBarrage(): void {
    // The flag is never cleared, so a page adds one barrage at most, however often it is tapped.
    if (this.isBarrageShown) return;
    this.isBarrageShown = true;
    // Over the boss, but behind what he says and the way to the ranks.
    this.parts.stage.addChildAt(new TimeBossBarrageView().set({ top: BELOW_NAME, left: 0 }), 1);
  }
}
