/*
 * Checks that the page's dot and the album's dot light for the right reasons. Each row puts one
 * kind of item in stock and names the dots expected for the lion's card: a star item lights both,
 * while talent and hongmeng items light only the page's.
 */
import { companionCard } from "@sandbox/content/shikigami/roster";
import { SkgmGoods } from "@sandbox/content/shikigami/supplies";
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, expect, it, vi } from "vitest";
import cards from "@/advance/shared/feature";
import { App } from "@/core/App";
import conditions from "@/core/conditions/feature";
import growth from "../growth/feature";
import { SkgmType } from "../model/protocol";
import { cardRow } from "../model/rules";
import stars from "./feature";
import { starChecks } from "./redPoints";

await startTestApp(conditions, cards, growth, stars);
App.playerVo.chapter = 100;
const FOX = 1;
const LION = 7;

afterEach(() => vi.restoreAllMocks());

it.each([
  ["its next star", companionCard(LION), { page: true, album: true }],
  ["a talent, though another card is in use", SkgmGoods.scroll, { page: true, album: false }],
  ["its hongmeng body", SkgmGoods.qi, { page: true, album: false }],
  ["nothing", SkgmGoods.dew, { page: false, album: false }],
])("marks a card wherever there is enough for %s", (_what, item, dots) => {
  // The fox is the card in use, so the lion's talent dot is tested on a card that is not.
  const slot = { grade: 1, gp: 0, s: FOX };
  Object.assign(App.shikigami, { upstarInfo: { [FOX]: 1, [LION]: 1 }, upgradeInfo: { 1: slot }, takenGifts: [LION] });
  // No gift of the lion may be left to take, or checkAlbumCard would light both dots in the last
  // row too.
  App.shikigami.storyPacks = { [LION]: [1] };
  vi.spyOn(App.goods, "getCountByTId").mockImplementation((tid) => (tid === item ? 10 : 0));
  expect({
    page: starChecks.checkSKMCardRed1(LION),
    album: App.tool.getCardItemRp(SkgmType.Card, cardRow(LION)),
  }).toEqual(dots);
});
