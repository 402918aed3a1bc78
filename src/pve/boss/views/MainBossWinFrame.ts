import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { Language } from "@/core/text/Language";
import { column, type DisplayObject, row } from "@/engine";
import { arrowRight, caption, colors, figure, ONE_LINE, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { chapterRow } from "@/world/map/rules";

const COUNTDOWN_SECONDS = 5;

function milestone(chapter: number, isAhead: boolean): DisplayObject {
  const passed = isAhead ? {} : { gradient: undefined, textColor: colors.textSoft };
  return column(
    { gap: 2, width: 150 },
    caption({ ...ONE_LINE, text: Language.getString(isAhead ? "boss_chapter_next" : "boss_chapter_won", chapter) }),
    figure({ ...ONE_LINE, size: 28, text: chapterRow(chapter).name, ...passed }),
  );
}

/** A chapter's boss has fallen: where the road goes next, and the spoils. */
export class MainBossWinFrame extends BaseResultFrame {
  protected override countDown = COUNTDOWN_SECONDS;

  constructor() {
    super("MainBossWinFrame");
  }

  protected override createRows({ chapter }: MapResult): DisplayObject[] {
    if (!chapter) return [];
    const road = [milestone(chapter, false), arrowRight(), milestone(chapter + 1, true)];
    return [row({ justify: "center", gap: spacing.md }, ...road)];
  }
}
