/*
 * Shows a guild's level above its room for members, both looked up in the upgrade rows each time a
 * grade is assigned.
 */
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { bodyText } from "@/widgets/theme";
import { GUILD_LEVELS } from "../../model/rules";

const NONE = "--";

const gradeSkin = skin("FamilyGradeGruop", () => {
  const gradeTxt = bodyText({ textAlign: "center" });
  const roomTxt = bodyText({ textAlign: "center" });
  return { root: column({ gap: 2 }, gradeTxt, roomTxt), parts: { gradeTxt, roomTxt } };
});

/** A level of the guild, and for how many members it has room. */
export class FamilyGradeGruop extends BaseUI<PartsOf<typeof gradeSkin>> {
  constructor() {
    super("FamilyGradeGruop", gradeSkin);
  }

  set grade(grade: number) {
    const { masType, sonType } = GUILD_LEVELS;
    const top = UpgradeTempCate.getTempByParams(masType, sonType, 1)?.maxgrade;
    if (!grade || top === undefined) return;
    // A grade past the highest one has no row to read: with a top of 10, grade 11 shows "--" in
    // both texts.
    const room = grade > top ? NONE : UpgradeTempCate.getTempByParams(masType, sonType, grade)?.p1;
    // Tested before either text is set, so a level without a row leaves both as they were and no
    // new level stands beside an old room.
    if (room === undefined) return;
    this.parts.roomTxt.richText = Language.getString("family189_1", room);
    this.parts.gradeTxt.richText = Language.getString("family189_5", grade > top ? NONE : grade);
  }
}

export const gradeGroup = builder(FamilyGradeGruop);
