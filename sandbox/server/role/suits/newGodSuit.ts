/*
 * Raises the parts, skills and fetters of the new god suit, which is divided into lines that share
 * one record for each player. Requests reach a line through change, which checks its switch,
 * applies the step to a SuitLine over the live record, and then sees to the push and the power.
 * Steps on parts cost goods, while skills and fetters need only that the parts are far enough
 * along.
 */
import { charge, giveConfigured } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { LINE_SWITCHES, LINE_WEAR, LINES, type Line } from "@/role/suits/luohou/lines";
import { type LinePart, SuitLine } from "@/role/suits/luohou/SuitLine";
import { EquipPush, EquipRequest, emptyNewGodSuit, lineUpgradesCondition, NewGodSuitOp } from "@/role/suits/protocol";
import { suitOwner } from "./suitOwner";

const records = playerRecord("newGodSuit", emptyNewGodSuit);

/**
 * Each call makes a new SuitLine, but they share the player's record, so a write through one is
 * seen by the others.
 */
export const suitLineOf = (player: Player, line: Line): SuitLine =>
  new SuitLine(line, suitOwner(player), records.of(player));

const allLines = (player: Player) => LINES.map((line) => suitLineOf(player, line));

function pushRecord(player: Player): void {
  player.push(EquipPush.newGodSuit, records.of(player));
}

/** Runs a change on an open line, and announces it. */
function change(player: Player, line: Line, apply: (suit: SuitLine) => void): void {
  // The switch is checked first, so a closed line is neither charged nor changed.
  ensureOpen(player, LINE_SWITCHES[line]);
  apply(suitLineOf(player, line));
  player.beforeCommit(pushRecord);
  refreshPower(player);
}

function upgrade(player: Player, suit: SuitLine, part: LinePart): void {
  ensure(suit.wornPiece(part.partType) !== undefined, "the part is empty");
  // A part without a further cost is at its top and is refused. The cost is that of the present
  // grade, so it is paid before the grade goes up.
  charge(player, [found(suit.upgradeCost(part), "top grade")], GoodsReason.Upgrade);
  // Upgrades are kept by the part's stype, while skills and fetters are kept by line.
  suit.record.upgrades[part.stype] = suit.getNGSuitItemGrade(part) + 1;
}

function upgradePart(player: Player, stype: number): void {
  // The request names a part alone, so its line has to be found here before change can check that
  // line's switch.
  const slots = allLines(player).flatMap(({ line, parts }) => parts.map((part) => ({ line, part })));
  const { line, part } = found(
    slots.find((slot) => slot.part.stype === stype),
    "no such part",
  );
  change(player, line, (suit) => upgrade(player, suit, part));
}

function upgradeAll(player: Player, suit: SuitLine): void {
  // Refuses when there is nothing to do at the start. Later in the loop the same answer simply
  // ends it.
  let part: LinePart | undefined = found(suit.nextToUpgrade(), "nothing to upgrade");
  while (part) {
    upgrade(player, suit, part);
    // Asked again after each step, since the grade just written and the goods just spent can
    // change which part comes next.
    part = suit.nextToUpgrade();
  }
}

function raiseSkill(suit: SuitLine): void {
  ensure(suit.canRaiseSkill, "the parts fall short");
  // Written as the present grade plus one, so a skill at grade 2 is stored as 3.
  suit.record.skills[suit.line] = suit.skillGrade + 1;
}

function raiseFetter(suit: SuitLine): void {
  ensure(suit.canRaiseFetter, "the parts fall short");
  suit.record.fetters[suit.line] = suit.fetterGrade + 1;
}

const anyLine = arg.oneOf(LINES);

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_NEW_GOD_SUIT_GOODS"),
  onLogin: pushRecord,

  requests: [
    on(EquipRequest.newGodSuit, [NewGodSuitOp.UpgradePart, arg.count], (player, _op, stype) =>
      upgradePart(player, stype),
    ),
    on(EquipRequest.newGodSuit, [NewGodSuitOp.UpgradeAll, anyLine], (player, _op, line) =>
      change(player, line, (suit) => upgradeAll(player, suit)),
    ),
    on(EquipRequest.newGodSuit, [NewGodSuitOp.RaiseSkill, anyLine], (player, _op, line) =>
      change(player, line, raiseSkill),
    ),
    on(EquipRequest.newGodSuit, [NewGodSuitOp.RaiseFetter, anyLine], (player, _op, line) =>
      change(player, line, raiseFetter),
    ),
  ],

  wornBags: LINES.map((line) => LINE_WEAR[line]),
  conditions: Object.fromEntries(
    LINES.map((line) => [lineUpgradesCondition(line), (player: Player) => suitLineOf(player, line).totalUpgrades]),
  ),
  // Covers all the lines without asking whether their switches are open.
  attributes: (player) => allLines(player).flatMap((suit) => [...suit.stepAttrs(), ...suit.upgradeAttrs()]),
});
