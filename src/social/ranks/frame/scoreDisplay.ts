import { ORDINARY_STAGES, rebirthRow } from "@/core/player/rebirth";
import { StringUtil } from "@/core/utils/StringUtil";
import { stageOf } from "@/cultivation/turnup/rules/rebirth";

/** The indexes of the rank screen that show their scores in a way of their own. */
export const RankIndex = { Level: "2", Companions: "4", Mounts: "10", Enliveners: "11", Rebirth: "12" } as const;

/** Levels from here on are counted anew, under a caption that says so. */
const LEVEL_SUMMIT = 1000;

const picture = (name: string) => `rank_json.rank_${name}_png`;

export interface ScoreDisplay {
  caption: string;
  /** In the letters of the bitmap fonts. */
  digits: string;
}

/** How the first place's score is drawn; nothing for a rebirth without a row. */
export function scoreDisplay(index: string, score: number): ScoreDisplay | undefined {
  if (index === RankIndex.Rebirth) return rebirthDisplay(score);
  if (index === RankIndex.Level && score > LEVEL_SUMMIT) {
    return { caption: picture("999_cap"), digits: String(score - LEVEL_SUMMIT) };
  }
  return { caption: picture(`${index}_cap`), digits: StringUtil.formatNumber_7(score) };
}

function rebirthDisplay(grade: number): ScoreDisplay | undefined {
  const row = rebirthRow(grade);
  if (!row) return undefined;
  const turns = stageOf(row);
  const caption = picture(`xx_${turns}`);
  if (turns === 0) return { caption, digits: "" };
  return { caption, digits: String(turns > ORDINARY_STAGES ? turns - ORDINARY_STAGES : turns) };
}
