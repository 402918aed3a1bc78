import { singleton } from "@/core/utils/singleton";
import { DrawEventModel } from "../drawEvent/DrawEventModel";
import { PICK_STAR, type TowerFloor } from "./protocol";

/** Picking stars, and the tower that all players build for it (`App.ps`). */
export class PickStarManager extends DrawEventModel {
  /** The topmost floors of the tower, by their numbers. */
  floorData: Record<number, TowerFloor> = {};
  /** Whether one draw follows another by itself. It lasts while the game runs. */
  auto = false;

  static get instance(): PickStarManager {
    return singleton(PickStarManager);
  }

  constructor() {
    super(PICK_STAR);
  }

  /** The floors, lowest first. */
  get floors(): TowerFloor[] {
    return Object.values(this.floorData);
  }
}
