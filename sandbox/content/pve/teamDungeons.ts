import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import type { CampTemp } from "@/pve/campaign/camps";
import { CARD_QUALITIES, TOP_LAYER } from "@/pve/fallFairy/rules";
import type { Picture } from "../art/picture";
import { evolutionStones, gold, prize, spirits, whetstones } from "../guide/daily/prizes";
import { storey } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { powerOfChapter } from "./floorPowers";
import { TeamSkill } from "./teamSkills";

/** The first open along the road, and the later ones by power. Those are for whoever has left its end behind him. */
const DIFFICULTIES = { onRoad: 5, all: 9 };
/** Each of these begins at so much later a chapter than the one before it. */
const LATE_GROWTH = 1.4;

interface TeamDungeonRecipe {
  type: number;
  firstMap: number;
  name: string;
  /** The key of its cards' goods, to which the difficulty and the layer are added. */
  pre: string;
  /** The chapter of the first difficulty, and how far apart the others are. */
  from: number;
  apart: number;
  ground: Picture;
  /** What the highest card gives, for a difficulty. */
  treasure(difficulty: number): GoodsAmount;
}

const offer = (skill: number, price: number): string => `${skill},${Currency.point},${price}`;

const PRIZES: Readonly<Record<number, (difficulty: number) => GoodsAmount>> = {
  3: (difficulty) => gold(30_000 * difficulty),
  4: (difficulty) => whetstones(4 + 4 * difficulty),
  5: (difficulty) => evolutionStones(1 + difficulty),
  6: (difficulty) => spirits(difficulty),
};

/** The camps, maps and cards of a dungeon whose layers a team climbs. */
export function teamDungeon({ type, firstMap, name, pre, from, apart, ground, treasure }: TeamDungeonRecipe) {
  const camps = sequence(DIFFICULTIES.all, 1).map((difficulty): CampTemp => {
    const late = Math.max(0, difficulty - DIFFICULTIES.onRoad);
    const chapter = Math.round((from + apart * (difficulty - late - 1)) * LATE_GROWTH ** late);
    return {
      tid: firstMap + difficulty,
      mapid: firstMap + difficulty,
      type,
      name,
      chapter,
      con: late ? ConditionType.Power : ConditionType.Chapter,
      conval: late ? powerOfChapter(chapter) : chapter,
      pre: `${pre}_${difficulty}`,
      sp1: difficulty,
      sp4: [offer(TeamSkill.thunder, 5), offer(TeamSkill.swords, 10)].join("|"),
      sp6: offer(TeamSkill.revival, 10),
    };
  });
  const maps = mapContent(
    ...camps.map(({ mapid }, index) => ({
      ...storey(mapid, type, name, firstMap + 1),
      ground: index === 0 ? ground : undefined,
    })),
  );
  const goods = camps.flatMap((camp, index) =>
    sequence(TOP_LAYER, 1).map((layer) => {
      const card = PRIZES[CARD_QUALITIES[layer - 1] ?? 0] ?? treasure;
      return [`${camp.pre}_${layer}`, prize(card(index + 1))];
    }),
  );
  return { camps, maps, previewtemp: Object.fromEntries(goods) };
}
