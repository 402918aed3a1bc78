import { App } from "@/core/App";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { isopen } from "@/core/switches/switchTests";
import { singleton } from "@/core/utils/singleton";
import { EVENT_OPEN } from "../events/protocol";
import { emptyPlaneRecords, GodsPlane } from "./GodsPlane";
import { AREA_SWITCHES, PlaneSwitch } from "./protocol";
import { canActivateAthena, canActivatePlane, type IsFinished } from "./rules/activation";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** Athena's events: for each level the first event, and the favour grade that unlocks it. */
    ATHENA_EVENT_CONFIG_1: number[][];
  }
}
ConfigManager.instance.define("ATHENA_EVENT_CONFIG_1", asNumberRows);

/** The `node` of an event that begins a chain of consecutive ids. */
const CHAIN = 11;
const LONGEST_CHAIN = 10;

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

  private get eventLevels(): number[][] {
    return ConfigManager.instance.getDataByName("ATHENA_EVENT_CONFIG_1") ?? [];
  }

  /** How many levels her favour has unlocked. */
  getUnLockEventLen(): number {
    return this.eventLevels.filter(([, grade = 0]) => this.getAthenaGrade() >= grade).length;
  }

  /** The last event of a level that the player has reached. */
  getNewestQyEvent(level: number): TriggerEventTemp | undefined {
    const [first] = this.eventLevels[level - 1] ?? [];
    const temp = eventRow(first);
    if (temp?.node !== CHAIN) return temp;
    const ids = chainFrom(temp.id);
    const end = ids.findIndex((id) => !App.triggevt.getInfoById(id));
    return eventRow(end < 0 ? ids.at(-1) : ids[Math.max(0, end - 1)]);
  }

  /** How many events of a level are done, of how many. */
  getEventProArr(level: number): [done: number, total: number] | undefined {
    const [first] = this.eventLevels[level - 1] ?? [];
    if (first === undefined) return undefined;
    if (eventRow(first)?.node !== CHAIN) return [0, 0];
    const ids = chainFrom(first);
    const end = ids.findIndex((id) => !eventRow(id));
    const chain = end < 0 ? ids : ids.slice(0, end);
    const done = chain.filter((id) => (App.triggevt.getInfoById(id)?.state ?? EVENT_OPEN) !== EVENT_OPEN);
    return [done.length, chain.length];
  }
}

const isFinished: IsFinished = (tid, type) => App.task.getTaskByIdAndType(tid, type)?.fin === true;
const eventRow = (id: number | undefined) => (id === undefined ? undefined : TemplateManager.getTriggEventTempById(id));
const chainFrom = (first: number): number[] => Array.from({ length: LONGEST_CHAIN }, (_, step) => first + step);
