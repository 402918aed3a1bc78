import { type BusEvents, DispatcherManager, type EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { serverClock } from "@/core/time/ServerClock";
import { singleton } from "@/core/utils/singleton";
import { noRevenge } from "../shared/revenge/rules";
import type { MineArea, MineInfo, MineListEntry, MineLog, MineNode, MineRewardInfo, MvpInfo } from "./protocol";
import { isTooTired, mostRest } from "./rules";

/** The mine beneath the sky palace (`App.mine`). */
export class MineManager {
  readonly mineInfo: MineInfo = {
    open: 0,
    time: 0,
    rtime: 0,
    score: 0,
    mcsr: 0,
    rest: 0,
    tired: false,
    revenge: noRevenge(),
  };
  readonly areaInfo: Record<number, MineArea> = {};
  readonly myMineInfo: { mines: Record<string, MineNode>; utime: number } = { mines: {}, utime: 0 };
  readonly logsInfo: { self: Record<string, MineLog>; family: MineLog[] } = { self: {}, family: [] };
  mineList: Record<string, MineListEntry> = {};
  rewardInfo: MineRewardInfo = {};
  /** While a fight is shown, the screens behind it must not tell how it ends. */
  battling = false;
  /** On the frame clock, when the guild was last called. */
  invite_time = Number.NEGATIVE_INFINITY;

  private readonly nodes = new Map<number, MineNode>();
  private readonly heldBack: (() => void)[] = [];

  static get instance(): MineManager {
    return singleton(MineManager);
  }

  get COOL_DOWN(): number {
    return mostRest();
  }

  get coolDown(): number {
    return Math.max(0, this.mineInfo.rest - serverClock.serverSecond);
  }

  get isCooling(): boolean {
    return isTooTired(this.mineInfo, serverClock.serverSecond);
  }

  /** As the map shows it, which may have heard of it since. */
  get myMine(): MineNode | undefined {
    const [own] = Object.values(this.myMineInfo.mines);
    return own && (this.nodes.get(own.nid) ?? own);
  }

  /** The server second at which the mine opens next; 0 while it is open. */
  get mineOpenTime(): number {
    return this.mineInfo.open ? 0 : this.mineInfo.time;
  }

  getMvpInfo(): MvpInfo | undefined {
    return this.mineInfo.mvp ?? undefined;
  }

  updateAreaInfos(areas: Readonly<Record<string, MineArea>>): void {
    for (const area of Object.values(areas)) this.areaInfo[area.aid] = { ...this.areaInfo[area.aid], ...area };
  }

  /** A node without a holder must lose the one it had, so records are replaced whole. */
  updateNodeInfos(nodes: Readonly<Record<string, MineNode>>): void {
    for (const node of Object.values(nodes)) this.nodes.set(node.nid, node);
  }

  getAreaInfoByAid(aid: number): MineArea | undefined {
    return this.areaInfo[aid];
  }

  getNodesByAid(aid: number): Record<string, MineNode> | undefined {
    const nodes = [...this.nodes.values()].filter((node) => node.aid === aid);
    return nodes.length > 0 ? Object.fromEntries(nodes.map((node) => [node.nid, node])) : undefined;
  }

  getNodeInfoByNid(nid: number): MineNode | undefined {
    return this.nodes.get(nid);
  }

  /** Tells of news at once, or after the fight that is on show. */
  announce<Name extends EventName>(event: Name, ...args: BusEvents[Name]): void {
    const tell = () => DispatcherManager.dispatch(event, ...args);
    if (this.battling) this.heldBack.push(tell);
    else tell();
  }

  /** Ends the show of a fight, however it went. */
  resetBattle(): void {
    if (!this.battling) return;
    this.battling = false;
    for (const tell of this.heldBack.splice(0)) tell();
    DispatcherManager.dispatch(GEvent.MINE_BATTLE_OVER);
  }
}
