/*
 * Sends the map requests and turns the server's map pushes into events. addEvent ties a push
 * either to a plain relay, which passes the payload on unchanged, or to a handler that first
 * reshapes it, stores it in App.campaign or moves the player. Handlers that store do so before
 * they dispatch, as their events carry no data and listeners have to read the model. Forced exits
 * end in a tip, a silent return or a notice that leads back to the chapter.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { goodsByCounts } from "@/core/goods/goodsList";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { PayloadOf, PushId } from "@/core/net/messages";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { MS_PER_SECOND } from "@/core/time/units";
import { Alert } from "@/core/ui/Alert";
import type { XY } from "@/core/utils/GMath";
import {
  type BossListEntry,
  type DamageInfo,
  ExitReason,
  type ForcedExit,
  type HitRecord,
  MapPush,
  MapRequest,
  type MapResult,
  type NodeRecord,
  NodeState,
} from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { RELAYED_PUSHES } from "./mapEvents";
import { startBarrageSlot } from "./mapSlots";
import { NodeVO } from "./NodeVO";

/**
 * Keyed by a result's stype. A type without an entry, such as 107, raises the general MAP_RESULT
 * alone.
 */
const RESULT_EVENTS: Record<number, "FENGSHEN_BATTLE_RESULT" | "CROSS_ARENA_RESULT"> = {
  24: GEvent.CROSS_ARENA_RESULT,
  83: GEvent.FENGSHEN_BATTLE_RESULT,
  96: GEvent.FENGSHEN_BATTLE_RESULT,
};

/**
 * Used for each reason without an entry in EXIT_TEXTS, which includes an exit that names no
 * reason.
 */
const DEFAULT_EXIT_TEXT = "36";
const EXIT_TEXTS: Record<number, string> = {
  [ExitReason.Dismissed]: "465",
  [ExitReason.GuildWar]: "familywar28",
  [ExitReason.WarBand]: "bt308",
};
/** As long as a fight's result stays. */
const EXIT_NOTICE_SECONDS = 10;
/**
 * Keyed by the detail of an arena exit. Detail 2 has no tip because it raises
 * CROSS_ARENA_ENTER_MAP instead, and a missing detail counts as 0 and does neither.
 */
const ARENA_EXIT_TIPS: Record<number, string> = { 1: "crossarena106", 3: "crossarena85" };
const ARENA_REENTRY = 2;
const UNREAL_MONSTER_PANEL = 339;

/** The one way by which the server speaks to the map controllers: its pushes become events. */
export class MapMsgProxy extends MessageProxy {
  static mapExit(): void {
    App.socket.sendArgs(MapRequest.exit);
  }

  static mapAttack(first: 0, second: 0, records: HitRecord[]): void {
    App.socket.sendArgs(MapRequest.attack, first, second, records);
  }

  static buyBuff(buff: number): void {
    App.socket.sendArgs(MapRequest.buyBuff, buff);
  }

  static roleMove(unitId: number, paths: readonly XY[] = []): void {
    // The points go out as whole numbers, so { x: 10.6, y: 3.2 } is sent as { x: 11, y: 3 }.
    // Without paths an empty list is sent.
    const points = paths.map(({ x, y }) => ({ x: Math.round(x), y: Math.round(y) }));
    App.socket.sendArgs(MapRequest.move, unitId, points);
  }

  static sendDevilBossList(mapId: number): void {
    App.socket.sendArgs(MapRequest.bossList, mapId);
  }

  static sendDevilLeaveTime(sceneType: number): void {
    App.socket.sendArgs(MapRequest.leaveTime, sceneType);
  }

  static requestUnrealMonsterTime(mapId: number): void {
    App.socket.sendArgs(MapRequest.unrealCampTimes, mapId);
  }

  protected override addEvent(): void {
    // Keys are event names and values are names of pushes, so one push may serve several events.
    for (const [event, name] of Object.entries(RELAYED_PUSHES)) this.relay(MapPush[name], event);
    this.listen(MapPush.result, this.__mapResultHandler);
    this.listen(MapPush.forcedExit, this.__mapExitHandler);
    this.listen(MapPush.nodes, this.__plateNpcHandler);
    this.listen(MapPush.bossList, this.__devilBossListHandler);
    this.listen(MapPush.leaveTime, this.__leaveTimeHandler);
    this.listen(MapPush.damageRank, this.__sceneDamageHandler);
    this.listen(MapPush.unrealCampTimes, this.__unrealMonsterCampsTimeHandler);
  }

  private relay(id: PushId, event: string): void {
    // The events' types are derived from the same table as this pairing, so the payload fits.
    const dispatch = DispatcherManager.dispatch as (name: string, payload: unknown) => void;
    this.listen(id, (payload) => dispatch(event, payload));
  }

  private __mapResultHandler(result: MapResult): void {
    const modeEvent = RESULT_EVENTS[result.stype];
    // The mode's own event comes before the general one and carries the result as it was received,
    // without the counted awards.
    if (modeEvent) DispatcherManager.dispatch(modeEvent, result);
    const counted = goodsByCounts(result.item);
    // The counted items go into a copy, because listeners of the mode's event may still hold the
    // original result.
    DispatcherManager.dispatch(GEvent.MAP_RESULT, counted.length > 0 ? { ...result, awards: counted } : result);
  }

