/*
 * Plays three events from their first day to their last as one player who buys and draws all that
 * can be had. Every day the player buys and claims the tiers of the activities that belong to the
 * event, then draws until refused. At the end the player must stand first in the event's list, and
 * no tier of the dragon's wish tasks may be left without a claim.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { DAY, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { DRAGON_WISH } from "@/activity/dragonWish/protocol";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest, TierOp } from "@/activity/model/protocol";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { NYUWA_LUCK } from "@/draw/nyuwa/rules";
import { CostKind, DrawRequest } from "@/draw/shared/protocol";
import { SKY_GOD_LUCK, SkyGodActivity, SkyGodOp, SkyGodRequest } from "@/draw/skyGod/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { give } from "../core/goods/inventory";
import { ActivityRun } from "./ActivityRun";

const { tasks, packs, login } = DRAGON_WISH.types;

/** The events whose draws take what only they give, with the activities that give it. */
it.each([
  {
    event: "the dragon's wish",
    luckType: DRAGON_WISH.luckType,
    list: DRAGON_WISH.list,
    types: [tasks, packs, login],
    ...calendar.dragonWish,
  },
  {
    event: "the goddess's gourds",
    luckType: NYUWA_LUCK,
    list: RankType.NYUWA_DRAW,
    types: [ActivityType.NyuwaPack, ActivityType.NyuwaLogin],
    ...calendar.nyuwaLogin,
  },
  {
    event: "the sky god",
    luckType: SKY_GOD_LUCK,
    list: RankType.SKYGOD_LOTTERY_RANK,
    types: [SkyGodActivity.Packs, SkyGodActivity.Login],
    ...calendar.skyGod,
  },
])("lets whoever buys with jade what $event offers reach its last goal and lead its list", async (event) => {
  const { luckType, list, types, firstDay, days } = event;
  const server = await startTestServer();
  // Day 1 needs no advance, as the server starts on it.
  server.advance((firstDay - 1) * DAY);
  const ann = server.login("ann");
  ann.gm("chapter 60");
  ann.onServer((player) => give(player, [{ tid: Currency.point, count: 10_000 }], GoodsReason.Quiet));
  // Read anew on each call, because claims change `haveGet` and the tiers themselves depend on
  // what is running.
  const tiers = () =>
    ann.onServer((player) => types.flatMap((type) => ActivityRun.ofType(player, type)[0]?.tiers ?? []));
  const score = () => ann.send(RankRequest.list, list).last(RankPush.list);

  // Buys, claims and draws, then starts over if the score moved, since draws may open further
  // tiers. It ends with the first round that scores nothing.
  function takePart(): void {
    const before = score()?.score;
    for (const { id, totalGet, haveGet } of tiers()) {
      // Goes on from what was already claimed: with `haveGet` 1 and `totalGet` 3 it makes two
      // turns.
      for (let count = haveGet; count < totalGet; count++) {
        // A purchase that is refused does no harm, as the claim after it is tried all the same.
        ann.attempt(FunnyRequest.reward, null, 1, null, id, { op: TierOp.Buy });
        ann.attempt(FunnyRequest.reward, null, 1, null, id);
      }
    }
    for (const kind of [CostKind.First, CostKind.Second]) {
      // `attempt` gives back nothing when the request succeeds, so each size repeats until it is
      // refused. Goods for 18 draws would go as 10, 7 and 1.
      for (const draws of [10, 7, 1]) while (!ann.attempt(DrawRequest.draw, luckType, 1, kind, draws));
    }
    if (score()?.score !== before) takePart();
  }

  // The sky god's draw has a choice to be made first.
  if (luckType === SKY_GOD_LUCK) ann.send(SkyGodRequest.sky, SkyGodOp.Choose, 1);
  for (let day = 1; day <= days; day++) {
    takePart();
    // The last step stops a minute short of the full day, so that the list and the tiers are read
    // while the event still runs.
    server.advance(day < days ? DAY : DAY - MINUTE);
  }
  expect(score()).toMatchObject({ order: 1 });
  const goals = ann.onServer((player) => ActivityRun.ofType(player, tasks)[0]?.tiers ?? []);
  expect(goals.filter(({ haveGet }) => !haveGet)).toEqual([]);
});
