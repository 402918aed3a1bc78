import { PlayerHandler } from "@/battle/units/PlayerHandler";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { SwitchId } from "@/core/switches/SwitchId";
import { checkIsClose, checkIsOpenByType } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { isScreenOpen } from "@/core/ui/isVisitingScreen";
import { GMath } from "@/core/utils/GMath";
import { StringUtil } from "@/core/utils/StringUtil";
import { singleton } from "@/core/utils/singleton";
import { BaseEffectView } from "@/widgets/effects/BaseEffectView";
import { EffectData } from "@/widgets/effects/EffectData";
import { FightAddView } from "./FightAddView";
import { StandingTip } from "./StandingTip";

/** Raised so that its ring lies round the feet. */
const BURST = { rise: 55, frameMs: 100 };
const RANK_TIP_STEP = 5000;
/** The made-up standing: half of `crowd` is behind a player of `halfPower`. */
const STANDING = { crowd: 100_000, halfPower: 1_000_000, most: 999_999, leastStride: 20, greatestStride: 100 };

/** Celebrates the player's rises in level and power, each from the value that was last celebrated. */
export class TipPopManager {
  private level = 0;
  private power = 0;
  private paused = false;
  private lastCap = 0;
  private rankNum = 0;
  private levelUpPop: BaseEffectView | undefined;
  private fightAddView: FightAddView | undefined;

  static get instance(): TipPopManager {
    return singleton(TipPopManager);
  }

  start(): void {
    DispatcherManager.addListener(GEvent.LEVEL_CHANGE, this.playLevelUpEffect, this);
    DispatcherManager.addListener(GEvent.BATTLE_UI_CHANGE, this.playLevelUpEffect, this);
    DispatcherManager.addListener(GEvent.TOTAL_FIGHT_CHANGE, this.showPower, this);
  }

  set powerPaused(paused: boolean) {
    this.paused = paused;
    this.showPower();
  }

  /** Whether a new level is being announced, which any other show should let finish. */
  get isAnnouncing(): boolean {
    return this.levelUpPop !== undefined && !this.levelUpPop.disposed;
  }

  /** A boss who falls has the last word, and his spoils come next. */
  private playLevelUpEffect(): void {
    if (App.campaign.isMainBoss) return;
    const before = this.level;
    this.level = App.playerVo.grade;
    if (this.level <= before || !App.common.showsChanges) return;
    this.levelUpPop?.dispose();
    this.levelUpPop = new BaseEffectView();
    this.levelUpPop.show(before);
    this.burstOverPlayer();
    App.sound.playEff(SoundIds.dengjitishen);
  }

  /** The burst goes where the player goes. */
  private burstOverPlayer(): void {
    const { avatarLayer } = App;
    const burst = App.uiEffFactory.getMovieEffect().set({ name: "levelUpEffect" });
    const follow = {
      update(): void {
        const { x, y } = PlayerHandler.instance;
        burst.set({ x, y: y - BURST.rise });
      },
    };
    follow.update();
    avatarLayer.addEffect(burst);
    avatarLayer.registerEffect(follow);
    burst.own(() => avatarLayer.unregisterEffect(follow));
    burst.on("complete", burst.dispose, burst);
    burst.play(EffectData.LEVEL_UP_MC, BURST.frameMs, 1);
  }

  private showPower(): void {
    if (this.paused) return;
    const before = this.power;
    this.power = App.player.totalCap;
    // What the player comes with is no rise.
    if (!App.common.showsChanges) this.lastCap = this.power;
    else if (this.power > before) this.showRise(before);
  }

  private showRise(before: number): void {
    this.fightAddView?.dispose();
    this.fightAddView = new FightAddView();
    this.fightAddView.show(before, this.power);
    this.showFightPop();
  }

  /** Until the rank lists open, tells whoever is on the map now and then how many others they have passed. */
  private showFightPop(): void {
    const { power } = this;
    const gain = power - this.lastCap;
    const isDue = gain >= RANK_TIP_STEP && checkIsOpenByType(SwitchId.RankLists);
    if (!isDue || !checkIsClose(SwitchId.RankLists, false) || isScreenOpen()) return;
    this.lastCap = power;
    this.rankNum += GMath.randomInt(STANDING.leastStride, STANDING.greatestStride);
    const passed = Math.floor((power / (power + STANDING.halfPower)) * STANDING.crowd) + this.rankNum;
    const standing = Math.min(passed, STANDING.most);
    new StandingTip().show(Language.getString("public224", StringUtil.formatNumber_2(gain), standing));
  }
}
