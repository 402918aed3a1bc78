/*
 * Runs the mail feature in a test app and pushes lists, details and deletions at it as the server
 * would. It checks the order, the contents and the events that result. The pushes build on one
 * another, so moving one changes what the later ones find.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import mailFeature from "./feature";
import { MailPush, type MailRecord } from "./protocol";

const mail = (eid: number, more: Partial<MailRecord> = {}): MailRecord => ({
  eid,
  key: "welcome",
  time: 1,
  read: false,
  hasannex: false,
  ...more,
});

it("keeps new mails in front, known ones in their places, and drops what a new list lacks", async () => {
  const app = await startTestApp(mailFeature);
  const deleted = app.record("DELETE_EMAIL");
  const order = () => App.email.emailArray.map(({ eid }) => eid);
  app.push(MailPush.all, [mail(1), mail(2)]);
  // 3 and 4 go in front in turn while 1 keeps its place, so 2, 1 becomes 4, 3, 2, 1.
  app.push(MailPush.some, [mail(3), mail(1, { hasannex: true, annex1: Currency.gold, count1: 5 }), mail(4)]);
  expect(order()).toEqual([4, 3, 2, 1]);

  app.push(MailPush.details, [{ eid: 1, read: true, args: ["<b>ann</b>"] }]);
  expect(App.email.getEmailInfoByEid(1)).toMatchObject({ requested: true, goods: [{ tid: Currency.gold, count: 5 }] });
  expect(App.email.getEmailInfoByEid(1)?.text).toContain("&lt;b&gt;ann");
  // Kinds are counted and not pieces, so 5 gold make 1.
  expect(App.email.getTotalCountByBagType()).toEqual(new Map([[BagType.Counters, 1]]));

  // Nobody knows 9, so the event carries an empty list.
  app.push(MailPush.deleted, [{ eid: 9 }]);
  // A login's own letters are heard of before the whole list.
  app.push(MailPush.some, [mail(6)]);
  // 5 is new and would stand before 6; sorting by the places 0, 1, 2 gives 6, 5, 1.
  app.push(MailPush.all, [mail(1), mail(5), mail(6)]);
  expect(order()).toEqual([6, 5, 1]);
  expect(deleted).toEqual([
    ["DELETE_EMAIL", []],
    ["DELETE_EMAIL", [4, 3, 2]],
  ]);
});
