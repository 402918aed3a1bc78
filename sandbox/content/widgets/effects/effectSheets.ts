import { PathConst } from "@/core/resources/PathConst";
import { type EffectDescription, type EffectItemSettings, FACING_DOWN } from "@/widgets/effects/effectFormat";
import type { Picture } from "../../art/picture";
import type { AnimationRecipe, SheetOptions } from "../../build/defineContent";

/** Frames alone are centred on the effect's origin; so are those with settings, unless they say otherwise. */
export type LayerRecipe = readonly Picture[] | ({ frames: readonly Picture[] } & Partial<EffectItemSettings>);

export interface EffectRecipe extends SheetOptions, Omit<EffectDescription, "directions"> {
  /** Bottom to top. They serve every direction that has none of its own. */
  layers?: readonly LayerRecipe[];
  /** Layers by direction, 1 (down) to 5 (up); 6 to 8 mirror 4 to 2. */
  directions?: Record<number, readonly LayerRecipe[]>;
}

/**
 * Sheet effects by key, as `animations` of a content module:
 *
 *     effectSheets({ hit: ringBurst("red"), portal: { ftime: 80, layers: [swirl(), { frames: sparkle(), y: -40 }] } })
 */
export function effectSheets(
  effects: Record<string, readonly Picture[] | EffectRecipe>,
): Record<string, AnimationRecipe> {
  return Object.fromEntries(
    Object.entries(effects).map(([key, effect]) => [
      PathConst.PATH_EFFECT + key,
      toAnimation("length" in effect ? { layers: [effect] } : effect),
    ]),
  );
}

function toAnimation({ layers, directions, ftime, shootSpeed, ...options }: EffectRecipe): AnimationRecipe {
  const pictures: Picture[] = [];
  const nameOf = (picture: Picture) => {
    if (!pictures.includes(picture)) pictures.push(picture);
    return String(pictures.indexOf(picture));
  };
  const data: EffectDescription = { ftime, shootSpeed, directions: {} };
  for (const [direction, recipes] of Object.entries({ [FACING_DOWN]: layers ?? [], ...directions })) {
    const items = recipes.map((recipe) => {
      const layer = "length" in recipe ? { frames: recipe } : recipe;
      return { anchorCenter: true, ...layer, frames: layer.frames.map(nameOf) };
    });
    if (items.length > 0) data.directions[Number(direction)] = { items };
  }
  return { ...options, frames: pictures, data };
}
