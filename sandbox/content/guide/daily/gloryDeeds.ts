/*
 * Turns five milestones of chapters and levels into task rows, opens their feature at chapter 55
 * and supplies its banner and texts. The place of a milestone in the list decides its id, its sort
 * and its pay, so reordering the list changes all three.
 */
import type { TaskTemp } from "@/core/config/rows";
import { GLORY_SWITCH } from "@/guide/glory/protocol";
import { TaskType } from "@/guide/task/protocol";
import { stele } from "../../art/emblems";
import { banner } from "../../art/recipes/banner";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { level } from "../taskGoals";
import { passChapter } from "./achievements";
import { evolutionStones, points, prize } from "./prizes";

const FIRST_DEED = 721_001;

/**
 * The points grow with the place, from 200 at sort 0 to 1000 at sort 4. The goal is spread last,
 * so its own fields win.
 */
const deeds = [passChapter(40), level(100), passChapter(60), level(150), passChapter(90)].map(
  (goal, sort): TaskTemp => ({
    tid: FIRST_DEED + sort,
    tt: TaskType.GloryDeed,
    sort,
    reward: prize(points(200 * (sort + 1)), evolutionStones(5)),
    ...goal,
  }),
);
const functions = defineFunctions([{ id: GLORY_SWITCH, name: "荣耀事迹", opens: atChapter(55) }]);

export default defineContent(functions, {
  tables: { tasktemp: rowsBy("tid", deeds) },
  sheets: {
    daily: {
      frames: { glory_banner: banner("名留仙史", stele, "red", { subtitle: "立下丰功伟绩，与全服道友同列" }) },
    },
  },
  texts: { glory_tab: "荣耀", glory_title: "{}（全服{}人达成）" },
});
