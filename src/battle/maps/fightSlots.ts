import { Slot } from "@/core/features/Slot";
import type { XY } from "@/core/utils/GMath";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import type { HitRecord, MapResult } from "@/world/map/protocol";
import type { RobotVO } from "../records/RobotVO";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import type { RoleHandler } from "../units/RoleHandler";

// What the map controllers need of the features above them.

export type ResultGoods = NonNullable<MapResult["awards"]>;

export interface MainBoss {
  playEntrance(done: () => void): void;
  /** Asks the server to begin the fight. */
  enter(mapId: number): void;
}

export const mainBossSlot = new Slot<MainBoss>("chapter boss");

export interface Disposable {
  dispose(): void;
}

/** Shows the seconds until the player lives again. */
export const revivalViewSlot = new Slot<(seconds: number) => Disposable>("revival countdown");

/** Whom a role's companions may strike. */
export interface Battlefield {
  foeNear(role: RoleHandler): BaseAvatarHandler | undefined;
  foes(): Iterable<BaseAvatarHandler>;
}

/** Keeps a role's companions at its side and fighting. */
export interface FollowController extends Disposable {
  /** Also resumes after `stop`. Without a line-up it takes the player's. */
  start(owner: RoleHandler, entries?: readonly CompanionEntry[]): void;
  stop(): void;
  summonSkgmStart(slot: number): void;
  summonSkgmOver(slot: number): void;
}

/** A place on the map, or with `relative` one measured from the owner. */
export type FixedPlace = XY & { relative?: boolean };
/** By slot, the places of companions that do not keep to their usual ones. */
export type FixedPlaces = Readonly<Record<number, FixedPlace>>;

export interface RoleFollowController extends FollowController {
  fixPos(places: FixedPlaces): void;
  showSkill(slot: number, batch: HitRecord, target?: BaseAvatarHandler): void;
}

export interface Companions {
  /** For the player, for a robot that the client fights, and for another player. */
  createFollow(field: Battlefield): FollowController;
  createRobotFollow(field: Battlefield): FollowController;
  createRoleFollow(): RoleFollowController;
  resetCD(): void;
}

export const companionsSlot = new Slot<Companions>("companions on the map");

export interface DuelHpView extends Disposable {
  show(robot: BaseAvatarHandler): void;
  /** Empty the player's bar, and the robot's. */
  showsProBarZero(): void;
  showeProBarZero(): void;
}

export interface Duels {
  createHpView(): DuelHpView;
  /** Settles the duel. Its result must follow, and close with `RESULT_CLOSE`. */
  finish(won: boolean, robot: RobotVO): void;
}

export const duelSlot = new Slot<Duels>("duels on the chapter map");
