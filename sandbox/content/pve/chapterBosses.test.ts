/*
 * Checks the built boss content for contradictions: the prize on each win's banner, the chapters
 * in which cards first appear, and the end of the road. The checks read StaticData and
 * TemplateManager, so the game data has to be loaded before the first test runs.
 */
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { parseGoodsList } from "@/core/goods/goodsList";
import { RankType } from "@/social/ranks/RankType";
import { gloriousDeeds } from "@/social/ranks/rules";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { chapterRow } from "@/world/map/rules";
import { growthLoot } from "../advance/growthLoot";
import { times } from "../art/svg";
import { CHAPTERS, chapterBoss } from "./chapterBosses";

beforeAll(loadGameData);

it("shows on the banner of each win something that the boss really leaves", () => {
  const isLeft = (chapter: number) =>
    parseGoodsList(chapterBoss(chapter).reward).some(({ tid }) => tid === StaticData.CHAPTER_DROP?.[chapter]?.gid);
  // Collects the failing chapters, so a failure names them all at once. A chapter with no banner
  // entry fails too, since undefined matches no tid.
  expect(times(CHAPTERS, (index) => index + 1).filter((chapter) => !isLeft(chapter))).toEqual([]);
});

it("brings the rarer cards one to a boss, as each has a show, and none by the road before", () => {
  const debuts = new Map<number, number>();
  for (let chapter = 1; chapter <= CHAPTERS; chapter++) {
    for (const { tid } of growthLoot(chapter)) {
      const { nbtype, sontype = 0 } = TemplateManager.getGoodsTempsById(tid) ?? {};
      // Chapters are walked upwards, so the first one that gives a card is kept as its debut.
      // Goods without a template are passed over.
      if (nbtype === BagType.Cards && sontype > 1 && !debuts.has(tid)) debuts.set(tid, chapter);
    }
  }
  expect(debuts.size).toBeGreaterThan(1);
  // Two cards with one debut would make the lists differ, as [5, 9, 9] against [5, 9].
  expect([...debuts.values()]).toEqual([...new Set(debuts.values())]);
  // A card first given in chapter 3 may appear in drop rows that start above level 3 *
  // LEVELS_PER_CHAPTER. Goods without a debut get 0 and so are not early at any positive level.
  const comesFirst = (tid: number, level: number) => level <= LEVELS_PER_CHAPTER * (debuts.get(tid) ?? 0);
  const early = TemplateManager.getRows("droptemp").filter((row) =>
    row.goods.some((tid) => comesFirst(tid, row.fromLevel)),
  );
  expect(early).toEqual([]);
});

it("ends the road in its last land, with all its deeds done", () => {
  expect(chapterRow(CHAPTERS + 1)).toBe(chapterRow(CHAPTERS));
  const goals = gloriousDeeds(RankType.world_road).map(({ val }) => val);
  expect(Math.max(...goals)).toBeLessThanOrEqual(CHAPTERS);
});
