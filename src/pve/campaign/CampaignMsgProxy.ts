/*
 * Carries the camps' traffic both ways. The static methods send requests and return nothing; what
 * the server has to say arrives through the pushes that `addEvent` subscribes to. Many pushes fill
 * an object of `App.campaign` and then raise an event, so that screens can read the model again.
 * Others are handed on as the event's data and are not stored. `mirror` serves the plain pairing
 * of push, object and events, `listen` the pushes that need steps of their own.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { MessageProxy } from "@/core/net/MessageProxy";
import { PlayerPush } from "@/core/player/protocol";
import { CampType } from "./camps";
import { CampaignPush, CampaignRequest, type KillCounts, type LuckyRoll, RollKind } from "./protocol";
import { showSweepResult } from "./showSweepResult";

/**
 * Called apart from its class, so it must work without `this`.
 */
const { dispatch } = DispatcherManager;

/** The messages of all camps and boss modes. The requests check nothing: that is for the screens. */
export class CampaignMsgProxy extends MessageProxy {
  static sendExitCamp(): void {
    App.socket.sendArgs(CampaignRequest.exit);
  }

  static enterMapChat(channel: number, entry: { ac: number; mapid: number }): void {
    App.socket.sendArgs(CampaignRequest.announceEntry, channel, entry);
  }

  static reqExpCampSweep(campType: number): void {
    App.socket.sendArgs(CampaignRequest.sweep, campType);
  }

  /** 1 with the rebirth grade asks for the state, 2 with a tier claims its damage reward. */
  static reqCrossBossInfo(op: number, value: number): void {
    App.socket.sendArgs(CampaignRequest.crossBoss, op, value);
  }

  static palaceBossEnter(op: number, campType: number): void {
    App.socket.sendArgs(CampaignRequest.enterPalace, op, campType);
  }

  static sendPalaceBuy(count: number): void {
    App.socket.sendArgs(CampaignRequest.buyPalace, count);
  }

  static manyBossBuy(campType: number, count: number): void {
    App.socket.sendArgs(CampaignRequest.buyFieldBoss, campType, count);
  }

  static sendMonsterGod(op: number): void {
    App.socket.sendArgs(CampaignRequest.monsterGod, op);
  }

  static reqMonsterMultyResult(op: number, campType: number): void {
    App.socket.sendArgs(CampaignRequest.multipleReward, op, campType);
  }

  static getGodCampReward(mapId: number): void {
    App.socket.sendArgs(CampaignRequest.godCampReward, mapId);
  }

  static getActivityCamReward(campId: number): void {
    App.socket.sendArgs(CampaignRequest.activityReward, campId);
  }

  /**
   * The answer comes as the `entryAllowed` push, which is passed on as `CAMPAIGM_ENTER`.
   */
  static checkEnter(mapId: number): void {
    App.socket.sendArgs(CampaignRequest.checkEntry, mapId);
  }

  protected override addEvent(): void {
    this.followBosses();
    this.followCamps();
    this.followMap();
  }

  private followBosses(): void {
    // `mirror` receives the model's objects at the time of subscribing. They have to be filled in
    // place: if the model swapped `campVoDic` for a new object, these pushes would still write to
    // the old one.
    const model = App.campaign;
    this.mirror(CampaignPush.bossCamps, model.campVoDic, GEvent.CAMP_INFO_UPDATE);
    this.mirror(CampaignPush.taleBoss, model.taleInfo, GEvent.TALE_INFO_UPDATE);
    // Tale bosses share `campVoDic` with the other bosses, so `getCampVoById` finds them as well.
    this.mirror(CampaignPush.taleBossList, model.campVoDic, GEvent.TALE_INFO_UPDATE);
    this.mirror(CampaignPush.moreTaleBosses, model.campVoDic, GEvent.TALE_INFO_UPDATE);
    this.mirror(CampaignPush.ultimate, model.ultimateVo, GEvent.ULTIMATE_DEMON_INFO, GEvent.ULTIMATE_SEL);
    this.mirror(CampaignPush.devil, model.devilInfo, GEvent.DEVIL_LEAVE_TIME);
    this.mirror(CampaignPush.singleBoss, model.singleBossInfo, GEvent.SINGLE_BOSS_UPDATE);
    this.mirror(CampaignPush.fieldBossCounts, model.manyBossCountInfo, GEvent.MANY_BOSS_COUNT);
    this.mirror(CampaignPush.vipBoss, model.vipBossInfo, GEvent.VIP_BOSS_INFO);
    this.mirror(CampaignPush.crossBossCounts, model.crBossInfo.countInfo, GEvent.CROSS_BOSS_COUNT);
    this.mirror(CampaignPush.crossBossPanel, model.crBossInfo.panelInfo, GEvent.CROSS_BOSS_PANEL);
    this.listen(CampaignPush.palaceBoss, (info) => {
      // A push without heroes empties the list, while one without `bought` keeps the former count.
      model.palaceHeroes = info.n ?? [];
      model.palaceBought = info.bought ?? model.palaceBought;
      dispatch(GEvent.PALACE_BOSS_INFO, info);
    });
    this.listen(CampaignPush.entryAllowed, (entry) => dispatch(GEvent.CAMPAIGM_ENTER, entry));
    this.listen(PlayerPush.popInfo, ({ firstsoloboss }) => {
      // Only ever switched on here; a push that lacks the field does not take it back.
      if (firstsoloboss) model.isOverFiftyBoss = true;
    });
    this.listen(CampaignPush.monsterGod, (info) => {
      // The copy comes first, because `checkMonsterGod` plans from `monsterGodInfo` and would
      // otherwise use the former time. It also cancels its earlier plan, so repeated pushes do not
      // pile up announcements.
      this.oto(info, model.monsterGodInfo);
      dispatch(GEvent.MONSTER_GOD_INFO);
      model.checkMonsterGod();
    });
  }

