/*
 * Grows the royal soul of a slot in two ways: by feeding a part and by raising the skill that the
 * parts belong to. Both pass through enter, so they need the open switch and an activated slot,
 * and both end in recordsChanged, which sends the records and refreshes the power.
 */
import { arg, defineServerFeature, found, on, type Player } from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { RoyalSoulOp, ShikigamiRequest, ShikigamiSwitch, SkgmType } from "@/shikigami/model/protocol";
import { slotOf } from "@/shikigami/model/rules";
import { pay } from "../advance/shared/CardAccount";
import { countOf } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { ensureOpen } from "../core/switches";
import { feedPart } from "./feedPart";
import { recordsChanged, shikigami, stateOf } from "./shikigami";

/** The royal soul of a slot grows once the slot is activated. */
function enter(player: Player, skill: number) {
  ensureOpen(player, ShikigamiSwitch.RoyalSoul);
  const state = stateOf(player);
  const row = found(rowOf(SkgmType.RoyalSkill, skill), "no such royal skill");
  if (state.getGradeByType(slotOf(row)) === 0) refuseWithTip("shikigami02");
  return state;
}

function feed(player: Player, part: number): void {
  const row = found(rowOf(SkgmType.RoyalPart, part), "no such part");
  // The part's p2 names its skill, and through that skill the slot is checked before feedPart is
  // reached.
  const state = enter(player, Number(row.p2));
  const verdict = state.royalPartVerdict(part, (tid) => countOf(player, tid));
  // Feeding does not have to gain a level: the part rises by one only when feedPart says so.
  if (feedPart(player, "royalSoul", part, state.royalFeeding(part), verdict)) {
    shikigami.of(player).royalSoulInfo.parts[part] = state.getRSPGBySontype(part) + 1;
  }
  // Both members are sent even without a new level, as the feeding itself may have moved fedParts.
  recordsChanged(player, "royalSoulInfo", "fedParts");
}

function raise(player: Player, skill: number): void {
  const state = enter(player, skill);
  pay(player, state.royalSkillVerdict(skill));
  shikigami.of(player).royalSoulInfo.skills[skill] = state.getRoyalGradeBySontype(skill) + 1;
  recordsChanged(player, "royalSoulInfo");
}

export default defineServerFeature({
  cardStars: { [SkgmType.RoyalPart]: (player, part) => stateOf(player).getRSPGBySontype(part) },
  requests: [
    on(ShikigamiRequest.royalSoul, [RoyalSoulOp.FeedPart, arg.natural], (player, _op, part) => feed(player, part)),
    on(ShikigamiRequest.royalSoul, [RoyalSoulOp.RaiseSkill, arg.natural], (player, _op, skill) => raise(player, skill)),
  ],
});
