import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { isopen } from "@/core/switches/switchTests";
import { singleton } from "@/core/utils/singleton";
import { isDone } from "../events/rules";
import { emptyPlaneRecords, GodsPlane } from "./GodsPlane";
import { AREA_SWITCHES, PlaneSwitch } from "./protocol";
import { canActivateAthena, canActivatePlane, type IsFinished } from "./rules/activation";
import { chainProgress, eventLevels, newestEvent } from "./rules/events";

/** The gods plane and everything in it (`App.godsplane`). */
export class GodsPlaneManager extends GodsPlane {
  /** The function behind each area. */
  readonly opTypeDir = AREA_SWITCHES;
  /** The area that the player has opened last; 0 before that. */
  openDefaultIndex = 0;
  /** The quality at which a refresh of the gold clothes' blessings stops. */
  curSelQua = 0;
  /** Whether a tap on a mode's button stays from what lies below it. */
  stopEvent = false;
  /** When the player last showed Athena in the chat, in server seconds. */
  showTime = 0;

  constructor() {
    super(emptyPlaneRecords());
  }

  static get instance(): GodsPlaneManager {
    return singleton(GodsPlaneManager);
  }

  isCanShow(): boolean {
    return isopen(PlaneSwitch.Plane, false);
  }

  setOpenDefaultIndex(area: number): void {
    this.openDefaultIndex = area;
  }

  /** Whether everything that the plane's activation asks for is done. */
  isCanAct(): boolean {
    return this.isCanShow() && canActivatePlane(this, isFinished);
  }

  isCanActAthena(): boolean {
    return isopen(PlaneSwitch.Athena, false) && canActivateAthena(this, isFinished);
  }

  // Athena's events. Levels count from 1.

  get eventLevels(): number[][] {
    return eventLevels();
  }

  /** The favour grade that unlocks a level. */
  getEventLevelGrade(level: number): number {
    return this.eventLevels[level - 1]?.[1] ?? 0;
  }

  /** How many levels her favour has unlocked. */
  getUnLockEventLen(): number {
    return this.eventLevels.filter(([, grade = 0]) => this.getAthenaGrade() >= grade).length;
  }

  /** The last event of a level that the player has reached. */
  getNewestQyEvent(level: number): TriggerEventTemp | undefined {
    return newestEvent(this.eventLevels[level - 1]?.[0], (id) => App.triggevt.getInfoById(id) !== undefined);
  }

  /** How many events of a level are done, of how many. */
  getEventProArr(level: number): [done: number, total: number] | undefined {
    const first = this.eventLevels[level - 1]?.[0];
    return first === undefined ? undefined : chainProgress(first, (id) => isDone(App.triggevt.getInfoById(id)));
  }
}

const isFinished: IsFinished = (tid, type) => App.task.getTaskByIdAndType(tid, type)?.fin === true;
