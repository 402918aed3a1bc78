import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { StringUtil } from "@/core/utils/StringUtil";

/** The indexes of the rank screen that show their scores in a way of their own. */
export const RankIndex = { Level: "2", Companions: "4", Mounts: "10", Pets: "11", Rebirth: "12" } as const;

/** Levels from here on are counted anew, under a caption that says so. */
const LEVEL_SUMMIT = 1000;
/** From so many rebirths on, a sign for the ten stands before the digits. */
const TEN = 10;
const REBIRTH = { masType: 51, sonType: 1 } as const;

const picture = (name: string) => `rank_json.rank_${name}_png`;

export interface ScoreDisplay {
  caption: string;
  /** In the letters of the bitmap fonts. */
  digits: string;
  /** The sign before the digits. */
  extra?: string;
}

export const rebirthRow = (grade: number) =>
  UpgradeTempCate.instance.getTempByParams(REBIRTH.masType, REBIRTH.sonType, grade);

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
  const turns = Number(row.p3 ?? 0);
  const caption = picture(`xx_${turns}`);
  if (turns === 0) return { caption, digits: "" };
  if (turns < TEN) return { caption, digits: String(turns) };
  return { caption, digits: String(turns - TEN + 1), extra: picture("xx_ten") };
}