  private __mapExitHandler({ t: reason = ExitReason.Ended, s: detail = 0 }: ForcedExit): void {
    if (reason === ExitReason.Silent) {
      this.returnSilently();
    } else if (reason === ExitReason.Arena || reason === ExitReason.ArenaMatch) {
      const tip = ARENA_EXIT_TIPS[detail];
      if (tip) showTip(tip);
      if (detail === ARENA_REENTRY) DispatcherManager.dispatch(GEvent.CROSS_ARENA_ENTER_MAP);
    } else {
      this.leaveEndedMap(Language.getString(EXIT_TEXTS[reason] ?? DEFAULT_EXIT_TEXT));
    }
  }

  /** Whoever is away from the screen would stand there for hours, and hunt nothing. */
  private leaveEndedMap(text: string): void {
    DispatcherManager.dispatch(GEvent.MAP_CLOSED);
    // Remembered now, so that the timer can tell later whether the player is still on the map that
    // ended.
    const { mapId } = App.scene;
    const leave = () => {
      // Without this, a player who answers the alert could be sent to the chapter a second time
      // when the timer runs out.
      stopWaiting();
      App.scene.enterChapter();
    };
    // The timer acts only if the player is still on the same map and no switch is under way. An
    // answer to the alert skips this check and leaves at once.
    const leaveUnasked = () => App.scene.mapId === mapId && !App.scene.switching && leave();
    const stopWaiting = ClockManager.setTimeout(leaveUnasked, this, EXIT_NOTICE_SECONDS * MS_PER_SECOND);
    // The alert counts in server seconds and the timer in milliseconds, but both span the same ten
    // seconds: at server second 1000 the alert ends at 1010.
    const endSecond = App.clock.serverSecond + EXIT_NOTICE_SECONDS;
    Alert.show(text, { buttons: Alert.YES, confirm: leave, cancel: leave, endSecond });
  }

  private returnSilently(): void {
    const scenes = App.scene;
    // A player who is free to switch is not held by a fight and stays where he is, as does one who
    // is duelling or already on his way.
    if (scenes.switching || scenes.isCanSwitc(false) || scenes.scene?.isDuelling) return;
    if (scenes.scene?.mapStauts === MapStatus.Waiting) return;
    scenes.enterChapter(false);
  }

  private __plateNpcHandler(records: (NodeRecord | null)[]): void {
    // Nothing is dispatched for an empty push. A push of nothing but nulls does get through, and
    // then raises both events, with no boss and an empty list.
    if (records.length === 0) return;
    const nodes = records.flatMap((record) => (record ? [NodeVO.fromRecord(record)] : []));
    // The last node with sp 1 counts. Without one the event still goes out, carrying undefined.
    this.showSpBoss(nodes.findLast(({ sp }) => sp === 1));
    for (const { id, state } of nodes) {
      // The slot is asked anew for each node and may be empty, in which case the node simply goes
      // without a comment.
      if (state !== NodeState.Gone && !App.scene.isQuiet()) startBarrageSlot.get()?.(id);
    }
    DispatcherManager.dispatch(GEvent.MAP_BOSS_NODES, nodes);
  }

  private showSpBoss(boss: NodeVO | undefined): void {
    DispatcherManager.dispatch(GEvent.MAP_SP_BOSS, boss);
  }

  private __devilBossListHandler(bosses: BossListEntry[]): void {
    App.campaign.unrealBossList = bosses;
    DispatcherManager.dispatch(GEvent.DEVIL_BOSS_LIST);
  }

  private __leaveTimeHandler(times: PayloadOf<typeof MapPush.leaveTime>): void {
    this.oto(times, App.campaign.enterTimeDict);
    DispatcherManager.dispatch(GEvent.DEVIL_LEAVE_TIME);
  }

  private __sceneDamageHandler(info: DamageInfo): void {
    this.oto(info, App.campaign.damageInfo);
    DispatcherManager.dispatch(GEvent.MAP_DAMAGE_RANK);
  }

  private __unrealMonsterCampsTimeHandler(times: Record<string, number | string>): void {
    const stored = App.campaign.unrealMonsterTimeInfo;
    const keys = Object.keys(times);
    const changed = (key: string) => stored[key] !== times[key];
    // If a push holds several keys with s_, the last one alone decides between open and close.
    const openKey = keys.findLast((key) => key.startsWith("s_"));
    const openChanged = openKey !== undefined && changed(openKey);
    const timeChanged = keys.some((key) => key.startsWith("nt_") && changed(key));
    // Both comparisons have to be finished before this line, since it brings the stored times up
    // to date and every key would then look unchanged.
    this.oto(times, stored);

    // Sent with each push, whether or not a time has changed.
    DispatcherManager.dispatch(GEvent.RSP_PANEL_INFO, UNREAL_MONSTER_PANEL);
    if (openChanged)
      DispatcherManager.dispatch(times[openKey] ? GEvent.UNREAL_MONSTER_OPEN : GEvent.UNREAL_MONSTER_CLOSE);
    if (timeChanged) DispatcherManager.dispatch(GEvent.UNREAL_CAMP_TIME_CHANGE);
  }
}
