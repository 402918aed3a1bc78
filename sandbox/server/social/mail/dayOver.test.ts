/*
 * Checks that what a player has earned in a day and not claimed reaches him by mail after
 * midnight, and only once. Each case earns something in its own way and names the goods expected
 * for it. The shared test then lets two days pass, logs in again and compares the goods of all
 * day_over letters with those expected.
 */
import { DAY, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer, type TestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { onlineMinutes, stepPreviewKey } from "@/guide/welfare/hallRules";
import { PlatformRequest, ShareOp } from "@/platform/bridge/protocol";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { campsOfType } from "@/pve/campaign/camps";
import { HARMONY_BOSS } from "@/pve/darkShadow/protocol";
import { harmonySteps } from "@/pve/darkShadow/rules";
import { EmailVO } from "@/social/mail/EmailVO";
import { MailPush, type MailRecord } from "@/social/mail/protocol";
import harmonyBoss from "../../pve/harmonyBoss";
import { charged } from "../../shop/payments";

interface Case {
  name: string;
  earn(ann: TestClient, server: TestServer): void;
  goods(): GoodsAmount[];
}

/**
 * Goods and earnings are given as functions, so nothing is looked up while the table is built. The
 * helper firstHarmonyStep is a const declared further down and could not be called yet.
 */
const cases: Case[] = [
  {
    name: "the day's payments",
    earn: (ann) => ann.onServer((player) => charged.emit(player, 6)),
    goods: () => previewGoods(stepPreviewKey("recharge", 0)),
  },
  {
    name: "time online",
    earn(_ann, server) {
      // The bound is included, so the clock moves one minute past the first step: a step of 10
      // minutes would give 11 advances.
      for (let minute = 0; minute <= (onlineMinutes()[0] ?? 0); minute++) server.advance(MINUTE);
    },
    goods: () => previewGoods(stepPreviewKey("online", 0)),
  },
  {
    name: "the damage done to a boss",
    // The damage is exactly the first step's target, enough for that step's goods.
    earn: (ann) =>
      ann.onServer((player) =>
        harmonyBoss.bossModes?.[HARMONY_BOSS]?.hurt?.(player, 0, firstHarmonyStep()?.target ?? 0),
      ),
    goods: () => previewGoods(firstHarmonyStep()?.goods ?? ""),
  },
  {
    name: "sharing the game",
    earn: (ann, { server }) => ann.send(PlatformRequest.share, ShareOp.Report, ann.id, Math.floor(server.now / SECOND)),
    goods: () => previewGoods(PlatformAwardPre.dailyShare),
  },
];

const firstHarmonyStep = () => harmonySteps(campsOfType(HARMONY_BOSS)[0] ?? {})[0];

const goodsIn = (letter: MailRecord): GoodsAmount[] => Object.assign(new EmailVO(letter.eid), letter).goods;

it.each(cases)("brings by mail, once, what $name has earned", async ({ earn, goods }) => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 60");
  earn(ann, server);
  // The first midnight should send the goods. The second is there to show that they are not sent
  // again, as a repeated letter would add its goods to the list compared below.
  for (let night = 0; night < 2; night++) server.advance(DAY);
  const letters = server.login("ann").last(MailPush.all) ?? [];
  // Other letters, such as the daily greeting with its own goods, are left out by the key.
  expect(letters.filter(({ key }) => key === "day_over").flatMap(goodsIn)).toEqual(mergeGoods(goods()));
});
