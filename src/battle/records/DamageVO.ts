import type { DamageTypes } from "@/core/utils/damageTypes";
import type { AttackVO } from "./AttackVO";

/** One hit on one target, under the keys of the server's hit lists. */
export class DamageVO {
  // The target's unit type, id and key
  at = 0;
  id = 0;
  k: number | string | undefined;

  atkvo: AttackVO | undefined;
  /** Reported to the server, which decides the outcome. */
  isSyn = false;
  isbuff = false;
  buffid = 0;
  /** The ids of the buffs that a reported hit has put on its target. */
  buffs: readonly number[] = [];

  /** The amount. */
  v = 0;
  /** The `DamageCode` or codes. */
  c: DamageTypes = 0;
  /** The level of an experience-camp monster. */
  e = 0;
  /** Life stolen by the attacker. */
  sb = 0;
  /** Damage returned to the attacker. */
  an = 0;
  // The war-god and the cudgel extra
  wg = 0;
  cg = 0;
  /** The target's life after a hit from the server. */
  l: number | undefined;

  show_eff = false;
  // Where the number starts when the target has no avatar
  sx = 0;
  sy = 0;
  /** When a delayed piece is due, on the frame clock. */
  bt = 0;

  recycle(): void {
    Object.assign(this, DEFAULTS);
  }
}

const DEFAULTS = new DamageVO();
