/*
 * Fills a skill book with the eleven rows of a study, levels 0 to 10, and supplies the texts of
 * the skill pages. The attributes are stored before the rows because the rows refer to them by
 * number.
 */
import { basicAttrs, type RowBook } from "../../advance/shared/RowBook";
import { times } from "../../art/svg";
import { defineContent } from "../../build/defineContent";

const TOP_STUDY = 10;
const GRADES_PER_STUDY = 10;

/** The levels to which a school's skills are studied. The xian books and the shentong are the two schools. */
export function addStudy(book: RowBook, masType: number, sonType: number, item: number, atk: number): void {
  // The record of level n is read at attrid + n. With an atk of 40, level 1 gets basicAttrs(40)
  // and level 10 gets basicAttrs(400).
  const attrid = book.addAttrs(
    { masType, sonType },
    times(TOP_STUDY, (index) => basicAttrs(atk * (index + 1))),
  );
  for (let level = 0; level <= TOP_STUDY; level++) {
    // Level 0 is the unstudied state and carries no attrid, since the records begin one above the
    // base.
    const records = level > 0 ? { attrid: attrid + level } : {};
    book.addRow(
      { masType, sonType, maxgrade: TOP_STUDY, p1: GRADES_PER_STUDY * level, cost: `${item},${level + 1}`, ...records },
      level,
    );
  }
}

export default defineContent({
  texts: {
    skill_best_worn: "已装备最强的技能",
    skill_none_to_wear: "暂无其他可装备的技能",
    skill_none_rises: "没有可提升的技能",
    skill_slots: "出战位",
    skill_wear_best: "一键装备",
    skill_slot_locked: "该出战位尚未解锁",
    skill_star_first: "等级已达上限，升星后可继续提升",
    skill_grade_first: "等级达到{}级后方可升星",
    skill_level: "{}级（上限{}级）",
    skill_study: "研习",
    phantom04: "星级",
    skill_preview: "演示",
    skill032: "装备",
    skill095: "卸下",
    skill082: "已达最高等级",
    skill105: "尚未激活",
    yx_title: "研习",
    yx_1: "<font color={}>{}</font> 研习{}重",
    yx_3: "研习满{}重，需技能达到{}级",
    yx_4: "研习",
    yx_7: "技能等级不足，无法研习",
  },
});
