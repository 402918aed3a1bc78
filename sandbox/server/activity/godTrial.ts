/*
 * Ends a newcomer's trial. Its length is counted from the day the account was created, and a login
 * or a new day checks whether it has passed. The first check after that gathers the earned packs
 * not yet taken and mails their goods together. From the same moment the trial's packs can't be
 * bought.
 */
import { dayOf, defineServerFeature, type Player, playerRecord } from "@sandbox/server/runtime";
import { EARNED_LINES, GOD_TRIAL_PACKS, GOD_TRIAL_SWITCH, trialDays } from "@/activity/godTrial/rules";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { TemplateManager } from "@/core/config/TemplateManager";
import { refuseWithTip } from "../core/notices";
import { isOpen } from "../core/switches";
import { takeLeftPacks } from "../shop/packs";
import { sendMail } from "../social/mail/mail";

const trial = playerRecord("godTrial", () => ({ isSettled: false }));

/**
 * Whole days are compared, not hours. If the trial had 7 days, an account made on day 10 would
 * have it through day 16, and it would be over on day 17.
 */
const isOver = ({ now, account }: Player): boolean => dayOf(now) - dayOf(account.createdAt) >= trialDays();

/** After its last day comes by mail what a newcomer has earned and not claimed. */
function settle(player: Player): void {
  const record = trial.of(player);
  if (!isOver(player) || record.isSettled) return;
  // Set before the switch is looked at, so a player whose trial wasn't open by then gets nothing
  // later either, and logging in again doesn't send a second letter.
  record.isSettled = true;
  if (!isOpen(player, GOD_TRIAL_SWITCH)) return;
  const earned = EARNED_LINES.flatMap((line) =>
    IndulgenceGiftCate.instance.getTempByMasAndsontype(GOD_TRIAL_PACKS, line),
  );
  const goods = takeLeftPacks(player, earned);
  const { name = "" } = TemplateManager.getSwitchObjById(GOD_TRIAL_SWITCH) ?? {};
  if (goods.length > 0) sendMail(player, { key: "activity_pack", args: [name], goods });
}

export default defineServerFeature({
  packChecks: {
    [GOD_TRIAL_PACKS](player) {
      if (isOver(player)) refuseWithTip("public035");
    },
  },
  onLogin: settle,
  onNewDay: settle,
});
