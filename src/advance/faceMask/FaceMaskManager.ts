import { CardDots } from "@/advance/shared/CardDots";
import { CardManager } from "@/advance/shared/CardManager";
import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { FaceMaskTrack, gradeRecord } from "./FaceMaskTrack";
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
  /** A pack that a breakthrough has earned, until it is offered. */
  giftTemp: GiftPackTemp | undefined;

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

  /** That of the grade and of all masks. */
  readonly godForce = (): number => {
    if (!this.dots.isOpen || this.getGrade() === 0) return 0;
    const ofGrade = gradeRecord(this.getGrade())?.god_force ?? 0;
    return ofGrade + App.tool.getUpgradeGodForce(this.system.types.card);
  };
}
