import { CardDots } from "@/advance/shared/CardDots";
import { CardManager } from "@/advance/shared/CardManager";
import { countHeld } from "@/advance/shared/cardTabs";
import { singleton } from "@/core/utils/singleton";
import { FaceMaskTrack } from "./FaceMaskTrack";
import { faceMaskSystem } from "./faceMaskSystem";

class FaceMaskDots extends CardDots {
  constructor(private readonly masks: FaceMaskManager) {
    super(masks, masks.rules);
  }

  override track(): boolean {
    const { track } = this.masks;
    return track.devour().ok || track.breakThrough().ok || super.track();
  }
}

/** `App.facemask`: the player's masks. */
export class FaceMaskManager extends CardManager {
  readonly track = new FaceMaskTrack(this, countHeld);
  override readonly dots: CardDots = new FaceMaskDots(this);

  constructor() {
    super(faceMaskSystem);
  }

  static get instance(): FaceMaskManager {
    return singleton(FaceMaskManager);
  }

  /** What its grade teaches comes by itself. */
  override getSkillGrade(): number {
    return this.getGrade();
  }
}
