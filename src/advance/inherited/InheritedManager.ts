import { SetManager } from "@/advance/sets/SetManager";
import { singleton } from "@/core/utils/singleton";
import { inheritedSystem } from "./inheritedSystem";

/** `App.inher`: what the player has learnt of the old masters. */
export class InheritedManager extends SetManager {
  constructor() {
    super(inheritedSystem);
  }

  static get instance(): InheritedManager {
    return singleton(InheritedManager);
  }

  /** Whether the next threshold of the skill has been reached. */
  readonly canClaim = (): boolean => this.sets().some((skill) => this.raiseSet(skill).ok);
}
