import { GConfig } from "@/core/GConfig";
import { StageManager } from "@/core/StageManager";
import { GMath } from "@/core/utils/GMath";
import { sumOf } from "@/core/utils/lists";
import { type Cancel, ticker } from "@/engine";
import type { PlayerNode } from "@/world/map/MapData";
import type { MapController, RobotController } from "@/world/scene/MapController";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { PlayerHandler } from "../units/PlayerHandler";
import { RobotHandler } from "../units/RobotHandler";
import { createRobotRole } from "./robotRoles";

declare module "@/world/scene/MapController" {
  interface MapController {
    /** The living foe that is nearest to a point. */
    getMonster(x: number, y: number): BaseAvatarHandler | undefined;
  }
}

const ARRIVAL_MS = { least: 5000, most: 14_000 };
/** They keep to the verges, and those who go the player's way to the far one, so that they hide nobody. */
const VERGE = 110;
const PACE = 0.7;
const STRIDE = 240;
/** From the player, beyond the width of the screen: where a robot arrives and where it is gone. */
const OUT_OF_SIGHT = 40;
/** The chance, in percent, that a robot strikes at a monster that it passes, and how close it must pass. */
const HELP = { chance: 35, distance: 190 };

/** Made-up players who pass by on the chapter map. They deal no damage and the server knows nothing of them. */
export class MapRobotObiter implements RobotController {
  private readonly robots = new Set<RobotHandler>();
  private controller: MapController | undefined;
  private cancelArrival: Cancel | undefined;
  private roadY = 0;
  private most = 0;
  private lastId = GMath.randomInt(0, 100);

  setBattleObiter(controller: MapController): void {
    this.controller = controller;
  }

  start(nodes: readonly PlayerNode[], count: number): void {
    const road = nodes.flatMap(({ paths = [] }) => paths);
    if (road.length === 0 || count <= 0 || !GConfig.HANGUP_RUN) return;
    this.roadY = sumOf(road, ({ y }) => y) / road.length;
    this.most = count;
    this.awaitArrival();
  }

  stop(): void {
    this.cancelArrival?.();
    for (const robot of this.robots) robot.dispose();
    this.robots.clear();
  }

  dispose(): void {
    this.stop();
    this.controller = undefined;
  }

  private get sight(): number {
    return StageManager.stageWidth + OUT_OF_SIGHT;
  }

  private awaitArrival(): void {
    this.cancelArrival?.();
    this.cancelArrival = ticker.after(GMath.randomInt(ARRIVAL_MS.least, ARRIVAL_MS.most), () => {
      if (this.robots.size < this.most) this.addRobot();
      this.awaitArrival();
    });
  }

  private addRobot(): void {
    const heading = GMath.rate(50) ? 1 : -1;
    const y = this.roadY - heading * VERGE;
    const x = PlayerHandler.instance.x - heading * this.sight;
    const robot = new RobotHandler(Object.assign(createRobotRole(++this.lastId), { x, y }));
    robot.speed *= PACE;
    robot.showSkill = false;
    robot.setActionCall(() => this.walkOn(robot, heading, y));
    this.robots.add(robot);
    this.walkOn(robot, heading, y);
  }

  private walkOn(robot: RobotHandler, heading: number, y: number): void {
    const lead = (robot.x - PlayerHandler.instance.x) * heading;
    if (lead > this.sight || lead < -2 * this.sight) {
      this.robots.delete(robot);
      robot.dispose();
      return;
    }
    const foe = this.controller?.getMonster(robot.x, robot.y);
    const isNear = foe?.selectedFoe && GMath.distance(robot.x, robot.y, foe.x, foe.y) < HELP.distance;
    if (isNear && GMath.rate(HELP.chance)) robot.selectedFoe = foe;
    else robot.paths = [{ x: robot.x + heading * STRIDE, y }];
  }
}
