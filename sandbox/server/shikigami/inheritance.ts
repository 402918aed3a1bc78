/*
 * Records which parts of the inheritance a player has activated, one part per request, and derives
 * attributes and a condition from that. A request writes its part first and then asks the same
 * state whether the entry is full, so the state has to see the stored record as it changes.
 */
import { arg, defineServerFeature, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { numbersOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { cardOfEntry, InheritState } from "@/shikigami/inheritance/InheritState";
import { InheritKey, InheritType, SkgmInheritPush, SkgmInheritRequest } from "@/shikigami/inheritance/protocol";
import { ShikigamiCondition, ShikigamiSwitch } from "@/shikigami/model/protocol";
import { pay } from "../advance/shared/CardAccount";
import { countOf } from "../core/goods/inventory";
import { profileOf } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { recordsChanged, shikigami } from "./shikigami";

export const inherited = playerRecord("skgmInherited", (): Record<string, number> => ({}));

const stateOf = (player: Player): InheritState =>
  new InheritState(
    (tid) => countOf(player, tid),
    () => profileOf(player).svip,
    inherited.of(player),
  );

/** The last part of an entry completes it, and raises the quality of its companion. */
function activate(player: Player, part: number): void {
  ensureOpen(player, ShikigamiSwitch.Inheritance);
  const state = stateOf(player);
  pay(player, state.partVerdict(part));
  const changes: Record<string, number> = { [InheritKey.part(part)]: 1 };
  Object.assign(inherited.of(player), changes);
  const entry = state.entryOf(part);
  // With parts 11 to 14 listed in p5, activating 14 last adds the keys of the entry and of its
  // raised card to the same push.
  if (entry && numbersOf(entry.p5).every((each) => state.getPartGrade(each) > 0)) {
    const card = cardOfEntry(entry);
    Object.assign(changes, { [InheritKey.entry(entry.sonType)]: 1, [InheritKey.raisedCard(card)]: 1 });
    const records = shikigami.of(player);
    // Kept in the companions' records as well, since their line-up and chat entries read it from
    // there.
    records.raisedCards = { ...records.raisedCards, [card]: 1 };
  }
  // Stores the entry and card keys that were added after the first merge.
  Object.assign(inherited.of(player), changes);
  recordsChanged(player, "raisedCards");
  player.push(SkgmInheritPush.info, changes);
}

export default defineServerFeature({
  requests: [on(SkgmInheritRequest.activate, [null, arg.natural], (player, _none, part) => activate(player, part))],
  conditions: { [ShikigamiCondition.Inheritance]: (player) => Number(stateOf(player).isComplete()) },
  attributes: (player) => {
    const state = stateOf(player);
    return rowsOf(InheritType.Entry).flatMap((entry) => state.attrsOf(entry));
  },
  onLogin: (player) => player.push(SkgmInheritPush.info, inherited.of(player)),
});
