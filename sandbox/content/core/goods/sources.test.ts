import { loadGameData } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { isBlessingGift } from "@/advance/phantom/blessing";
import { PhantomJump } from "@/advance/phantom/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { LOTTERY_JUMP, LotteryKind, SUIT_LOTTERY_JUMP } from "@/draw/universe/protocol";
import { isGrandPrize } from "@/draw/universe/rules";
import { chapterBossLeaves, fallsOnRoad } from "@/items/tips/loot";
import { SourceJump } from "@/items/tips/protocol";
import { ExchangeJump } from "@/shop/exchange/protocol";
import { isSoldIn, SellType } from "@/shop/goods/rules";
import { ensureTestContent } from "../../../../tools/build/ensureContent";

await ensureTestContent();
await loadGameData();

const GIVES: Readonly<Record<number, (tid: number) => boolean>> = {
  [SourceJump.Road]: fallsOnRoad,
  [SourceJump.ChapterBoss]: chapterBossLeaves,
  [ExchangeJump.Ride]: (tid) => isSoldIn(SellType.Ride, tid),
  [ExchangeJump.SoulStone]: (tid) => isSoldIn(SellType.SoulStone, tid),
  [PhantomJump.bless]: isBlessingGift,
  [LOTTERY_JUMP]: (tid) => isGrandPrize(LotteryKind.Universe, tid),
  [SUIT_LOTTERY_JUMP]: (tid) => isGrandPrize(LotteryKind.GodSuit, tid),
};

/** A source that lacks the goods goes unnamed, so what names no other would seem to come from nowhere. */
it("sends nobody to the road and its bosses for goods that neither has", () => {
  const misled = TemplateManager.getRows("goodstemp").filter(({ tid, jumpid = "" }) => {
    const places = jumpid.split(",").filter(Boolean).map(Number);
    return places.length > 0 && places.every((place) => GIVES[place]?.(tid) === false);
  });
  expect(misled.map(({ tid, name }) => `${tid} ${name}`)).toEqual([]);
});

it("tells in words of no place that lacks the goods", () => {
  const told: Readonly<Record<string, (tid: number) => boolean>> = {
    关卡挂机掉落: fallsOnRoad,
    挂机奇遇: fallsOnRoad,
    首领掉落: chapterBossLeaves,
  };
  const misled = TemplateManager.getRows("goodstemp").filter(({ tid, outsrc = "" }) =>
    outsrc.split(";").some((place) => told[place]?.(tid) === false),
  );
  expect(misled.map(({ tid, name }) => `${tid} ${name}`)).toEqual([]);
});
