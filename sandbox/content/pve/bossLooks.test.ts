/*
 * Checks the list of chapter bosses against itself and against the story: names must be unique,
 * neighbours must differ in skill, and the first speaker of a boss's talk must bear its name. A
 * disguised boss is held to this only in the talk after its defeat.
 */
import { expect, it } from "vitest";
import { bossNodeId } from "@/battle/room/rules";
import { mainBossId } from "@/guide/task/rules";
import { times } from "../art/svg";
import { stories } from "../guide/story/chapters";
import { lookOfChapter } from "./bossLooks";
import { CHAPTERS } from "./chapterBosses";

const chapters = times(CHAPTERS, (index) => index + 1);

it("names no two bosses of the road alike, and gives no two in a row the same skill", () => {
  expect(new Set(chapters.map((chapter) => lookOfChapter(chapter).name)).size).toBe(CHAPTERS);
  expect(chapters.filter((chapter) => lookOfChapter(chapter).skill === lookOfChapter(chapter + 1).skill)).toEqual([]);
});

it("opens the talk before and after a boss with the words of that boss", () => {
  const openings = chapters.flatMap((chapter) =>
    (lookOfChapter(chapter).disguised ? ["boss_die"] : ["boss", "boss_die"]).flatMap((when) => {
      const speaker = stories[`${when}_${bossNodeId(mainBossId(chapter))}`]?.[0]?.dialogList?.[0]?.name;
      return speaker ? [{ chapter, speaker }] : [];
    }),
  );
  // Without this, keys that match no story would leave the list empty and the next check would
  // pass with nothing compared.
  expect(openings.length).toBeGreaterThan(0);
  expect(openings.filter(({ chapter, speaker }) => speaker !== lookOfChapter(chapter).name)).toEqual([]);
});
