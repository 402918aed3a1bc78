/*
 * Builds Athena's daily chats with the player. CHAPTERS holds the script in order, and
 * conversation turns it into dialogue rows whose ids and groups are computed from a chapter's
 * position in the list. The export stores those rows by id and adds the pictures they refer to:
 * her portrait and the emoji. Numbers tie the parts together, so the portrait number and the emoji
 * order must match in the rows and the files.
 */
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { Sex } from "@/core/utils/StringConst";
import { FavourGift } from "@/pve/athena/protocol";
import { getAthenaEmojiIcon } from "@/pve/plotDialogue/plotArt";
import { PlotType } from "@/pve/plotDialogue/protocol";
import { heart } from "../../art/faces";
import { icon } from "../../art/icon";
import { picture } from "../../art/picture";
import { defineContent, rowsBy } from "../../build/defineContent";
import { dollPortrait } from "../../world/doll/pictures";
import { type Chapter, conversation } from "./conversation";
import { ATHENA_OUTFIT } from "./goddesses";

/**
 * Used twice, in the head string on her lines and in the path of the portrait file; both must
 * carry the same number or her lines would point to a missing picture.
 */
const HEAD = 32_501;
/**
 * A chapter's emoji counts from 1 in this list: emoji 2 is the owl. Add new ones at the end, since
 * inserting one shifts the pictures of existing chapters.
 */
const EMOJI = [heart, "emoji:owl", "emoji:crossed-swords", "emoji:sparkles"];
const gift = (tid: number, count: number) => `${tid},${count}`;

/**
 * Order matters: the farewell of one chapter leads to the opening of the next, and the last leads
 * nowhere. A chapter spans ten groups, with replies from 4 and the farewell at 9, so it can hold
 * at most five choices. A third element in a choice is a favour grade for that answer alone, such
 * as 5 inside the chapter of grade 3.
 */
const CHAPTERS: readonly Chapter[] = [
  {
    time: "初见 · 星光乍醒",
    opens: ["听得见吗？", "我从星光里醒来，第一眼看见的便是你。"],
    emoji: 1,
    choices: [
      ["我叫你天女，可好？", "天女……凡间的称呼，我很喜欢。"],
      ["你在这里睡了多久？", "久到云海换了三次颜色。"],
    ],
    closes: "初次相见，这个送给你。@明日再来寻我吧。",
    reward: gift(FavourGift.Olive, 5),
  },
  {
    time: "次日 · 暮云合璧",
    opens: ["你果然来了。", "我的猫头鹰说，你一路斩了不少妖。"],
    emoji: 2,
    choices: [
      ["它一直跟着我？", "它只是替我看看，你有没有受伤。"],
      ["比起斩妖，我更想听你讲故事。", "那便说说那座困住牛首巨人的迷宫……改日带你去看。"],
    ],
    closes: "夜深了，星宫的门要关了。",
    reward: gift(FavourGift.Lyre, 1),
  },
  {
    grade: 3,
    time: "神殿 · 午后",
    opens: ["今日有人问我，智慧与勇气，哪个更重。"],
    choices: [
      ["智慧。", "可是没有勇气，智慧只会站在原地。"],
      ["勇气。", "可是没有智慧，勇气会走错方向。"],
      ["两样都要。", "不愧是我选中的人。", 5],
    ],
    closes: "这是答对的奖赏。其实，怎么答都对。",
    reward: `${gift(FavourGift.Lyre, 2)}|${Currency.point},20`,
  },
  {
    grade: 6,
    time: "战前 · 黎明",
    opens: ["妖魔又在叩神阙的门了。", "不必担心，十二星宫的守将守得住。"],
    emoji: 3,
    choices: [
      ["我与他们一起守。", "有你在，我便安心了。"],
      ["你要先照顾好自己。", "……还是第一次有人对我这么说。"],
    ],
    closes: "等这一仗打完，我们去看海。",
    reward: gift(FavourGift.Crown, 1),
  },
  {
    grade: 10,
    time: "星连一线之夜",
    opens: ["你看，今夜的星星连成了一线。", "传说此时许的愿，会被众神听见。"],
    emoji: 4,
    choices: [
      ["愿天下太平。", "我听见了。"],
      ["愿你常伴左右。", "我……也听见了。", 12],
    ],
    closes: "把这顶桂冠收好，它认得你的名字。",
    reward: `${gift(FavourGift.Crown, 2)}|${Currency.point},50`,
  },
];

export default defineContent({
  tables: { plotdialoguetemp: rowsBy("id", conversation(PlotType.Athena, `${Sex.GIRL},${HEAD},1`, CHAPTERS)) },
  files: {
    [IconManager.getgameIcon(Sex.GIRL, HEAD)]: dollPortrait(Sex.GIRL, ATHENA_OUTFIT),
    ...Object.fromEntries(
      EMOJI.map((subject, index) => [getAthenaEmojiIcon(index + 1), picture(72, 72, () => icon(subject, 36, 36, 66))]),
    ),
  },
  texts: {
    athena_3: "天女",
    athena_4: "选一句回复她",
    athena_5: "好感达到{}级后，她会再来找你",
    athena_60: "对方正在输入…",
    athena_day_end: "今日的话说完了，明日再来吧",
    plot_enter: "知道了",
    plot_enter_title: "新的篇章",
  },
});
