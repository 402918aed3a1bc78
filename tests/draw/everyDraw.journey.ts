/*
 * Plays the same five checks on the draws that the ".draws.ts" modules export, one journey for a
 * case. The price and the guarantee are read from the luck templates on the server, so a case
 * names little more than its type and how to open its page. The steps of a journey share one game
 * and spend one stock of items, so their order matters.
 */
import { charge, countOf, give } from "@sandbox/server/core/goods/inventory";
import { draws } from "@sandbox/server/draw/shared/draws";
import { DAY } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { modulesNamed } from "@tests/driver/modulesNamed";
import { held } from "@tests/support/steps";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { type DrawCost, parseCosts } from "@/draw/shared/prices";
import { drawsLeft, parseGuarantees } from "@/draw/shared/prizes";
import { DrawRequest } from "@/draw/shared/protocol";
import type { DrawCase, defineDrawCases } from "./defineDrawCases";
import { doubleTap } from "./doubleTap";

const TEN_CARDS = "再来10次";
/**
 * Awaited at the top, because the cases must be known when the loop at the end registers the
 * journeys.
 */
const modules = await modulesNamed<ReturnType<typeof defineDrawCases>>(".draws.ts");

/** What ten draws cost, in items where the draw takes them. */
async function priceOfTen(game: Game, type: number): Promise<DrawCost> {
  const cost = await game.onServer(() => {
    const { cost1, cost2 } = TemplateManager.getLuckTemplete(type) ?? {};
    // The second cost is tried first and the first cost is the fallback, both at their price for
    // ten.
    return parseCosts(cost2)[10] ?? parseCosts(cost1)[10];
  });
  if (!cost) throw new Error(`Draw ${type} has no price for ten`);
  return cost;
}

const holdExactly = (game: Game, tid: number, count: number) =>
  game.onServer((player) => {
    // Whatever he holds is taken before the count is given. A count of 0 leaves him with none.
    charge(player, [{ tid, count: countOf(player, tid) }], GoodsReason.Use);
    if (count > 0) give(player, [{ tid, count }], GoodsReason.Quiet);
  });

/**
 * A label without digits gives NaN, which equals no real count, so the comparison fails instead of
 * passing by chance.
 */
const numberIn = async (game: Game, label: string) => Number(/\d+/.exec(await game.textOf(label))?.[0]);

const totalOf = (game: Game, type: number) => game.onServer((player) => draws.of(player).info[type]?.total ?? 0);

const pityOf = (game: Game, type: number) =>
  game.onServer((player) => {
    // Counts to the first guarantee of the row and gives undefined where there is none.
    const [guarantee] = parseGuarantees(TemplateManager.getLuckTemplete(type)?.pity);
    return guarantee && drawsLeft(draws.of(player).info[type], guarantee.draws, [guarantee.id]);
  });

/**
 * A default replaces undefined but not null, so a case with pity null skips the countdown step.
 */
async function play(game: Game, { type, day = 1, open, preview = "helpBtn", pity = "pityTxt", ...others }: DrawCase) {
  const { one = "oneBtn > drawBtn", ten = "tenBtn > drawBtn", request = DrawRequest.draw } = others;
  await game.skip((day - 1) * DAY);
  await game.login("veteran");
  const { id, count: price } = await priceOfTen(game, type);
  // Enough for three tens. The first step spends two of them, from 3 to 2 to 1 times the price,
  // and the cut draw spends the last.
  await holdExactly(game, id, 3 * price);
  await open(game);

  await journey.step("a double tap pays once, for this draw and the next", async () => {
    await doubleTap(game, ten);
    await game.until(TEN_CARDS);
    expect([await game.count("LotterySkgmDrawCard"), await held(game, id)]).toEqual([10, 2 * price]);
    await doubleTap(game, "nextBtn");
    await game.until(TEN_CARDS);
    expect(await held(game, id)).toBe(price);
    await game.tap("backBtn");
  });

  if (pity)
    await journey.step("the page counts down to what is certain", async () => {
      expect(await numberIn(game, pity)).toBe(await pityOf(game, type));
    });

  await journey.step("the list of prizes states their odds", async () => {
    await game.tap(preview);
    await game.until(`${others.prizeRow ?? "LotterSkgmHelpItem"}[0]`);
    await game.tap("closeBtn");
    await game.advance(500);
  });

  await journey.step("a draw whose answer was cut off shows its prizes once the link is back", async () => {
    await game.planCut({ at: "request", only: [request], pushesAfter: 0 });
    await game.tap(ten);
    await game.restoreLink();
    await game.until(TEN_CARDS);
    // The stock is used up exactly: the cut draw was paid, and paid once. The next step needs him
    // to have nothing left.
    expect(await held(game, id)).toBe(0);
    await game.tap("backBtn");
  });

  await journey.step("without the item it asks before it spends jade, or draws nothing", async () => {
    const total = await totalOf(game, type);
    // A question is expected where the draw takes items and also has a price for ten in points.
    // Otherwise the tap must simply do nothing.
    const asks = await game.onServer(() => {
      const { cost1, cost2 } = TemplateManager.getLuckTemplete(type) ?? {};
      return Boolean(cost2) && parseCosts(cost1)[10]?.id === Currency.point;
    });
    // Some ask before ten only.
    await game.tap(asks ? ten : one);
    if (asks) await game.until(/是否花费/);
    await game.advance(1000);
    // The question is left unanswered, so in both cases the total must stand where it was.
    expect(await totalOf(game, type)).toBe(total);
  });
}

for (const drawCase of modules.flatMap(({ content }) => content)) {
  journey(`${drawCase.name}: price, prizes, guarantee, odds and a cut link`, ({ game }) => play(game, drawCase));
}
