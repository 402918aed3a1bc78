/*
 * Raises star signs and their shared skill, and turns both into attributes. Each raise follows the
 * same path: the player must have won Athena, a verdict is paid, the step goes up, and then the
 * client and the player's power are brought up to date. The steps are kept in starSignInfo, one
 * for each sign and a single one for the skill.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { cardAccountOf, starOf } from "@sandbox/server/advance/shared/cards";
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { countOf, giveConfigured } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { stateOf } from "@sandbox/server/shikigami/shikigami";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { PlaneRequest, PlaneTrack, StarSignOp } from "@/pve/godsPlane/protocol";
import { type Models, signSkillVerdict, signVerdict, starSignAttrs } from "@/pve/godsPlane/rules/starSigns";
import { ensureWon } from "./ensureWon";
import { planeOf, pushPlane } from "./planes";

const modelsOf = (player: Player): Models => ({
  star: (masType, sonType) => starOf(player, { masType, sonType }),
  // A card type for which the player has no account counts as awake star 0.
  awakeStar: (masType, sonType) => cardAccountOf(player, masType)?.getAwakeStar(sonType) ?? 0,
});

function raiseSign(player: Player, sign: number): void {
  ensureWon(player);
  const plane = planeOf(player);
  // The verdict is drawn from the step before the raise, so paying has to come before the step is
  // changed.
  pay(
    player,
    signVerdict(plane, rowOf(PlaneTrack.StarSign, sign), modelsOf(player), (tid) => countOf(player, tid)),
  );
  // From step 2 the sign goes to 3. The present step is read through the plane, not from the raw
  // entry.
  plane.starSignInfo.steps[sign] = plane.getStarSignStepByStype(sign) + 1;
  pushPlane(player, "starSignInfo");
  // The attributes below are built from the steps, so the power is refreshed only after the step
  // is written.
  refreshPower(player);
}

function raiseSkill(player: Player): void {
  ensureWon(player);
  const plane = planeOf(player);
  pay(player, signSkillVerdict(plane));
  plane.starSignInfo.skill++;
  pushPlane(player, "starSignInfo");
  refreshPower(player);
}

export default defineServerFeature({
  requests: [
    on(PlaneRequest.starSign, [StarSignOp.Sign, arg.count], (player, _op, sign) => raiseSign(player, sign)),
    on(PlaneRequest.starSign, [StarSignOp.Skill, 1], raiseSkill),
  ],
  cardStars: { [PlaneTrack.StarSign]: (player, sign) => planeOf(player).getStarSignStepByStype(sign) },
  attributes(player) {
    const plane = planeOf(player);
    // The skill's step works through the player's shikigami, so god_force depends on their state
    // as well as on the plane.
    const god_force = stateOf(player).godForceOfSigns(plane.getStarSignSkillStep());
    return [inOneRecord([...starSignAttrs(plane), { god_force }])];
  },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_STAR_SIGN_GOODS"),
});
