/*
 * Builds the tables, pictures and texts of the generals' page out of one list, GENERALS. A
 * general's place in the list, counted from 1, is his number: it selects his privilege row, his
 * role icon, his event picture and the size of his spoils. His riddles are unrolled into pairs of
 * events, a question and then a choice of spoils, and the flat list of these is numbered in a
 * final pass. Events refer to their picture by an icon key, and the same key names the portrait
 * file, so both are made by one helper.
 */
import { SkillTrack } from "@/battle/skills/protocol";
import type { PrivilegeTemp, TriggerEventTemp } from "@/core/config/rows";
import { Sex } from "@/core/utils/StringConst";
import { getFFTianJiangRoleIcon } from "@/fairy/finding/fairyArt";
import { FairyGoods, FairyPrivilege, GENERAL_JUMP } from "@/fairy/finding/protocol";
import { EventType, eventPicture } from "@/pve/events/protocol";
import { itemOf } from "../../advance/shared/RowBook";
import { resized } from "../../art/picture";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { allOf, atChapter, type ConditionRecipe, privilegeRows } from "../../core/privilegeRows";
import { type Riddle, riddleAnswers } from "../../pve/riddle";
import { chests, gold, join, points } from "../../shop/growthGoods";
import type { Outfit } from "../../world/doll/Outfit";
import { dollPortrait } from "../../world/doll/pictures";

const MISSIONS_A_DAY = 4;
/**
 * Six riddles of the first general and four of each other make 26, so 52 events take the ids 31670
 * to 31721. The ghosts write to the same table from 31651 to 31662, which leaves seven free ids
 * between the two ranges.
 */
const FIRST_EVENT = 31_670;
const PORTRAIT = 88;
/** The secret arts that only the generals teach. */
const OWN_ARTS = [9, 10].map((art) => itemOf(SkillTrack.Secret, art));

interface General {
  name: string;
  /**
   * Written to p3 of his privilege row, while the name goes to p1 and also heads the titles of his
   * events.
   */
  order: string;
  /**
   * The chapters rise along the list, from 56 for the first to 71 for the last.
   */
  opens: ConditionRecipe;
  /** The secret art that he asks for. */
  art?: number;
  outfit: Outfit;
  /**
   * Pairs of a question and its answers, which are joined by "|". The right answer is written
   * first: three rows of three with one man missing make eight, so 八人 leads.
   */
  riddles: readonly Riddle[];
}

/**
 * New generals belong at the end. An entry put in between renumbers those after it, which moves
 * their privilege rows, pictures, spoils and event ids.
 */
const GENERALS: readonly General[] = [
  {
    name: "镇东将",
    order: "东门晨鼓已响，随我点兵。",
    opens: atChapter(56),
    outfit: { robe: 0x3f7f6a, trim: 0xd8f0c0, sash: 0x2a4f40, hair: 0x1f2a24, eyes: 0x4f9f7a, plates: 0x8fc0a8 },
    riddles: [
      ["点兵三列，每列三人，最后一列少一人，共有几人？", "八人|九人|七人"],
      ["一鼓作气，再鼓之后，士气如何？", "衰|盛|平"],
      ["十人排成一行，左数第四人，右数是第几？", "第七|第六|第四"],
      ["知己知彼，百战又如何？", "不殆|不归|不休"],
      ["兵马未动，什么先行？", "粮草|旌旗|战鼓"],
      ["每日操练两个时辰，三日共练几个时辰？", "六个|五个|八个"],
    ],
  },
  {
    name: "巡南将",
    order: "南天有火光，恐是妖踪。",
    opens: atChapter(58),
    art: 1,
    outfit: { robe: 0xb8402f, trim: 0xffd08a, sash: 0x6a1f1a, hair: 0x3a1a14, eyes: 0xe0703a, plates: 0xd8904a },
    riddles: [
      ["夜巡见火，最先该做何事？", "鸣锣示警|独自追敌|熄灯观望"],
      ["三更巡夜，梆子该敲几下？", "三下|一下|五下"],
      ["林中惊鸟忽起，说明什么？", "下有伏兵|天将放晴|林中有泉"],
      ["一夫当关，万夫如何？", "莫开|齐来|同归"],
    ],
  },
  {
    name: "守西将",
    order: "风沙虽大，人心不移。",
    opens: atChapter(61),
    art: 2,
    outfit: { robe: 0xd8d8e0, trim: 0x8a90a8, sash: 0x5a6078, hair: 0xe8ecf4, eyes: 0x7a8ab0, plates: 0xc8d0e0 },
    riddles: [
      ["关城之上，以何物传讯最快？", "烽烟|快马|飞鸽"],
      ["西出阳关，便少了什么人？", "故人|商人|守将"],
      ["西门城头，黄昏时能望见什么？", "落日|朝阳|晨星"],
      ["望梅可以止什么？", "渴|饥|寒"],
    ],
  },
  {
    name: "望北将",
    order: "北望雪原，千里无声。",
    opens: atChapter(64),
    art: 3,
    outfit: { robe: 0x2f3f6a, trim: 0xa8c8ff, sash: 0x1f2a4a, hair: 0x1a2038, eyes: 0x6a9af0, plates: 0x7f9fd0 },
    riddles: [
      ["雪夜行军，以哪颗星辨认北方？", "北极星|启明星|参宿"],
      ["大雁秋日往哪边飞？", "南边|北边|西边"],
      ["雪地行军，什么最易泄露行踪？", "脚印|影子|呼吸"],
      ["面朝北方，右手边是哪一方？", "东方|西方|南方"],
    ],
  },
  {
    name: "司雷将",
    order: "雷鼓三通，邪祟自退。",
    opens: atChapter(67),
    art: 4,
    outfit: { robe: 0x5a3a9a, trim: 0xffe06a, sash: 0x3a2468, hair: 0x2a1a4a, eyes: 0xb08aff, plates: 0xa88ae0 },
    riddles: [
      ["先见电光，后闻雷声，是何缘故？", "光比声快|雷公迟到|云层太厚"],
      ["二十四节气里，哪一个因春雷得名？", "惊蛰|谷雨|霜降"],
      ["打雷之时，最不该站在哪里？", "大树下|屋檐内|山洞里"],
      ["迅雷不及掩什么？", "耳|目|口"],
    ],
  },
  {
    name: "执旗将",
    order: "旗在，军就在。",
    opens: atChapter(71),
    art: 5,
    outfit: { robe: 0xe8c060, trim: 0xb8402f, sash: 0x8a5a14, hair: 0x3a2414, eyes: 0xc88a2a, plates: 0xf0d080 },
    riddles: [
      ["军中闻金声，当如何？", "收兵|进击|扎营"],
      ["军中闻鼓声，当如何？", "进击|收兵|扎营"],
      ["旗杆的影子，何时最短？", "正午|清晨|黄昏"],
      ["敌军旗倒辙乱，是何征兆？", "败逃|诱敌|休整"],
    ],
  },
];

