import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { column, type DisplayObject } from "@/engine";
import type { OtherPlayerInfo } from "@/social/profile/OtherPlayerVo";
import { iconView } from "@/widgets/items/BaseIconView";
import { caption, ONE_LINE } from "@/widgets/theme";
import { worldArt } from "./worldArt";

const CELL = 78;
const SIDE = 56;

/** The skills of a player's worlds in the profile; nothing while all of them sleep. */
export function worldCells({ albums = {} }: Partial<OtherPlayerInfo>): DisplayObject[] {
  const steps = Object.entries(albums);
  if (steps.every(([, step]) => step === 0)) return [];
  return steps.map(([world, step]) =>
    column(
      { width: CELL, gap: 2 },
      iconView({
        width: SIDE,
        height: SIDE,
        source: worldArt.icon(Number(world), 1),
        filters: step > 0 ? [] : [UIFilter.getDarkFilter()],
      }),
      caption({ ...ONE_LINE, text: Language.getString(step > 0 ? "public105" : "advance_inactive", step) }),
    ),
  );
}
