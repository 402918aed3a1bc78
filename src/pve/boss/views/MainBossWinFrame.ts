/*
 * Shows the chapter just won and, with an arrow between them, the one that follows. Both
 * milestones come from the chapter table by number, so the map result needs to carry only the
 * chapter. Without a chapter no row is made.
 */
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { Language } from "@/core/text/Language";
import { column, type DisplayObject, row } from "@/engine";
import { arrowRight, caption, colors, figure, ONE_LINE, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { type ChapterTemp, chapterRow } from "@/world/map/rules";

const COUNTDOWN_SECONDS = 5;

function milestone({ id, name }: ChapterTemp, isAhead: boolean): DisplayObject {
  // Spread last in the figure's options, so the undefined gradient replaces an earlier one and the
  // soft colour can show.
  const passed = isAhead ? {} : { gradient: undefined, textColor: colors.textSoft };
  return column(
    { gap: 2, width: 150 },
    caption({ ...ONE_LINE, text: Language.getString(isAhead ? "boss_chapter_next" : "boss_chapter_won", id) }),
    figure({ ...ONE_LINE, size: 28, text: name, ...passed }),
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
    const [won, next] = [chapterRow(chapter), chapterRow(chapter + 1)];
    // Winning chapter 12 looks up 12 and 13. If both lookups give the same row, nothing lies ahead
    // and the arrow is left out too.
    const ahead = next === won ? [] : [arrowRight(), milestone(next, true)];
    return [row({ justify: "center", gap: spacing.md }, milestone(won, false), ...ahead)];
  }
}