/**
 * Both the events and the picture files go through this key; if one side built it differently, the
 * events would point at a picture that is not there.
 */
const iconOf = (node: number) => `general_${node}`;

/** Questions of the art of war, and a choice of spoils after each. */
const events = GENERALS.flatMap(({ name, riddles }, index) => {
  const general = index + 1;
  const shared = { general, icon: iconOf(general) };
  // Spoils grow with the general's place, and the secret art alternates between the two in
  // OWN_ARTS. The first gives 2 harmony dew, points(30), art 9 and chests(1); the sixth gives 7
  // dew, points(80), art 10 and chests(3), since half of 5 is rounded down to 2.
  const spoils = join(
    `${FairyGoods.harmonyDew},${2 + index}`,
    points(30 + 10 * index),
    `${OWN_ARTS[index % OWN_ARTS.length]},1`,
    chests(1 + Math.floor(index / 2)),
  );
  // The quiz comes directly before its lottery, so the two get neighbouring ids. The lottery
  // repeats the spoils of the quiz and adds gold, 600,000 for the third general. Ids are left out
  // here because a riddle knows its turn with its own general but not its place in the whole list;
  // the last map adds them, so a riddle added in the middle shifts the ids of the events behind
  // it.
  return riddles.flatMap(([question, answers], turn): Omit<TriggerEventTemp, "id">[] => [
    {
      ...shared,
      type: EventType.Quiz,
      name: `${name}的考校`,
      desc: question,
      ...riddleAnswers(answers, index + turn),
      reward: spoils,
    },
    {
      ...shared,
      type: EventType.OnceLottery,
      name: `${name}的战利`,
      desc: `${name}得胜归来，帐前的战利品任你挑选其一。`,
      reward: join(spoils, gold(200_000 * general)),
    },
  ]);
}).map((event, index): TriggerEventTemp => ({ ...event, id: FIRST_EVENT + index }));

/**
 * Each general yields a record of rows, and Object.assign folds the six into one table. The first
 * general names no art, so the default writes 0 to his p2.
 */
export default defineContent({
  tables: {
    privilegetemp: Object.assign(
      {},
      ...GENERALS.map(
        ({ name, order, opens, art = 0 }, index): Record<number, PrivilegeTemp> =>
          privilegeRows(FairyPrivilege.Generals, index + 1, [{ ...allOf(opens), p1: name, p2: art, p3: order }]),
      ),
    ),
    triggereventtemp: rowsBy("id", events),
  },
  config: { TIAN_JIANG_MAX_COUNT: MISSIONS_A_DAY },
  files: Object.fromEntries(
    GENERALS.flatMap(({ outfit }, index) => {
      // Drawn once per general and stored under two paths, so that his icon on the page and the
      // picture of his events stay alike.
      const portrait = resized(dollPortrait(Sex.BOY, outfit), PORTRAIT);
      return [
        [getFFTianJiangRoleIcon(index + 1), portrait],
        [eventPicture(iconOf(index + 1)), portrait],
      ];
    }),
  ),
  images: pageScenery({ fairy_generals: ["frost", 0.5, "terrace"] }),
  json: { output: { [GENERAL_JUMP]: "修习秘术" } },
  texts: {
    ff_tab_generals: "天将",
    ff_10: "需先习得秘术「{}」",
    ff_50: "今日军令 <font color={}>{}</font>/{}",
    ff_51: "今日军令已尽，{}后再来",
    ff_merit: "战功 {}/{}",
  },
});
