import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { CampType } from "../campaign/camps";
import { noProgress, OutputCamps } from "../outputCamps/rules";
import type { SpaceDraw } from "./protocol";

/** The gods' space (`App.gsm`): its camps, and the steps of its draw. */
export class GodsSpaceManager extends OutputCamps {
  readonly drawInfo: SpaceDraw = { floor: 1, won: {}, left: 0 };

  constructor() {
    super(CampType.GodsSpace, noProgress(), () => App.clock.serverSecond);
  }

  static get instance(): GodsSpaceManager {
    return singleton(GodsSpaceManager);
  }

  getDarwCurFloor(): number {
    return this.drawInfo.floor;
  }

  /** Whether a grand prize of a step has been won. Both count from 1. */
  checkDrawHasGet(step: number, place: number): boolean {
    return this.drawInfo.won[step]?.includes(place) ?? false;
  }

  /** The grand prizes that this step still holds. */
  getDrawBigCount(): number {
    return this.drawInfo.left;
  }

  /** Nothing but ordinary prizes is left. */
  drawFinish(): boolean {
    return this.drawInfo.left === 0;
  }
}
