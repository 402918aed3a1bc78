import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { CENTER, column, type DisplayObject, FILL, group } from "@/engine";
import type { OtherPlayerInfo } from "@/social/profile/OtherPlayerVo";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { caption, lock, ONE_LINE } from "@/widgets/theme";
import { worldArt } from "./worldArt";

const CELL = 78;
const SIDE = 56;
const LIGHT = { ...CENTER, scaleX: 0.8, scaleY: 0.8 };
const LOCK = { right: 0, bottom: 0, width: 22, height: 22 };

/** The skills of a player's worlds in the profile; nothing while all of them sleep. */
export function worldCells({ albums = {} }: Partial<OtherPlayerInfo>): DisplayObject[] {
  const steps = Object.entries(albums);
  if (steps.every(([, step]) => step === 0)) return [];
  return steps.map(([world, step]) => {
    const isAwake = step > 0;
    const filters = isAwake ? [] : [UIFilter.getDarkFilter()];
    const icon = iconView({ ...FILL, source: worldArt.icon(Number(world), 1), filters });
    const sign = isAwake ? loopingEffect({ ...LIGHT, key: EffectData.TONGYONG }) : lock(LOCK);
    const parts = isAwake ? [sign, icon] : [icon, sign];
    return column(
      { width: CELL, gap: 2 },
      group({ width: SIDE, height: SIDE, alignSelf: "center" }, ...parts),
      caption({ ...ONE_LINE, text: Language.getString(isAwake ? "public105" : "advance_inactive", step) }),
    );
  });
}
