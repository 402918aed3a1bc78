import { GApp } from "@/core/GApp";
import { GMath } from "@/core/utils/GMath";
import { AttackVO } from "../records/AttackVO";
import { DamageVO } from "../records/DamageVO";

/** The hits that a unit has taken and not yet shown: each waits until its blow is seen to land. */
export class BruiseAction {
  /** The latest first. */
  private readonly pending: DamageVO[] = [];

  constructor(private readonly onDue: (hit: DamageVO) => void) {}

  get length(): number {
    return this.pending.length;
  }

  /** Keeps copies, since the attacker fills the same attack record for its next blow. */
  addDamageVo(hit: DamageVO): void {
    const atkvo = Object.assign(new AttackVO(), hit.atkvo);
    const { bruiseDelay, bruiseMaxDelay } = atkvo;
    const delay = bruiseDelay > 0 && bruiseMaxDelay > 0 ? GMath.randomInt(bruiseDelay, bruiseMaxDelay) : bruiseDelay;
    this.pending.push(Object.assign(new DamageVO(), hit, { atkvo, bt: GApp.timer + delay }));
    this.pending.sort((a, b) => b.bt - a.bt);
  }

  update(): void {
    for (let hit = this.pending.at(-1); hit && hit.bt <= GApp.timer; hit = this.pending.at(-1)) {
      this.pending.pop();
      this.onDue(hit);
    }
  }

  /** Drops what is pending. */
  recycle(): void {
    this.pending.length = 0;
  }
}
