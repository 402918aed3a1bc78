import { CardDots } from "@/advance/shared/CardDots";
import { CardManager } from "@/advance/shared/CardManager";
import { countHeld, isCardListed } from "@/advance/shared/cardTabs";
import { cardExtras } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { TaskType } from "@/guide/task/protocol";
import { isComplete } from "@/guide/task/TaskRecord";
import { boxesReady, forerunnerOf, tasksOf } from "./petRules";
import { seaPetSystem } from "./seaPetSystem";

const CAN_ACTIVATE = 1500;
const OWNED = 1000;

class SeaPetDots extends CardDots {
  constructor(private readonly pets: MountSeaPetManager) {
    super(pets, pets.rules);
  }

  override card(pet: UpgradeTemp): boolean {
    return super.card(pet) || (this.isOpen && this.pets.boxesToOpen(pet.sonType) > 0);
  }
}

/** `App.mspet`: the player's pets of the mountains and seas. */
export class MountSeaPetManager extends CardManager {
  override readonly dots = new SeaPetDots(this);

  constructor() {
    super(seaPetSystem);
  }

  static get instance(): MountSeaPetManager {
    return singleton(MountSeaPetManager);
  }

  /** Those of a pet are told before the player has it. */
  override attrsOf(pet?: UpgradeTemp): MaybeAttrs[] {
    return pet ? [this.gainOf(pet), ...cardExtras(this, pet)] : super.attrsOf();
  }

  /** The boxes that a pet's food would fill, whether the player has the pet or not. */
  getBoxNum(sonType: number): number {
    return boxesReady(this.cardRow(sonType), countHeld);
  }

  boxesToOpen(sonType: number): number {
    return this.getStarGrade(sonType) > 0 ? this.getBoxNum(sonType) : 0;
  }

  /** Whether all tasks that lead to a pet are complete. */
  checkHasFinish(sonType: number): boolean {
    const tasks = tasksOf(this.cardRow(sonType)).map((tid) => App.task.getTaskByIdAndType(tid, TaskType.MountSea));
    return tasks.length > 0 && tasks.every((task) => task && (task.fin || isComplete(task)));
  }

  /** A hidden pet shows once it can be had, or its forerunner is owned. */
  isListed(pet: UpgradeTemp): boolean {
    return isCardListed(this, pet) || this.getStarGrade(forerunnerOf(pet)) > 0;
  }

  /** What can be activated first, then what is owned. */
  readonly sort1 = (a: UpgradeTemp, b: UpgradeTemp): number =>
    this.scoreOf(b) - this.scoreOf(a) || ((a.sort ?? 0) < (b.sort ?? 0) ? -1 : 1);

  private scoreOf(pet: UpgradeTemp): number {
    const isVeiled = Boolean(pet.hide) && this.getStarGrade(forerunnerOf(pet)) === 0;
    return (
      CAN_ACTIVATE * Number(this.rules.star(pet.sonType).ok) +
      OWNED * (Number(this.getStarGrade(pet.sonType) > 0) - Number(isVeiled))
    );
  }
}
