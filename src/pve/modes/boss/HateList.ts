import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { RoleHandler } from "@/battle/units/RoleHandler";

/** How matters stand between the player and the others round a boss. */
export const BelongType = { Calm: 1, Struck: 2, Duel: 3 } as const;
export type BelongType = (typeof BelongType)[keyof typeof BelongType];

const BEATS_PER_UPDATE = 2;

/** The players who have struck this one since the last look. A boss's own blows never count. */
export class HateList {
  /** By id, in the order of their first blow. */
  readonly atkInfoArr = new Set<number>();
  belongType: BelongType = BelongType.Calm;
  private time = 0;
  private recent: readonly number[] = [];

  /** Those of the last whole interval and of the present one. */
  get attackers(): number[] {
    return [...new Set([...this.recent, ...this.atkInfoArr])];
  }

  add(uid: number): void {
    this.atkInfoArr.add(uid);
  }

  /** Once a second; every second time it judges, and begins a new list. */
  update(target: BaseAvatarHandler | undefined): void {
    if (this.time++ % BEATS_PER_UPDATE !== 0) return;
    const fightsRole = target instanceof RoleHandler;
    if (this.atkInfoArr.size === 0) this.belongType = fightsRole ? BelongType.Struck : BelongType.Calm;
    else if (fightsRole) this.belongType = BelongType.Duel;
    else if (target?.data.isboss) this.belongType = BelongType.Struck;
    this.recent = [...this.atkInfoArr];
    this.atkInfoArr.clear();
  }
}