  private followCamps(): void {
    const model = App.campaign;
    this.mirror(CampaignPush.activityCamps, model.plotCamInfo, GEvent.ACTIVITY_CAMPAIGN);
    // The target is the model itself, so the fields land directly on `App.campaign`.
    this.mirror(CampaignPush.multipleReward, model, GEvent.MONSTER_MULTY_RESULT);
    this.mirror(CampaignPush.godCamp, model.godInfo, GEvent.GOD_CAMP_UPDATE);
    this.mirror(CampaignPush.suitCamp, model.suitInfo, GEvent.SUIT_CAMP_UPDATE);
    this.mirror(CampaignPush.infiniteExp, model.infExpInfo, GEvent.EXP_CAMP_DATA);
    this.mirror(CampaignPush.infiniteGold, model.infGoldInfo, GEvent.GOLD_CAMP_DATA);
    this.mirror(CampaignPush.infiniteBatch, model.infBatchInfo, GEvent.EXP_CAMP_DATA);
    // No event is named, so readers have to look at `sweepInfo` when they need it.
    this.mirror(CampaignPush.sweepInfo, model.sweepInfo);
    this.listen(CampaignPush.sweepResult, showSweepResult);
    this.listen(CampaignPush.monsterCoins, ({ coin }) => {
      // `??` keeps the former sum only when none was sent; a sum of 0 is taken over.
      model.palaceCoin = coin ?? model.palaceCoin;
      dispatch(GEvent.PALACE_COUNT_UPDATE);
    });
  }

  private followMap(): void {
    this.mirror(CampaignPush.damageRank, App.campaign.damageInfo, GEvent.MAP_DAMAGE_RANK);
    // Both rankings share `damageInfo`, from which `forgetDamage` later removes the entries that
    // carry `s`.
    this.mirror(CampaignPush.devilDamageRank, App.campaign.damageInfo, GEvent.MAP_DAMAGE_RANK);
    this.listen(CampaignPush.novicePlot, () => dispatch(GEvent.NOVICE_PLOT));
    this.listen(CampaignPush.campKills, (kills) => dispatch(GEvent.EXP_MAP_KILL, kills));
    this.listen(CampaignPush.campEnd, (end) => dispatch(GEvent.EXP_MAP_END, end));
    this.listen(CampaignPush.auctionDrops, (goods) => dispatch(GEvent.FAMILY_AUCTION_DROP, goods));
    // These handlers use `this`, so they depend on `listen` calling them on the proxy.
    this.listen(CampaignPush.monsterKills, this.__monsterKillHandler);
    this.listen(CampaignPush.luckyRoll, this.__monsterRollHandler);
    this.listen(CampaignPush.mapRewards, this.__updateRewardHandler);
    for (const roll of [CampaignPush.monsterGodRoll, CampaignPush.crossBossRoll, CampaignPush.palaceBossRoll]) {
      // These rolls go out as they came, whereas `openRoll` sorts the stored ones first.
      this.listen(roll, (entries) => dispatch(GEvent.BOSS_LUCKY_ROLL, entries));
    }
  }

  private __monsterKillHandler(kills: KillCounts): void {
    // The same counts go to both records, and one event serves the readers of either.
    this.oto(kills, App.campaign.monsterKillInfo);
    this.oto(kills, App.campaign.unrealMonsterKillInfo);
    dispatch(GEvent.MONSTER_KILL);
  }

  private __monsterRollHandler(roll: LuckyRoll): void {
    if (roll.t === RollKind.Played) dispatch(GEvent.MONSTER_ROLL_PLAY, roll.u);
    if (roll.t === RollKind.Highest) dispatch(GEvent.MONSTER_ROLL_MAX, roll.a);
    // The other kinds end here: they are announced without touching `luckyInfo`.
    if (roll.t !== RollKind.Opened) return;
    const { luckyInfo } = App.campaign;
    // Rolls and item must be stored before `openRoll`, which takes no arguments and reads
    // `luckyInfo`. Points of 40, 95 and 60 then go out as 95, 60, 40.
    this.oto(roll.m, luckyInfo.m);
    luckyInfo.item = roll.item;
    App.campaign.openRoll();
    dispatch(GEvent.MONSTER_ROLL);
  }

  private __updateRewardHandler({ stype, goods }: { stype: number; goods: GoodsAmount[] }): void {
    // The new goods replace the former list instead of adding to it. Star Ocean has a list of its
    // own, yet the event is the same for both.
    if (stype === CampType.StarOcean) App.campaign.luanxinghaiRewardArr = goods;
    else App.campaign.monsterRewardArr = goods;
    dispatch(GEvent.MONSTER_REWARD_UPDATW);
  }
}
