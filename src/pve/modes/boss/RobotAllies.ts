import { RobotHandler } from "@/battle/units/RobotHandler";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GMath, type XY } from "@/core/utils/GMath";
import { type Cancel, ticker } from "@/engine";
import { MapStatus } from "@/world/scene/MapController";
import type { BossMapObiter } from "./BossMapObiter";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** All the made-up fighters round a boss have come. */
    MANY_BOSS_ROBOT: [robots: ReadonlyMap<number, RobotHandler>];
  }
}

const FIRST_ROBOT = 10_000;

/** Made-up players who fight a boss beside the player. They deal no damage, and the server knows nothing of them. */
export abstract class RobotAllies {
  readonly _robotDic = new Map<number, RobotHandler>();
  private arrivals: Cancel[] | undefined;

  constructor(protected readonly map: BossMapObiter) {}

  /** Calls them once there is a boss. Further calls do nothing. */
  plan(): void {
    if (this.arrivals || !this.map.getMonster()) return;
    this.arrivals = [];
    this.createRobot();
  }

  checkNextAction(): void {
    for (const robot of this._robotDic.values()) this.__robotOverHandler(robot);
  }

  dispose(): void {
    for (const cancel of this.arrivals ?? []) cancel();
    for (const robot of this._robotDic.values()) robot.dispose();
    this._robotDic.clear();
  }

  protected abstract createRobot(): void;

  /** Where the next one appears; nothing when no more can. */
  protected abstract placeFor(): XY | undefined;

  protected initRobot(delay: number, number: number, isLast = false): void {
    const arrive = () => {
      const place = this.map.mapStatus !== MapStatus.Over && this.map.getMonster() ? this.placeFor() : undefined;
      if (place) this.addRobot(FIRST_ROBOT + number, place);
      if (isLast) DispatcherManager.dispatch(GEvent.MANY_BOSS_ROBOT, this._robotDic);
    };
    this.arrivals?.push(ticker.after(delay, arrive));
  }

  private addRobot(id: number, place: XY): void {
    const robot = new RobotHandler(Object.assign(App.campaign.getRobotRoleVo(id), place));
    robot.setActionCall((idle) => this.__robotOverHandler(idle));
    this._robotDic.set(id, robot);
    this.__robotOverHandler(robot);
  }

  private __robotOverHandler(robot: RobotHandler): void {
    if (!robot.selectedFoe || robot.selectedFoe.isDie) robot.selectedFoe = this.map.getMonster();
  }
}

const RING = { radius: 300, step: 30, choices: 9, taken: [30, 60, 90, 120, 150] };
/** Those who have been reborn so often need no company. */
const LONE_GRADE = 2;

/** Three or four in a ring round the boss, on the far side from the player. */
export class RobotRing extends RobotAllies {
  private readonly _robotAngleArr = [...RING.taken];

  protected createRobot(): void {
    if (App.player.revolveLifeInfo.grade >= LONE_GRADE) return;
    const robotCount = GMath.randomInt(3, 4);
    let delay = 0;
    for (let number = 1; number <= robotCount; number++) {
      delay += GMath.randomInt(500, 1600);
      this.initRobot(delay, number, number === robotCount);
    }
  }

  protected placeFor(): XY | undefined {
    const boss = this.map.getMonster();
    if (!boss) return undefined;
    const isRight = App.player.playerHandler.x >= boss.x;
    const first = isRight ? GMath.randomInt(10, 11) : GMath.randomInt(1, 3);
    const angles = Array.from({ length: RING.choices }, (_, next) => (RING.step * (first + next)) % 360);
    const angle = angles.find((free) => !this._robotAngleArr.includes(free)) ?? angles.at(-1) ?? 0;
    this._robotAngleArr.push(angle);
    return { x: boss.x + RING.radius * GMath.cos(angle), y: boss.y + RING.radius * GMath.sin(angle) };
  }
}

const PAIRS = { steps: 6, second: 19 };

/** Up to twelve on the map's birth points, of which the first is the player's. */
export class RobotCrowd extends RobotAllies {
  private _birthIndex = 1;

  protected createRobot(): void {
    let delay = 0;
    for (let step = 1; step <= PAIRS.steps; step++) {
      delay += GMath.randomInt(300, 600);
      this.initRobot(delay, step);
      this.initRobot(delay, step + PAIRS.second, step === PAIRS.steps);
    }
  }

  protected placeFor(): XY | undefined {
    return this.map.birthPoints[this._birthIndex++];
  }
}
