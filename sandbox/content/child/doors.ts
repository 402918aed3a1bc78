/*
 * Draws the two pink medallions that lead from the couple's page to the children and to births,
 * and supplies the texts about children shown around them.
 */
import { medallion } from "../art/recipes/medallion";
import { defineContent } from "../build/defineContent";

const DOOR = { size: 80, tone: "pink" } as const;

/** The children's places on the couple's page. */
export default defineContent({
  sheets: {
    couple: { frames: { cp_children: medallion("baby-face", "", DOOR), cp_birth: medallion("baby-bottle", "", DOOR) } },
  },
  texts: {
    cp_children: "仙童",
    cp_birth: "孕育",
    cp_birth_ready: "可孕育",
    cp174: "仙侣之间互享仙童属性的{}%，兵器与羽翼不计",
    cp175: "我的仙童",
    child20: "{}的仙童",
    godsuitcast4: "仙童属性",
  },
});
