import type { RoleVO } from "@/battle/records/RoleVO";
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { ConfigConst } from "@/core/config/ConfigConst";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { ClockManager } from "@/core/time/ClockManager";
import { serverClock } from "@/core/time/ServerClock";
import { MS_PER_SECOND } from "@/core/time/units";
import { SceneType } from "@/world/map/rules";
import { CampCatalogue } from "./CampCatalogue";
import { type CampTemp, CampType } from "./camps";
import { CampReward, type CampVo, MonsterGodState } from "./protocol";
import { clearRobotPopsSlot, createExtra, createMirrorRobot, goToMirrorFight, type RobotPayload } from "./robots";
import { dailyWindows, isWithin, nextBoundary, roundToShow } from "./schedule";
import { wipePrices } from "./wipePrices";

const ACTIVITY_CAMP_SWITCH = 136;
/** Lets the server turn first. */
const PALACE_GRACE_SECONDS = 5;

/** The model that all camps and boss modes share (`App.campaign`). */
export class CampaignManager extends CampCatalogue {
  private readonly enterMapCdDic: Record<number, number> = {};
  private cancelMonsterGodCheck: (() => void) | undefined;

  /** The player strolls on the chapter map, where notices are welcome. `SCENE_SWITCH` and `BATTLE_UI_CHANGE` tell. */
  get isOnTheWay(): boolean {
    return App.scene.sceneType === SceneType.Chapter && !this.isArena && !this.isMainBoss;
  }

  get manyBossCount(): number {
    return this.manyBossCountInfo.c_ ?? 0;
  }

  get manyBosstime(): number {
    return this.manyBossCountInfo.time_ ?? 0;
  }

  get manyBossBuyCount(): number {
    return this.manyBossCountInfo.bought ?? 0;
  }

  /** The server second to count down to, shortly after the palace next opens or closes. */
  get nextPBOpenTime(): number | undefined {
    const boundary = nextBoundary(dailyWindows(ConfigConst.PALACE_BOSS_OPEN_TIME), serverClock.todaySecond);
    return boundary === undefined ? undefined : serverClock.midnightTime + boundary + PALACE_GRACE_SECONDS;
  }

  getPalaceIsOpen(): boolean {
    return isWithin(dailyWindows(ConfigConst.PALACE_BOSS_OPEN_TIME), serverClock.todaySecond);
  }

  getMGodCurrRound(): number | undefined {
    const isOver = this.monsterGodInfo.state === MonsterGodState.Over;
    return roundToShow(dailyWindows(ConfigConst.DEMON_GODS_TIME), serverClock.todaySecond, isOver);
  }

  /** Announces `MONSTER_GOD_CHECK` when the monster god is next up, in place of any earlier plan. */
  checkMonsterGod(): void {
    this.cancelMonsterGodCheck?.();
    const announce = () => DispatcherManager.dispatch(GEvent.MONSTER_GOD_CHECK);
    const wait = this.secondsToMonsterGod();
    if (wait === 0) announce();
    else if (wait > 0) this.cancelMonsterGodCheck = ClockManager.setTimeout(announce, this, wait * MS_PER_SECOND);
  }

  getCampVoById(campId: number): CampVo {
    return this.campVoDic[campId] ?? {};
  }

  getVipBossTime(mapId: number): number {
    return this.vipBossInfo[mapId]?.time ?? 0;
  }

  getHasVipBoss(mapId: number): number {
    return this.vipBossInfo[mapId]?.wins ?? 0;
  }

  /** The tab of the last turn whose first boss the player may fight. */
  getSelectedIndex(labels: "MULTI_BOSS_LABEL" | "VIP_BOSS_LABEL"): number {
    const turns = labels === "VIP_BOSS_LABEL" ? this.getAllVipBossTempDict() : this.getAllManyBossTempDict();
    const lastOpen = Object.values(turns).findLastIndex(([first]) => CondHelp.isReachByTemp(first));
    return Math.max(0, lastOpen);
  }

