import { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";

declare module "@tests/driver/page/scope" {
  interface Scope {
    skillHits: typeof skillHits;
  }
}

const damage = new Map<number, number>();

/** Adds up what each skill does to the units that it strikes. */
export const skillHits = {
  watch(): void {
    const { bruise } = BaseAvatarHandler.prototype;
    BaseAvatarHandler.prototype.bruise = function (attack, isSyn) {
      const hit = bruise.call(this, attack, isSyn);
      damage.set(attack.skillId, skillHits.damageOf(attack.skillId) + (hit?.v ?? 0));
      return hit;
    };
  },

  damageOf: (skillId: number): number => damage.get(skillId) ?? 0,
};
