/*
 * Wraps three methods of the battle and figure code, so that a test can read what skills did and
 * what was shown. The wrappers pass each call on to the original and fill the module's shared
 * collections, which are not emptied here and so grow for as long as the page lives.
 */
import { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { FireSkillEffect } from "@/battle/visuals/FireSkillEffect";
import { SkillAction } from "@/battle/visuals/SkillAction";
import { FigureView } from "@/world/avatar/figures/FigureView";

declare module "@tests/driver/page/scope" {
  interface Scope {
    skillHits: typeof skillHits;
  }
}

const damage = new Map<number, number>();
const kinds = new Set<number>();
const looks: unknown[] = [];

/**
 * Adds up what each skill does to the units that it strikes, and notes the kinds of the hits, and the effects and figures
 * that are shown.
 */
export const skillHits = {
  kinds,
  looks,

  // To be called once: a second call would wrap the wrappers, and each hit would be counted twice.
  watch(): void {
    const { bruise } = BaseAvatarHandler.prototype;
    BaseAvatarHandler.prototype.bruise = function (attack, isSyn) {
      const hit = bruise.call(this, attack, isSyn);
      // A call that yields no hit adds 0, but still enters the skill in the map.
      damage.set(attack.skillId, skillHits.damageOf(attack.skillId) + (hit?.v ?? 0));
      for (const kind of [hit?.c ?? []].flat()) kinds.add(kind);
      return hit;
    };
    const { action } = SkillAction;
    SkillAction.action = (show, ...units) => {
      looks.push(show?.attack, show?.cast);
      action(show, ...units);
    };
    const { updatePart } = FigureView.prototype;
    FigureView.prototype.updatePart = function (model, ...rest) {
      // Figures are shown in many places; only those placed directly in a skill's effect are
      // noted.
      if (this.parent instanceof FireSkillEffect) looks.push(model);
      return updatePart.call(this, model, ...rest);
    };
  },

  damageOf: (skillId: number): number => damage.get(skillId) ?? 0,
};