  /** An activity's bosses are listed while the server reports their state. */
  concatFunnyBoss(camps: readonly CampTemp[], turn: number): CampTemp[] {
    const extra = this.filterCampsByField(CampType.ActivityBoss, "turn", turn);
    return [...camps, ...extra.filter(({ tid }) => this.campVoDic[tid]?.h !== undefined)];
  }

  /** The last chapter that has been opened; 0 before the first. */
  getGodCampChapter(): number {
    return this.getCampsByType(CampType.God).findLastIndex(({ mapid }) => this.godInfo.openTime[mapid]) + 1;
  }

  getWipeNeedConfig(): number[][] {
    return wipePrices();
  }

  getUnrealMonsterTime(mapId: number): number {
    return Number(this.unrealMonsterTimeInfo[`nt_${mapId}`] ?? 0);
  }

  chekcUnrealMonsterOpen(mapId: number): boolean {
    return Boolean(this.unrealMonsterTimeInfo[`s_${mapId}`]);
  }

  activityOpen(chapter: number): boolean {
    return CondHelp.isReachByTemp(this.getCamTempByChapter(chapter)[0]);
  }

  activityHadDone(chapter: number): boolean {
    return (this.plotCamInfo[chapter]?.c ?? 0) >= this.getCamTempByChapter(chapter).length;
  }

  activityCanGetReward(chapter: number): boolean {
    return this.plotCamInfo[chapter]?.lxs === CampReward.Claimable;
  }

  /** The entry stays until every chapter is done and its reward taken. */
  canShowActiveEnter(): boolean {
    if (SwitchHelps.checkIsClose(ACTIVITY_CAMP_SWITCH, false)) return false;
    const chapters = Object.keys(this.getActivityDict()).map(Number);
    return chapters.some((id) => this.activityCanGetReward(id) || !this.activityOpen(id) || !this.activityHadDone(id));
  }

  /** The seconds to wait before the map may be entered. An answer of 0 counts as an entry, and starts the next wait. */
  checkMapEnterCd(mapId: number, seconds: number): number {
    const now = serverClock.serverSecond;
    const wait = (this.enterMapCdDic[mapId] ?? 0) - now;
    if (wait > 0) return wait;
    this.enterMapCdDic[mapId] = now + seconds;
    return 0;
  }

  /** Takes the opponent of a mirror fight, and goes where that `RobotKind` is fought. */
  addRobot(payload: RobotPayload | undefined, kind: number): void {
    if (!payload) return;
    this.robotList = [createMirrorRobot(payload, kind)];
    clearRobotPopsSlot.get()?.();
    goToMirrorFight(kind);
  }

  getRobotRoleVo(id: number, template?: { relife?: number; ssite?: string }): RoleVO {
    return createExtra(id, template);
  }

  /** Shows the lucky roll that `luckyInfo` holds, the highest first. */
  openRoll(): void {
    const rolls = Object.values(this.luckyInfo.m).toSorted((a, b) => b.point - a.point);
    DispatcherManager.dispatch(GEvent.BOSS_LUCKY_ROLL, rolls);
  }

  /** What was done in a fight is no part of the next, which may tell of fewer. The lists of the guilds' duel stay. */
  forgetDamage(): void {
    for (const [id, { s }] of Object.entries(this.damageInfo)) if (s !== undefined) delete this.damageInfo[id];
  }

  clearMapBuff(): void {
    this.mapBuffs = [];
    this.boughtMapBuffs = [];
  }

  /** Negative when nothing is to come. Until the server has spoken, the configured rounds decide. */
  private secondsToMonsterGod(): number {
    const { mhp, state, time = 0 } = this.monsterGodInfo;
    if (mhp) return state === MonsterGodState.Up ? 0 : time - serverClock.serverSecond;
    const rounds = dailyWindows(ConfigConst.DEMON_GODS_TIME);
    const now = serverClock.todaySecond;
    return isWithin(rounds, now) ? 0 : (nextBoundary(rounds, now) ?? -1) - now;
  }
}
