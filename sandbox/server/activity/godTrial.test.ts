/*
 * Follows a newcomer through the trial up to and past its end, and looks at the mail that arrives.
 * One pack is claimed by hand and one is left, so the mail must bring the second. The clock goes
 * first to the last day, then one day beyond, then another.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, test } from "vitest";
import { GOD_TRIAL_PACKS, TrialLine, trialDays } from "@/activity/godTrial/rules";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { PackRequest } from "@/shop/packs/protocol";
import { EmailVO } from "@/social/mail/EmailVO";
import { MailPush } from "@/social/mail/protocol";

test("what a newcomer has earned in the trial and not claimed comes by mail after its last day, once", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const packsOf = (line: number) => IndulgenceGiftCate.instance.getTempByMasAndsontype(GOD_TRIAL_PACKS, line);
  const [claimed, left] = packsOf(TrialLine.Power);
  const [forSale] = packsOf(TrialLine.Sale);
  // Pushed letters are plain data, so they are copied into an `EmailVO` to read the goods from it.
  const letters = () =>
    ann
      .pushes(MailPush.some)
      .flat()
      .map((letter) => Object.assign(new EmailVO(letter.eid), letter).goods);
  ann.gm("chapter 16");
  ann.send(PackRequest.buy, null, claimed?.tid ?? 0);
  // The account's first day counts, so this is the last day of the trial and nothing may have been
  // mailed yet.
  server.advance((trialDays() - 1) * DAY);
  const before = letters().length;
  const expected = mergeGoods(previewGoods(left?.preview));
  expect(letters()).not.toContainEqual(expected);

  // One day more ends the trial: the letter comes, and neither the earned pack nor one for sale
  // can be had any longer.
  server.advance(DAY);
  expect(letters().slice(before)).toContainEqual(expected);
  expect(ann.attempt(PackRequest.buy, null, left?.tid ?? 0)).toBeDefined();
  expect(ann.attempt(PackRequest.buy, null, forSale?.tid ?? 0)).toContain("public035");

  // What is reached only later was never earned.
  ann.gm("chapter 30");
  // The higher chapter comes after the settlement, so the packs from the third on must not arrive
  // the next day.
  const settled = letters().length;
  server.advance(DAY);
  expect(letters().slice(settled)).not.toContainEqual(
    mergeGoods(
      packsOf(TrialLine.Power)
        .slice(2)
        .flatMap(({ preview }) => previewGoods(preview)),
    ),
  );
});
