/*
 * Raises the pyxes of a player, their parts and their skills, each by one grade per payment.
 * PyxState judges a request from the stored grades and the goods at hand, and raise pays for its
 * verdict, adds the grade and recounts power. The grades also serve as card stars and give the
 * player's attributes.
 */
import { arg, defineServerFeature, ensure, on, type Player, playerRecord } from "@sandbox/server/runtime";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { PYX_SWITCH, PyxState, PyxType } from "@/pvp/skyPalace/pyx/PyxState";
import { PyxOp, PyxPush, type PyxRecord, PyxRequest } from "@/pvp/skyPalace/pyx/protocol";
import { pay } from "../../advance/shared/CardAccount";
import { countOf, giveConfigured } from "../../core/goods/inventory";
import { refreshPower } from "../../core/player/power";
import { ensureOpen } from "../../core/switches";

const records = playerRecord("pyx", (): PyxRecord => ({ suits: {}, parts: {}, skills: {} }));

/**
 * Works on the stored record itself, so a state made after a raise sees the new grade.
 */
export const pyxOf = (player: Player): PyxState => new PyxState((tid) => countOf(player, tid), records.of(player));

const tell = (player: Player): void => player.push(PyxPush.pyx, records.of(player));

function raise(player: Player, verdict: Verdict, kind: keyof PyxRecord, sonType: number): void {
  ensureOpen(player, PYX_SWITCH);
  // Must precede the change below, so that a refused verdict leaves the grade as it was.
  pay(player, verdict);
  const grades = records.of(player)[kind];
  // A missing entry counts as grade 0, so the first raise stores 1.
  grades[sonType] = (grades[sonType] ?? 0) + 1;
  player.beforeCommit(tell);
  refreshPower(player);
}

export default defineServerFeature({
  cardStars: {
    [PyxType.Part]: (player, part) => pyxOf(player).partGrade(part),
    [PyxType.Skill]: (player, skill) => pyxOf(player).skillGrade(skill),
  },
  requests: [
    on(PyxRequest.raise, [PyxOp.Suit, arg.count], (player, _op, suit) =>
      raise(player, pyxOf(player).raiseSuit(suit), "suits", suit),
    ),
    on(PyxRequest.raise, [PyxOp.Skill, arg.count], (player, _op, skill) =>
      raise(player, pyxOf(player).raiseSkill(skill), "skills", skill),
    ),
    on(PyxRequest.raise, [PyxOp.Parts, null, arg.list(arg.count)], (player, _op, _none, parts) => {
      // An empty list would otherwise pass as a success that did nothing.
      ensure(parts.length > 0, "no part named");
      // Each part gets its own verdict after the one before has been paid, so goods already spent
      // are not counted again.
      for (const part of parts) raise(player, pyxOf(player).raisePart(part), "parts", part);
    }),
  ],
  attributes: (player) => [pyxOf(player).allAttrs()],
  onLogin: tell,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_PYX_GOODS"),
});
