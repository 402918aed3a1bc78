/*
 * Tests the draw kit from two sides: `drawPrize` is called directly for long statistics, and
 * requests go through a client to show charging, delivery and refusals. `drawer` supplies the
 * logged-in player for both.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { GoldGoods } from "@/draw/gold/protocol";
import { nextMilestone } from "@/draw/gold/rules";
import { parsePrize } from "@/draw/shared/prizes";
import { CostKind, DrawPush, DrawRequest, type DrawTypeInfo, LuckType } from "@/draw/shared/protocol";
import { countOf } from "../../core/goods/inventory";
import { drawPrize } from "./drawPrizes";
import { draws, termsOf } from "./draws";

const { First, Second } = CostKind;

async function drawer() {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  gm("unlock");
  return { ann, gm, held: (tid: number) => ann.onServer((player) => countOf(player, tid)) };
}

it("keeps each prize to its stated odds, and never misses what is certain", async () => {
  const { ann } = await drawer();
  const row = TemplateManager.getLuckTemplete(LuckType.Gold);
  if (!row) throw new Error("no gold draw");
  // The next milestone after the draw before counts only if it falls on this very draw; otherwise
  // nothing is promised.
  const promised = (total: number) => {
    const next = nextMilestone(total - 1);
    return next?.total === total ? next : undefined;
  };
  const terms = termsOf(row, { promised });
  const [guarantee] = terms.guarantees;
  const big = new Set(previewGoods(guarantee?.preId).map(({ tid }) => tid));
  const tally = new Map<number, number>();
  const info: DrawTypeInfo = {};
  let [byChance, sinceBig, longestWait] = [0, 0, 0];

  ann.onServer(({ world }) => {
    for (let total = 1; total <= 100_000; total++) {
      const prize = drawPrize(world, info, terms);
      const milestone = promised(total);
      if (milestone && milestone.tid !== prize.tid) throw new Error(`draw ${total} missed its milestone`);
      // Any big prize ends the wait, by chance or for certain, just as `drawPrize` resets its
      // counter.
      sinceBig = big.has(prize.tid) ? 0 : sinceBig + 1;
      longestWait = Math.max(longestWait, sinceBig);
      // Promised and guaranteed prizes ignore the pools' odds and would distort the shares.
      if (prize.isCertain) continue;
      byChance++;
      tally.set(prize.tid, (tally.get(prize.tid) ?? 0) + 1);
    }
  });

  // The counter rises before it is compared, so the guaranteed draw itself is a hit: with a
  // guarantee of 10, at most 9 misses come in a row.
  expect(longestWait).toBe((guarantee?.draws ?? 0) - 1);
  for (const { prob, preId } of terms.pools) {
    const goods = previewGoods(preId);
    for (const { tid } of goods) {
      // `prob` is in percent and a pool's goods are equally likely: 20 percent over 4 goods gives
      // 0.05 each.
      const share = prob / 100 / goods.length;
      // The standard deviation of a share over that many draws. For 0.05 and 100,000 draws it is
      // about 0.0007, so the limit of 4.5 deviations allows about 0.003.
      const deviation = Math.sqrt((share * (1 - share)) / byChance);
      expect(Math.abs((tally.get(tid) ?? 0) / byChance - share), `goods ${tid}`).toBeLessThan(4.5 * deviation);
    }
  }
});

it("charges a draw, gives what it shows, and repeats the result until it was seen", async () => {
  const { ann, held } = await drawer();
  const tickets = await held(GoldGoods.ticket);
  const result = ann.send(DrawRequest.draw, LuckType.Gold, 1, Second, 10).last(DrawPush.result);
  expect(await held(GoldGoods.ticket)).toBe(tickets - 10);
  expect(result?.i).toHaveLength(10);
  // At least, not exactly: the player may have held the goods before, or drawn them twice in the
  // batch.
  for (const { tid, count } of (result?.i ?? []).map(parsePrize)) expect(await held(tid)).toBeGreaterThanOrEqual(count);
  expect(ann.last(DrawPush.info)?.[LuckType.Gold]).toMatchObject({ total: 10, rc: 10 });

  const again = ann.onServer((player) => draws.of(player).unseen);
  // The result stays in the record until the client reports its number `n`, so a login can send it
  // again.
  expect(again).toEqual([result]);
  ann.send(DrawRequest.shown, result?.n ?? 0);
  expect(ann.onServer((player) => draws.of(player).unseen)).toEqual([]);
});

it("tells the client which draw was refused, and why", async () => {
  const { ann, gm } = await drawer();
  ann.send(DrawRequest.draw, LuckType.Gold, 1, Second, 10);
  // The first ten draws used up the tickets, so the same request now fails at the charge.
  expect(ann.attempt(DrawRequest.draw, LuckType.Gold, 1, Second, 10)).toContain("goods_short");
  expect(ann.last(DrawPush.refused)).toMatchObject({ source: LuckType.Gold, tip: { key: "goods_short" } });
  gm("give 100201601 9000");
  expect(ann.attempt(DrawRequest.draw, LuckType.Gold, 1, First, 100)).toContain("no hundred draws yet");
  // An unknown type fails at the table lookup, before count or price is looked at.
  expect(ann.attempt(DrawRequest.draw, 99, 1, First, 1)).toContain("no such draw");
});
