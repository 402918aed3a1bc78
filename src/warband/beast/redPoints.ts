/*
 * Decides when the beast's page has something to do. Small checks read the band's data, the bag
 * and the furnace; `beastDot` joins them under one condition, that the player is in a band and the
 * beast is open. `beastChecks` also offers two of them by name, for dots of their own.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GEvent } from "@/core/events/GEvent";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { EUDEMON_LINE } from "@/shop/target/targetPacks";
import { BandSwitch } from "../model/rules";
import { beastFurnace } from "./BeastFurnace";
import { BEAST_EXP, beastRow, canLightStar, getBattleTeamEudemonUpExp, skinRows } from "./rules";

/** Whether the player could feed the beast up to its next grade. */
export function canRaiseBeast(): boolean {
  const row = beastRow();
  const { grade = 0 } = App.bt.btEudemonDataInfo;
  // The missing row is tested first, because `maxgrade` is read from it. At the highest grade
  // there is no next one to pay for.
  if (!row || !App.bt.isJoin || grade >= row.maxgrade) return false;
  // The price is that of the grade to come: at grade 3 the player needs the amount for grade 4.
  return App.goods.getCountByTId(BEAST_EXP) >= getBattleTeamEudemonUpExp(grade + 1, row);
}

export const canRaiseSkin = (): boolean =>
  App.bt.isCaptain && skinRows().some((row) => canLightStar(App.bt.btEudemonDataInfo, row, App.clock.serverSecond));

/** A grade that the beast has reached, and whose reward waits. */
function checkGradeGetRedOfEudemon(): boolean {
  // Before any data has come, grade 0 and an empty list give 0 < 0, so there is no dot.
  const { grade = 0, got = [] } = App.bt.btEudemonDataInfo;
  // Each grade up to the present one counts as one reward. At grade 3 with [1, 2] taken, 2 < 3
  // shows the dot; with [1, 2, 3] it is gone.
  return (
    App.bt.isJoin && SwitchHelps.isopen(BandSwitch.Beast, false) && got.filter((taken) => taken <= grade).length < grade
  );
}

/** The first pack that shows decides alone. */
function checkModelTargetRedOfEudemon(): boolean {
  if (!App.bt.isJoin || !SwitchHelps.isopen(BandSwitch.BeastPacks, false)) return false;
  const packs = IndulgenceGiftCate.instance.getMasTypeTempByMas(EUDEMON_LINE);
  // Later packs are not looked at, even when the first one does not call the buyer.
  const first = packs.find((pack) => PrivilegeHelp.isGPackCanShowByTemp(pack, true));
  return first !== undefined && App.directBuy.callsBuyer(first);
}

/** Anything on the beast's own page. */
export const beastDot = dotWhile(
  () => App.bt.isJoin && SwitchHelps.isopen(BandSwitch.Beast, false),
  dotOfChecks(
    [
      canRaiseBeast,
      canRaiseSkin,
      () => beastFurnace.hasFinished(),
      () => beastFurnace.hasMaterials() && beastFurnace.freeIndexes.length > 0,
      checkGradeGetRedOfEudemon,
      checkModelTargetRedOfEudemon,
    ],
    [
      GEvent.BT_EUDEMON_INFO,
      GEvent.BT_EUDEMON_REFINING,
      GEvent.REFINING_BAG_UPDATE,
      GEvent.GOODS_UPDATE,
      GEvent.GOODPACKAGE_UPDATE,
      GEvent.POINT_CHANGE,
    ],
  ),
);

/**
 * The feature derives the `RedPointChecks` type from these keys, so renaming one changes the name
 * that callers must use.
 */
export const beastChecks = {
  checkGradeGetRedOfEudemon,
  checkModelTargetRedOfEudemon,
  checkEudemonRp: beastDot.check,
};
