/*
 * Builds nine boss camps from three tiers of three demons, with the switch, privilege rows,
 * scenery and texts of their page. Two gates stand apart: each camp asks for its own chapter,
 * while a tier as a whole asks for a VIP grade through the privilege table. A tier's place in
 * TIERS decides its map numbers, its prizes and its privilege row, so reordering the list changes
 * all three.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { CampType } from "@/pve/campaign/camps";
import { DEMON_SWITCH, DEMON_TIERS, DEMON_TREASURE } from "@/pve/ultimateDemon/protocol";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { points } from "../guide/daily/prizes";
import { BOSSES as B } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { rollPrize } from "./damageContent";
import { OTHERS, OWNER, rewardTitles } from "./rewardTitles";

const FIRST_MAP = 31110;
const OPENS_AT = 55;

/** By tier. The first is open to everybody. */
const TIERS = [
  { opens: atVip(0), chapters: [OPENS_AT, OPENS_AT + 6, OPENS_AT + 12], demons: [B.panda, B.cauldron, B.toadQueen] },
  {
    opens: atVip(3),
    chapters: [OPENS_AT + 4, OPENS_AT + 10, OPENS_AT + 18],
    demons: [B.pine, B.sandSnake, B.mossTree],
  },
  {
    opens: atVip(6),
    chapters: [OPENS_AT + 8, OPENS_AT + 16, OPENS_AT + 26],
    demons: [B.nightLord, B.voidLord, B.dragonKing],
  },
];

/**
 * Maps are numbered in one run, 31110 to 31118: the last demon of the second tier gets 31110 + 1 *
 * 3 + 2 = 31115. This holds only while all tiers have equally many demons; otherwise numbers would
 * collide or leave gaps.
 */
const camps = bossCamps(
  TIERS.flatMap(({ chapters, demons }, tier) =>
    demons.map((boss, index) => {
      // `chapters` and `demons` are paired by position, and a demon without a chapter of its own
      // falls back to the opening one.
      const chapter = chapters[index] ?? OPENS_AT;
      return {
        mapid: FIRST_MAP + tier * demons.length + index,
        type: CampType.UltimateDemon,
        bosses: [boss],
        chapter,
        lifeScale: 5,
        con: ConditionType.Chapter,
        conval: chapter,
        tiers: [
          bossPrize(chapter, 2.5 + tier, { tid: SampleGoods.treasureChest, count: tier + 1 }),
          bossPrize(chapter, 0.7, points(5)),
        ],
      };
    }),
  ),
);
const functions = defineFunctions([{ id: DEMON_SWITCH, name: "终极魔王", opens: atChapter(OPENS_AT) }]);

/**
 * The two prize tiers of a camp match the two titles below, the owner's first and then the
 * others'. The owner's share grows with the tier, 2.5, 3.5 and 4.5, while the others' stays at
 * 0.7.
 */
export default defineContent(camps, functions, {
  tables: {
    previewtemp: { [DEMON_TREASURE]: rollPrize(2) },
    privilegetemp: privilegeRows(
      DEMON_TIERS,
      1,
      TIERS.map(({ opens }) => allOf(opens)),
    ),
  },
  images: pageScenery({ ultimate_demon: ["night", 0.6, "grotto"] }),
  json: {
    desc: {
      ULTIMATE_DEMON: [
        "终极魔王分为数重，贵族等级越高，可讨伐的魔王越强。",
        "击败归属者即可夺取魔王，魔王倒下时的归属者获得大份战利品，其他出手的道友获得参与奖励。",
        "魔王倒下时，所有出手的道友还会掷点争夺幸运宝藏，点数最高者得。",
        "魔王倒下二十分钟后复活。勾选自动挑战后，在此页等候会自动前往，在别处则会得到通知。",
      ].join("\n"),
    },
  },
  texts: {
    ...rewardTitles([CampType.UltimateDemon], OWNER, OTHERS),
    ultimate_demon_tab: "终极魔王",
    ultimate_demon_owner: "归属者",
    shura10: "魔王复活后自动前往挑战",
    shura16: "{}可讨伐",
  },
});
