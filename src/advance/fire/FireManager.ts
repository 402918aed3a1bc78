/*
 * Joins the shared card logic with a track that has rules of its own. `FireTrack` works out what
 * can be burnt or bought, the dots ask it before they turn to the shared check, and the manager
 * holds both.
 */
import { CardDots } from "@/advance/shared/CardDots";
import { CardManager } from "@/advance/shared/CardManager";
import { countHeld } from "@/advance/shared/cardTabs";
import { powerOf, trackAttrs } from "@/advance/shared/rules/cardAttrs";
import { singleton } from "@/core/utils/singleton";
import { FireTrack } from "./FireTrack";
import { fireSystem } from "./fireSystem";

class FireDots extends CardDots {
  constructor(private readonly fire: FireManager) {
    super(fire, fire.rules);
  }

  /**
   * Fuel counts here only if it fills the whole next grade: with 100 exp missing, fuel worth 80
   * does not light the dot through the first test.
   */
  override track(): boolean {
    const { track } = this.fire;
    return track.reachesNextGrade() || track.stepUp().ok || super.track();
  }
}

/** `App.fire`: the player's fires. */
export class FireManager extends CardManager {
  /**
   * Field initialisers run after `super(fireSystem)`, so the manager's base is ready when the
   * track and the dots receive it.
   */
  readonly track = new FireTrack(this, countHeld);
  override readonly dots: CardDots = new FireDots(this);

  constructor() {
    super(fireSystem);
  }

  static get instance(): FireManager {
    return singleton(FireManager);
  }

  /**
   * Returns a power, computed from the attributes of the track's row, or 0 without a row.
   */
  getGradeCap(): number {
    const row = this.trackRow();
    return row ? powerOf(trackAttrs(this, row)) : 0;
  }
}
