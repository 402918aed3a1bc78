/*
 * Turns the album steps of a player's profile into a row of small cells, one for each world. An
 * awake world gets a glowing icon with its step below; a sleeping one is darkened, locked and
 * labelled inactive.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { CENTER, column, type DisplayObject, FILL, group, row } from "@/engine";
import type { OtherPlayerInfo } from "@/social/profile/OtherPlayerVo";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { NumberView } from "@/widgets/numbers/NumberView";
import { caption, lock, ONE_LINE } from "@/widgets/theme";
import { WORLD_STEP_FONT, worldArt } from "./worldArt";

const CELL = 78;
const SIDE = 56;
const LIGHT = { ...CENTER, scaleX: 0.8, scaleY: 0.8 };
const WORDS_HEIGHT = 22;
const LOCK = { right: 0, bottom: 0, width: 22, height: 22 };

/** The skills of a player's worlds in the profile; nothing while all of them sleep. */
export function worldCells({ albums = {} }: Partial<OtherPlayerInfo>): DisplayObject[] {
  const steps = Object.entries(albums);
  // A profile without albums ends here too, because every is true for an empty list. A single
  // awake world is enough to show all cells, sleeping ones included.
  if (steps.every(([, step]) => step === 0)) return [];
  return steps.map(([world, step]) => {
    const isAwake = step > 0;
    const filters = isAwake ? [] : [UIFilter.getDarkFilter()];
    const icon = iconView({ ...FILL, source: worldArt.icon(Number(world), 1), filters });
    const sign = isAwake ? loopingEffect({ ...LIGHT, key: EffectData.TONGYONG }) : lock(LOCK);
    // Later children are drawn on top, so the glow lies behind the icon while the lock lies over
    // it.
    const parts = isAwake ? [sign, icon] : [icon, sign];
    const words = isAwake
      ? App.bitmapNum.getView(WORLD_STEP_FONT, `${step}j`, 0, new NumberView())
      : caption({ ...ONE_LINE, text: Language.getString("advance_inactive") });
    return column(
      { width: CELL, gap: 2 },
      group({ width: SIDE, height: SIDE, alignSelf: "center" }, ...parts),
      row({ height: WORDS_HEIGHT, justify: "center" }, words),
    );
  });
}
