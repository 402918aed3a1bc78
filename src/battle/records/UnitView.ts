import type { DamageVO } from "./DamageVO";

/** What buffs need of the handler that drives a unit. The optional members are for the kinds that can show them. */
export interface UnitView {
  readonly x: number;
  readonly y: number;

  /** Takes the damage of a buff off the unit's life and shows it. */
  buffDamage(hit: DamageVO, isSyn: boolean, display?: number): void;
  /** Tints the unit for `time` milliseconds; filter 0 is no tint. Called on every pass of the buff runner. */
  updateBuffFilter(filter: number, time: number): void;
  /** Plays an effect round the unit until it is given another, or none. Called on every pass, too. */
  updateBuffAura(effect: string | undefined): void;
  /** The word of a buff that the unit has just got. */
  showBuffWord(word: string): void;
  showDizzyEffect(): void;
  hideDizzyEffect(): void;

  buffTransform?(model?: string): void;
  transformOver?(): void;
  buffChangeAvatar?(model: string): void;
  changeAvatarOver?(): void;
  summonSkgmStart?(slot: number): void;
  summonSkgmOver?(slot: number): void;
  chatPop?(text: string): void;
}
