import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { CondHelp } from "@/core/conditions/CondHelp";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { Color } from "@/core/utils/Color";
import { isMember } from "@/guild/model/isMember";
import { type EntryCheck, enterCamp } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { BossPage } from "@/pve/modes/page/BossPage";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import type { RankType } from "@/social/ranks/RankType";
import { renewWithPeriod } from "@/social/ranks/renewWithPeriod";
import { rewardTrack } from "@/widgets/kit/RewardTrack";
import { caption, ONE_LINE, roundButton, stamp } from "@/widgets/theme";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { campOfFight, fightsUntil, type GuildFight, isSettlingAt, LAST_STEP } from "../rules";

export interface GuildFightPage {
  id: string;
  /** Its tab in the guild's trials. */
  tab: number;
  fight: GuildFight;
  ranks: { players: RankType; guilds: RankType };
  /** The help text, and the title of the leader's plate. */
  help: string;
  leader: string;
  events: readonly EventName[];
  canChallenge(): boolean;
  hasAward(): boolean;
  openAwards(): void;
  /** What the awards are called, and the goods that stand for them. */
  awardLabel: string;
  award: number;
}

/** How the player and the guild stand. */
export interface Standing {
  /** The round or stage. */
  step: number;
  left: number;
  bought: number;
  made: number;
  /** When the period ends, in milliseconds. */
  endsAt: number;
  /** Nothing is left to fight in this period. */
  isOver?: boolean;
}

const PLAYERS_TAB = 2;
/** The boxes leave the foe less room than on other pages. */
const FOE_SCALE = 0.68;

/** The page of a fight that the whole guild carries on for some days. */
export abstract class GuildFightView extends BossPage {
  private readonly boxes = this.parts.extras.addChild(rewardTrack());
  private readonly boxBtn = this.parts.scene.addChild(
    roundButton("", undefined, { name: "boxBtn", right: 0, bottom: 0 }),
  );

  /** Every round or stage of the period is done. */
  private readonly passedImg = this.parts.scene.addChild(
    stamp("guild_fight_passed", "jade", { horizontalCenter: 0, bottom: 100, visible: false }),
  );
  /** The boxes are for challenges made, and not for those left. */
  private readonly madeTxt = this.parts.countGroup.addChild(caption(ONE_LINE));

  constructor(private readonly page: GuildFightPage) {
    super(page.id, undefined, page.help);
    const { rankBtn, modelGroup, leavesTxt } = this.parts;
    rankBtn.visible = true;
    this.boxBtn.parts.picture.source = IconManager.getGoodsIconSrc(page.award);
    this.boxBtn.label = Language.getString(page.awardLabel);
    leavesTxt.endedKey = "familyboss38";
    modelGroup.set({ scaleX: FOE_SCALE, scaleY: FOE_SCALE });
  }

  protected abstract standing(): Standing;
  protected abstract isBoxTaken(target: number, index: number): boolean;
  protected abstract buy(): void;
  /** What the foe has lost, and whatever else only this mode shows. */
  protected abstract showFoe(isPassed: boolean): void;

  pageShown(): void {
    RankMsgProxy.getRankList(this.page.ranks.players);
  }

  protected override initEvent(): void {
    super.initEvent();
    const { boxBtn } = this;
    const { rankBtn, addBtn } = this.parts;
    const { ranks, events, openAwards, hasAward } = this.page;
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([ranks.guilds, ranks.players], PLAYERS_TAB));
    this.onTap(boxBtn, openAwards);
    this.onTap(addBtn, this.__addBtnHandler);
    bindRedPoint(boxBtn, hasAward, events);
    bindRanksDot(rankBtn, ranks.guilds, ranks.players);
    renewWithPeriod(this, ranks.players);
    this.refreshOn([...events, GEvent.RANK_UPDATE_DATA], this.updateView);
    this.addGevent(QVEvent.HEARTBEAT, this.showTime);
  }

  protected override initData(): void {
    this.showBoss(campOfFight(this.page.fight));
  }

  protected override updateView(): void {
    const { fight, leader } = this.page;
    const { left, step, isOver = false } = this.standing();
    const places = App.rank.getData(this.page.ranks.players)?.list;
    const [first] = places ?? [];
    this.showLeader(leader, places && (first?.name ?? ""), first?.score, first ?? {});
    const colour = left > 0 ? Color.s41ff28 : Color.sff2d2d;
    this.showCount(Language.getString("familyboss20", colour, left, fight.limits().challenges));
    this.parts.countGroup.visible = !isOver;
    this.showBoxes();
    this.passedImg.visible = step > LAST_STEP;
    this.showFoe(step > LAST_STEP);
    this.showTime();
  }

  protected override __challengeBtnHandler(): void {
    this.challenge();
  }

  /** @param further What the mode asks before the player goes in. */
  protected challenge(...further: EntryCheck[]): void {
    const { tab } = this.page;
    enterCamp(this.currTemp, {
      checks: [
        { holds: isMember },
        { holds: CondHelp.isReachByTemp, tip: () => ["adventking06"] },
        { holds: () => !this.isSettling(), tip: () => ["familyboss34"] },
        { holds: () => this.standing().left > 0, otherwise: () => this.offerChallenge("familyboss31") },
        ...further,
        usualChecks.canSwitch,
      ],
      back: [UIConst.FAMILYTRIAL, tab],
    });
  }

  private isSettling(): boolean {
    const { endsAt } = this.standing();
    return isSettlingAt(endsAt / MS_PER_SECOND, App.clock.serverSecond, this.page.fight.days());
  }

  /** The window opens and closes while the page is open. */
  private showTime(): void {
    const { endsAt, isOver } = this.standing();
    const { leavesTxt } = this.parts;
    const end = fightsUntil(endsAt / MS_PER_SECOND, App.clock.serverSecond, this.page.fight.days());
    if (leavesTxt.endSecond !== end) this.showLeaving(end);
    this.showEntry(isOver ? null : undefined, this.page.canChallenge());
  }

  private showBoxes(): void {
    const { fight } = this.page;
    const { made } = this.standing();
    this.madeTxt.text = Language.getString("guild_fight_made", made);
    this.boxes.show({
      count: made,
      rewards: fight.boxes().map((need, index) => ({
        need,
        goods: previewGoods(`${fight.boxPreview}_${need}`),
        isClaimed: this.isBoxTaken(need, index),
        claim: () => FamilyBossMsgProxy.claimBox(fight.type, need),
      })),
    });
  }

  private __addBtnHandler(): void {
    if (this.isSettling()) showTip("familyboss69");
    else if (this.standing().left >= this.page.fight.limits().challenges) showTip("yunyou08");
    else this.offerChallenge("304");
  }

  /** @param soldOut What the player is told when no more can be bought. */
  private offerChallenge(soldOut: string): void {
    const { purchases, price } = this.page.fight.limits();
    const left = purchases - this.standing().bought;
    if (left <= 0) showTip(soldOut);
    else Alert.show(Language.getString("461", price, left, purchases), { confirm: () => this.buy() });
  }
}
