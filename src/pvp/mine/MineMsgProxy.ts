import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { PayloadOf } from "@/core/net/messages";
import { type MineBattleResult, MinePush, MineRequest, type MineRewardInfo } from "./protocol";

const idsOf = (payload: object): number[] =>
  Object.keys(payload)
    .map(Number)
    .sort((a, b) => a - b);
const isEmpty = (payload: object | undefined): boolean => !payload || Object.keys(payload).length === 0;

export class MineMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(MinePush.info, this.__infoHandler);
    this.listen(MinePush.areas, this.__areaHandler);
    this.listen(MinePush.nodes, this.__nodeHandler);
    this.listen(MinePush.logs, this.__logsHandler);
    this.listen(MinePush.found, this.__findHandler);
    this.listen(MinePush.own, this.__selfHandler);
    this.listen(MinePush.list, this.__listHandler);
    this.listen(MinePush.battle, this.__battleHandler);
    this.listen(MinePush.reward, this.__rewardHandler);
  }

  /** @param option A `MineOption`. */
  static sendMineOption(option: number, a?: number, b?: number): void {
    App.socket.sendArgs(MineRequest.option, option, a, b);
  }

  private __infoHandler({ areas, ...info }: PayloadOf<typeof MinePush.info>): void {
    const { mine } = App;
    if (areas) mine.updateAreaInfos(areas);
    if (isEmpty(info) && !areas) return;
    this.oto(info, mine.mineInfo);
    mine.announce(GEvent.MINE_INFO_UPDATE);
  }

  private __areaHandler(areas: PayloadOf<typeof MinePush.areas>): void {
    if (isEmpty(areas)) return;
    App.mine.updateAreaInfos(areas);
    App.mine.announce(GEvent.MINE_AREA_UPDATE, idsOf(areas));
  }

  private __nodeHandler(nodes: PayloadOf<typeof MinePush.nodes>): void {
    if (isEmpty(nodes)) return;
    App.mine.updateNodeInfos(nodes);
    App.mine.announce(GEvent.MINE_NODE_UPDATE, idsOf(nodes));
  }

  private __logsHandler({ self, family }: PayloadOf<typeof MinePush.logs>): void {
    const { logsInfo } = App.mine;
    if (self) Object.assign(logsInfo.self, self);
    if (family) logsInfo.family = family;
    DispatcherManager.dispatch(GEvent.MINE_LOGS_UPDATE);
  }

  /** Without a node, the search was in vain. */
  private __findHandler(nodes: PayloadOf<typeof MinePush.found>): void {
    App.mine.updateNodeInfos(nodes);
    DispatcherManager.dispatch(GEvent.MINE_FIND_RESULT, idsOf(nodes).at(-1));
  }

  private __selfHandler(own: PayloadOf<typeof MinePush.own>): void {
    const { mine } = App;
    this.oto(own, mine.myMineInfo);
    mine.updateNodeInfos(mine.myMineInfo.mines);
    mine.myMineInfo.utime = GApp.timer;
    DispatcherManager.dispatch(GEvent.MINE_SELF_UPDATE);
  }

  private __listHandler(list: PayloadOf<typeof MinePush.list>): void {
    App.mine.mineList = list;
    DispatcherManager.dispatch(GEvent.MINE_LIST_UPDATE);
  }

  private __battleHandler(result: MineBattleResult): void {
    DispatcherManager.dispatch(GEvent.MINE_BATTLE_RESU, result);
  }

  private __rewardHandler(reward: MineRewardInfo): void {
    if (!reward.time) return;
    App.mine.rewardInfo = reward;
    DispatcherManager.dispatch(GEvent.MINE_REWARD_INFO);
  }
}
