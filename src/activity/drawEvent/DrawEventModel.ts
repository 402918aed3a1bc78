import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { isAllowed } from "../frame/listedActivities";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import type { FunnyVo } from "../model/FunnyVo";
import { TierStatus } from "../model/protocol";
import type { Race } from "../races/followRanks";
import { currentRound, type DrawEvent, type DrawEventPart, isGreatReward, roundOf } from "./rules";

/** What the pages of an event round a draw ask of its activities. */
export class DrawEventModel {
  constructor(readonly terms: DrawEvent) {}

  /** The running parts, in the order of their tabs. */
  getFunnyList(): FunnyVo[] {
    const parts = Object.values(this.terms.types).flatMap((type) => App.funny.getExistFunnyVoByType(type) ?? []);
    return parts.filter(isAllowed);
  }

  activityOf(part: DrawEventPart): FunnyVo | undefined {
    return App.funny.getExistFunnyVoByType(this.terms.types[part]);
  }

  /** The players' race, or else that of the guilds. */
  get race(): Race {
    const { list, guildList } = this.terms;
    const players = this.activityOf("rank");
    return players ? { list, activity: players } : { list: guildList, activity: this.activityOf("guildRank") };
  }

  /** Whether it is open to the player, and draws still count. */
  get isRunning(): boolean {
    return isopen(this.terms.switchId, false) && this.activityOf("draw")?.isProcessing === true;
  }

  /** Whether its page has something to do that is paid for. */
  get isDrawDue(): boolean {
    return this.isRunning && App.lottery.offer(this.terms.luckType, 1)?.affordable === true;
  }

  // The tasks of the draw, by rounds

  get taskRound(): number {
    return currentRound(this.tasks);
  }

  /** Those of the present round. */
  getTaskList(): FunnyBagVo[] {
    return this.tasks.filter((task) => !isGreatReward(task) && roundOf(task) === this.taskRound);
  }

  getTaskBigReward(round: number): FunnyBagVo | undefined {
    return this.tasks.find((task) => isGreatReward(task) && roundOf(task) === round);
  }

  getTaskBigRewardNum(): number {
    return this.tasks.filter(isGreatReward).length;
  }

  // The shop

  /** The highest floor that is open; 0 for none. */
  getSecAreaEsFloor(): number {
    return this.activityOf("shop")?.actData.p5.floor ?? 0;
  }

  getSecretAreaBagData(floor: number): FunnyBagVo[] {
    const goods = this.activityOf("shop")?.bagList ?? [];
    return goods.filter((tier) => tier.getConditionInfo()?.value === floor);
  }

  /** Whether something on a floor can be paid for. */
  isFloorRed(floor: number): boolean {
    return this.getSecretAreaBagData(floor).some(({ status }) => status === TierStatus.Claimable);
  }

  private get tasks(): FunnyBagVo[] {
    return this.activityOf("tasks")?.bagList ?? [];
  }
}
