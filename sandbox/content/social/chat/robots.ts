/*
 * Supplies the lines of made-up players as joined config strings, and a run of bulletin tasks that
 * praise someone for reaching a power or a level.
 */
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { defineContent, rowsBy } from "../../build/defineContent";

/** What made-up players say in the world to newcomers. */
const conversation = [
  "又有新道友入门了，欢迎欢迎",
  "新来的记得先跟着任务走",
  "装备掉了就换上，别舍不得旧的",
  "前几关的首领不难，放心打",
  "挂机也有收益，别忘了领",
  "等到了后面，这里会更热闹",
];

/** By chapter; 0 is the opening. */
const chapters: Record<number, string[]> = {
  0: [
    "天门开了！快看！",
    "那是谁？好强的剑气",
    "妖将出世，诸位道友当心",
    "让我来助你一臂之力",
    "这一剑，惊为天人",
    "传说果然是真的",
  ],
};

const messages = [
  "这身装备真好看",
  "刚领了在线奖励，美滋滋",
  "谁知道仙翼什么时候开",
  "首领又被抢了，下次快点",
  "我的灵宠会打滚了",
  "有人一起修炼吗",
  "终于突破了！",
  "今天手气不错",
];

/**
 * A row's place sets its tid and sort: the third, power 20,000, gets tid 350003 and sort 2. A row
 * put in the middle renumbers those after it.
 */
const PRAISE: [condition: number, target: number, text: string][] = [
  [TaskCondition.Power, 5000, "[name]初露锋芒，已超越全服{}%的道友！"],
  [TaskCondition.Level, 20, "[name]修为大进，已达{}级，可喜可贺！"],
  [TaskCondition.Power, 20_000, "[name]势不可挡，战力超越全服{}%的道友！"],
  [TaskCondition.Level, 40, "[name]勤修不辍，已达{}级，前途无量！"],
  [TaskCondition.Power, 60_000, "[name]剑气纵横，战力超越全服{}%的道友！"],
];
const FIRST_TASK = 350_001;

const praise = PRAISE.map(([type, mv, p3], index) => ({
  tid: FIRST_TASK + index,
  tt: TaskType.RobotBulletin,
  type,
  mv,
  p3,
  sort: index,
}));

/**
 * The pipe separates lines, so no line may contain one. Chapter lines carry their number in front,
 * as in "0:传说果然是真的".
 */
export default defineContent({
  tables: { tasktemp: rowsBy("tid", praise) },
  config: {
    FAKE_CONVERSATION: conversation.join("|"),
    FAKE_CHAPTER: Object.entries(chapters)
      .flatMap(([chapter, lines]) => lines.map((line) => `${chapter}:${line}`))
      .join("|"),
    FAKE_EMOTICON: "#e13#|#e17#|#e30#|#e31#",
    FAKE_MESSAGE: messages.join("|"),
  },
});
