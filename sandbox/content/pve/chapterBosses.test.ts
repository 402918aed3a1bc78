import { loadGameData } from "@tests/unit/startTestApp";
import { beforeAll, expect, it } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import { parseGoodsList } from "@/core/goods/goodsList";
import { times } from "../art/svg";
import { CHAPTERS, chapterBoss } from "./chapterBosses";

beforeAll(loadGameData);

it("shows on the banner of each win something that the boss really leaves", () => {
  const isLeft = (chapter: number) =>
    parseGoodsList(chapterBoss(chapter).reward).some(({ tid }) => tid === StaticData.CHAPTER_DROP?.[chapter]?.gid);
  expect(times(CHAPTERS, (index) => index + 1).filter((chapter) => !isLeft(chapter))).toEqual([]);
});
