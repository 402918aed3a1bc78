/*
 * Builds the rows of the war's end screen from the `war` part of the map's result. A shared base
 * class makes them, and the two exported classes differ only in their name and in the look of a
 * defeat.
 */
import { ResultLooks } from "@/battle/results/resultArt";
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { Language } from "@/core/text/Language";
import { column, type DisplayObject } from "@/engine";
import { MapLXWarStatItem, statHeadings } from "@/pvp/battleground/views/MapLXWarStatPop";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { caption, colors, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";

/** So many fighters are listed, beside the player's own place. */
const LISTED = 4;

/** How the war has ended: the scores of both camps, its best fighters, and what the player has done. */
class LXWarResultFrame extends BaseResultFrame {
  protected override createRows({ war }: MapResult): DisplayObject[] {
    // A result without war data leaves the frame without these rows.
    if (!war) return [];
    const { scores, rows, own, place } = war;
    const line = (key: string, ...args: number[]) =>
      caption({ richText: Language.getString(key, ...args), textAlign: "center", textColor: colors.text });
    // The rows arrive best first, so cutting after four keeps the leaders; the index also staggers
    // their entrance.
    const list = rows.slice(0, LISTED).map((row, index) => {
      const item = new MapLXWarStatItem();
      item.itemIndex = index;
      item.data = row;
      TweenPlugin.showListItemTween(item, index);
      return item;
    });
    // The player's line stands apart from the list, so someone in place 7 still sees his result.
    // Without an own row it is left out.
    return [
      line("lxw_scores", ...scores),
      column({ gap: spacing.xs }, statHeadings(), ...list),
      ...(own ? [line("lxw_own_result", place, own.k, own.h, own.s)] : []),
    ];
  }
}

export class LXWarWinFrame extends LXWarResultFrame {
  constructor() {
    super("LXWarWinFrame");
  }
}

export class LXWarLoseFrame extends LXWarResultFrame {
  constructor() {
    super("LXWarLoseFrame", ResultLooks.defeat);
  }
}
