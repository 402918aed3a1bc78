/*
 * Follows letters from sending to removal: opening, taking, throwing away, and what happens when
 * goods find no room. The tests send on the server with sendMail or giveOrMail, then act as the
 * client and compare the pushes with what the bags hold. Room is controlled through equipBagSize,
 * with swords as the goods that fill it.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { ALL_DONE, MailOp, MailPush, MailRequest } from "@/social/mail/protocol";
import { countOf } from "../../core/goods/inventory";
import { updateProfile } from "../../core/player/profile";
import { giveOrMail, sendMail } from "./mail";

const SWORD = equipmentId(2001, 3, 1);

it("keeps a letter for a player who is away, until its goods are taken and it is thrown away", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  // With Ann away, the letter can reach her only from the stored mailbox, through the push at
  // login.
  ann.logout();
  server.inWorld((world) =>
    sendMail(world.player(ann.id), { key: "welcome", args: ["<b>"], goods: `${Currency.lingyu},7` }),
  );

  const back = server.login("ann");
  const [mail] = back.last(MailPush.all) ?? [];
  expect(mail).toMatchObject({ hasannex: true, read: false, annex1: Currency.lingyu, count1: 7 });
  const eid = mail?.eid ?? 0;
  // A letter that still holds goods cannot be thrown away, so this attempt must be refused.
  expect(back.attempt(MailRequest.remove, eid)).toBeDefined();
  expect(back.send(MailRequest.open, null, eid).last(MailPush.details)).toEqual([{ eid, read: true, args: ["<b>"] }]);
  expect(back.send(MailRequest.take, MailOp.Take, eid).last(MailPush.some)).toMatchObject([{ eid, hasannex: false }]);
  expect(back.attempt(MailRequest.take, MailOp.Take, eid)).toBeDefined();
  expect(back.onServer((player) => countOf(player, Currency.lingyu))).toBe(7);

  // This removes only letters that are both read and empty. The letter qualifies because it was
  // opened and its goods were taken above.
  expect(back.send(MailRequest.remove, ALL_DONE).last(MailPush.deleted)).toEqual([{ eid }]);
  back.logout();
  expect(server.login("ann").last(MailPush.all)).toEqual([]);
});

it("joins the letters of somebody who never opens any, and loses none of their goods", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.onServer((player) => {
    // None of these letters is empty, so none can be dropped to make room. Whenever there are 201,
    // the oldest 100 are replaced by one with their goods, which leaves 102.
    for (let sent = 0; sent < 1000; sent++) sendMail(player, { key: "welcome", goods: `${Currency.lingyu},1` });
  });
  expect(ann.send(MailRequest.take, MailOp.TakeAll).last(MailPush.some)?.length).toBeLessThan(250);
  expect(ann.onServer((player) => countOf(player, Currency.lingyu))).toBe(1000);
});

it("leaves in the mails what finds no room", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.onServer((player) => {
    updateProfile(player, { equipBagSize: 3 });
    const swords = { tid: SWORD, count: 2 };
    // Together the letters hold 11 of the currency and 4 swords, of which 3 swords fit. The one
    // left over is assigned to the first letter that held swords; the second ends up empty.
    for (const count of [5, 6]) sendMail(player, { key: "welcome", goods: [{ tid: Currency.lingyu, count }, swords] });
  });
  // Each call takes everything again before it reports, so it changes the mailbox and the bags.
  // Only letters that held goods before the call appear in the result.
  const isFull = () =>
    ann
      .send(MailRequest.take, MailOp.TakeAll)
      .last(MailPush.some)
      ?.map(({ hasannex }) => hasannex);
  expect(isFull()?.filter(Boolean)).toHaveLength(1);
  const left = ann.last(MailPush.some)?.find(({ hasannex }) => hasannex);
  expect(left).toMatchObject({ annex1: SWORD, count1: 1, annex2: 0 });
  expect(ann.last(CommonPush.tip)).toEqual({ key: "bag_full", args: [{ tid: SWORD }] });
  ann.onServer((player) => updateProfile(player, { equipBagSize: 9 }));
  // The other letter was emptied by the first call, so one entry comes back, now without goods.
  expect(isFull()).toEqual([false]);
  expect(ann.onServer((player) => countOf(player, SWORD))).toBe(4);
});

it("brings in one letter all spoils that the bags had no room for", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => {
    updateProfile(player, { equipBagSize: 3 });
    // All three gifts fall into one transaction. The first fits whole, the second leaves 1 sword
    // over and the third 2, and these 3 are gathered until the commit.
    for (const count of [2, 2, 2]) giveOrMail(player, [{ tid: SWORD, count }], GoodsReason.Quiet);
  });
  expect(ann.last(MailPush.some)).toMatchObject([{ key: "surplus", annex1: SWORD, count1: 3 }]);
  expect(ann.onServer((player) => countOf(player, SWORD))).toBe(3);

  // The clock has not moved and the surplus letter is unopened, so its 3 swords are taken back and
  // sent anew together with this one, as a single letter of 4.
  ann.onServer((player) => giveOrMail(player, [{ tid: SWORD, count: 1 }], GoodsReason.Quiet));
  ann.logout();
  expect(server.login("ann").last(MailPush.all)).toMatchObject([{ key: "surplus", annex1: SWORD, count1: 4 }]);
});
