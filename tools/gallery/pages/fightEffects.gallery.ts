/*
 * Plays the fight effects named by skills, buffs and the unit effects table, side by side in a
 * scrolling grid. `effectKeys` gathers the keys from those three sources, and `cell` starts one
 * effect for each over a green ground with its key as the caption. New rows in the skill or buff
 * data therefore appear without a change here.
 */
import { FightEffects } from "@/battle/visuals/FightEffects";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { FILL, group, rect, scroller, tiles } from "@/engine";
import { SheetEffect } from "@/widgets/effects/SheetEffect";
import { outlinedText, page } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { defineGalleryPage } from "../GalleryPage";

const CELL = { width: 120, height: 116 };
const MEADOW = 0x8fb45c;

/** Shows also the layers that only a row of spikes plays. */
class WholeEffect extends SheetEffect {
  protected override plays(): boolean {
    return true;
  }
}

function effectKeys(): string[] {
  const { SKILL_INFO_COMMON, SKILL_INFO, BOSS_SKILL_INFO } = StaticData;
  const shows = [...SKILL_INFO_COMMON, ...Object.values(SKILL_INFO), ...Object.values(BOSS_SKILL_INFO)];
  // Takes `SKILL_TIPS` out by destructuring, so the rest can be listed whole as unit effects.
  const { SKILL_TIPS: _strip, ...ofUnits } = FightEffects;
  const ofSkills = shows.flatMap(({ cast, attack, bruise }) => [cast, attack, bruise]);
  const ofBuffs = TemplateManager.getRows("bufftemp").map(({ ani_effect }) => ani_effect);
  const keys = [...ofSkills, ...ofBuffs, ...Object.values(ofUnits)];
  // Skills and buffs may lack an effect, and several may share one. Missing keys are dropped and
  // repeats keep their first place: a, undefined, b, a becomes a, b.
  return [...new Set(keys.filter((key) => key !== undefined))];
}

function cell(key: string) {
  const effect = new WholeEffect();
  effect.set({ x: CELL.width / 2, y: CELL.height / 2, scaleX: 0.45, scaleY: 0.45, includeInLayout: false });
  effect.start(key, AvatarConsts.R_R, 0);
  const name = outlinedText({ text: key, size: 14, horizontalCenter: 0, bottom: 2 });
  // Children are drawn in this order: ground, effect, then name, so the key stays readable over
  // the effect.
  return group(CELL, rect({ ...FILL, fillColor: MEADOW }), effect, name);
}

export default defineGalleryPage({
  title: "战斗特效",
  needsGame: true,
  build: () => page(scroller({ flex: 1 }, tiles({ columns: 4, gap: 4 }, ...effectKeys().map(cell)))),
});
